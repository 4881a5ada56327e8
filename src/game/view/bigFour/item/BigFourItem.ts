/** List entry for a talent (staff member) whom players can get for special items: shows name, skills and price. */
import { Country } from '../../../../core/defs/Labels';
import { type Image, NodeEvent, type PointerEvent } from '../../../../engine';
import { BigFourItemUI } from '../../../../gen/ui/ui/bigFour/item/BigFourItemUI';
import { opens } from '../../../../mg/view/common/opens';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { BigFourTalentExchangeRef } from '../../../../model/bigFour/BigFourRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SkillConfigRefMgr } from '../../../../model/talent/config/SkillConfigRefMgr';
import { type TalentRef, TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { WelfareProxy } from '../../../../model/welfare/WelfareProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

/**
 * Draws one row of the exchange table and handles the taps on it. The row is in `dataSource`, and
 * the getters work out the cost and the talent from it each time they are read, so they match
 * whichever row the cell holds. The constructor attaches the tap handlers before there is a row,
 * and they read it when the player taps. `update` draws the cell and leaves the skill icons to
 * `showSkills`.
 */
const POINT = '·';

export class BigFourItem extends BigFourItemUI {
  override $varName = 'BigFourItem';

  constructor() {
    super();
    this.btnExchange.on(NodeEvent.Tap, this, this.exchange);
    this.boxCost.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
      UIHelper.showItemGetWay(this.cost);
    });
    // The ID is wrapped in a function because `talentId` needs a row, which the cell doesn't have
    // yet in the constructor.
    opens(this.imgTalent, 'TalentDetailedView', () => [this.talentId]);
  }

  private get row(): BigFourTalentExchangeRef {
    return this.dataSource;
  }

  /**
   * Gives just the first item of the price, for display. `exchange` and the red dot check the
   * whole `cost` of the row.
   */
  private get cost() {
    return ItemUtils.design2itemList(this.row.cost)[0];
  }

  private get talentId() {
    return ItemUtils.design2itemList(this.row.reward)[0].itemRefId;
  }

  update() {
    const talent = TalentRefMgr.it.getTalentRefById(this.talentId);
    if (!talent) return;
    const { row, cost } = this;
    this.imgTalent.skin = row.img;
    [this.lbCountry1.text, this.lbCountry2.text] = [...Country[talent.country]];
    // Splits the name at the first point: 'AB·C' gives 'AB', '·' and 'C' for the three labels. A
    // name without a point goes into the first label whole, and the other two are emptied because
    // the cell may still show an earlier name.
    const at = talent.name.indexOf(POINT);
    this.lbName1.text = at < 0 ? talent.name : talent.name.slice(0, at);
    this.lbPoint.text = at < 0 ? '' : POINT;
    this.lbName2.text = at < 0 ? '' : talent.name.slice(at + 1);
    this.showSkills(talent);
    this.imgRed.visible = ItemUtils.isCostEnough(row.cost);
    this.imgCost.skin = cost.getItemIcon();
    // Owned and needed amounts: '3/10' if the player has 3 and the price is 10.
    this.lbCost.text = `${ItemUtils.getResItemNum(cost.itemRefId)}/${cost.count}`;
  }

  private showSkills(talent: TalentRef) {
    const { makeMoneySkill, buildingMoneySkillId, passiveSkill, battleSkill, onBattleSkill } = talent;
    // Drops the skills that the talent lacks, so the others move up without gaps. With just
    // `makeMoneySkill` and `passiveSkill` set, these two fill slots 0 and 1, and slots 2 to 4 are
    // hidden.
    const ids = [makeMoneySkill, buildingMoneySkillId, passiveSkill, battleSkill, onBattleSkill].filter(Boolean);
    const slots = [this.imgSkill0, this.imgSkill1, this.imgSkill2, this.imgSkill3, this.imgSkill4];
    slots.forEach((slot, index) => {
      const skill = ids[index] ? SkillConfigRefMgr.it.getSkillConfigRefById(ids[index], 1) : null;
      slot.visible = !!skill;
      if (!skill) return;
      (slot.getChildByName('imgSkill') as Image).skin = PathUtil.getSkill(skill.icon);
      // Assigned instead of added with `on`, so that drawing the cell again replaces the handler
      // of the previous skill.
      slot.clickHandler = ({ target }: PointerEvent) => ViewMgr.it.pushFrom(target, 'BigFourSkillDescDialog', skill);
    });
  }

  private exchange(click: PointerEvent) {
    const { cost, refId } = this.row;
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, click)) return;
    // If this request fails, the player sees an error message, and there is nothing to undo.
    WelfareProxy.re.send2739(refId);
  }
}
