/**
 * List entry for an aureole (光环), which raises the attributes of a talent (staff member): its effect now and at the
 * next level, and the price of the upgrade.
 */
import { Lang } from '../../../../core/text/Lang';
import type { PointerEvent } from '../../../../engine';
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { TalentAureoleItemUI } from '../../../../gen/ui/ui/talent/item/TalentAureoleItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { TalentAureoleRefMgr } from '../../../../model/talent/config/TalentAureoleRefMgr';
import type { FightAttributionVO } from '../../../../model/talent/FightAttributionVO';
import { FightUtil } from '../../../../model/talent/FightUtil';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { talentRules } from '../../../../model/talent/talentRules';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Each entry works out the aureole's level from the talent, then looks up the row for that level
 * and the one after it. Both effects become text in the same way, and the existence of the next
 * row decides between the upgrade box and the label for the maximum. The button sends the request
 * and changes nothing here, so the owner has to call `setData` again to show the new level.
 */
const [ENOUGH, SHORT] = ['#00a11a', '#eb2f2f'];

export class TalentAureoleItem extends TalentAureoleItemUI {
  override $varName = 'TalentAureoleItem';

  setData(refId: number, talent: TalentInfoVO) {
    const level = talent.aureole.find((own) => own.refId === refId)?.level ?? 0;
    const [row, next] = [level, level + 1].map((at) => TalentAureoleRefMgr.it.getRefById(talent.ref.order, refId, at));
    // Calculates with a made-up talent that has just this aureole, so the text leaves out what the
    // talent's other aureoles add.
    const gives = (at: number) =>
      textOf(talentRules().aureole({ talentRefId: talent.talentRefId, aureole: [{ refId, level: at }] }));
    this.imgIcon.skin = PathUtil.getSkill(row?.icon ?? '');
    this.lbName.text = row?.name ?? '';
    this.lbLevel.text = `LV.${level}`;
    // An effect without visible attributes gives an empty text, which is replaced by a fixed
    // label.
    this.lbNow.text = gives(level) || Lang.p287;
    this.lbNext.text = next ? gives(level + 1) : '';
    // An upgrade needs both a price in the current row and a row for the next level.
    this.boxUp.visible = !!row?.cost && !!next;
    this.lbMax.visible = !this.boxUp.visible;
    if (row?.cost) this.showCost(row.cost, refId, talent.talentRefId);
  }

  private showCost(costs: string, refId: number, talentRefId: number) {
    const [cost] = ItemUtils.design2itemList(costs);
    const owned = ItemUtils.getResItemNum(cost.itemRefId);
    const isEnough = ItemUtils.isCostEnough(costs);
    this.imgCost.skin = cost.getItemIcon();
    this.lbCost.text = `${owned}/${cost.count}`;
    this.lbCost.color = isEnough ? ENOUGH : SHORT;
    RPMgr.setIcon(isEnough, this.btnUp, { skinType: eRpSkinType.upType }, { right: 0, top: 0 });
    // Assigned anew with each price, so a reused entry can't send the ids of the aureole it showed
    // before. The price is checked again at the tap, because the stock may have changed since.
    this.btnUp.clickHandler = (click: PointerEvent) => {
      if (!ItemUtils.checkAndShowConsumeEnoughWithLog(costs, click)) return;
      TalentProxy.re.sendTalentAureoleLevelUp(talentRefId, refId);
    };
  }
}

const textOf = (values: FightAttributionVO) =>
  values
    .getNotEmptyAttributions()
    .filter(({ isFilter }) => !isFilter)
    .map((entry) => `${FightUtil.type2ChineseName(entry.attrRefId)}+${entry.getShowValue()}`)
    .join('，');
