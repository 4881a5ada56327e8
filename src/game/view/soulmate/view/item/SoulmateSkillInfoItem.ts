/** Panel where the player upgrades a soulmate's skill: its effect now and at the next level, and the price. */
import { PlayerLevelRefMgr } from '../../../../../core/config/PlayerLevelRefMgr';
import { ColorConsts } from '../../../../../core/defs/Colors';
import { Lang } from '../../../../../core/text/Lang';
import { HtmlTextUtil } from '../../../../../core/util/HtmlTextUtil';
import { NodeEvent, type PointerEvent } from '../../../../../engine';
import { EventCenter } from '../../../../../framework/EventCenter';
import { ERPIconType, eRpSkinType } from '../../../../../framework/RPFactory';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SoulmateSkillItemUI } from '../../../../../gen/ui/ui/soulmate/view/item/SoulmateSkillItemUI';
import { UIHelper } from '../../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../../model/item/ItemVO';
import { GlobalData } from '../../../../../model/player/GlobalData';
import { SoulmateRefMgr } from '../../../../../model/soulmate/config/SoulmateRefMgr';
import {
  type SoulmateSkillLevelRef,
  SoulmateSkillLevelRefMgr,
} from '../../../../../model/soulmate/config/SoulmateSkillLevelRefMgr';
import { SoulmateProxy } from '../../../../../model/soulmate/SoulmateProxy';
import type { SoulmateSkillInfoVO } from '../../../../../model/soulmate/SoulmateSkillInfoVO';
import { BeMgr } from '../../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../../../runtime/net/CmdCode';

/**
 * Compares a skill's current level with the next one, works out the price and sends the upgrade
 * request. `setData` stores the skill and its price, and a tap on the button tests these stored
 * values before anything is sent. When the bag changes, the panel runs `setData` again with the
 * same skill, which renews the price, its color and the badge.
 */
const { YELLOW7, QUALITY_GREEN } = ColorConsts;
const ASIDE = '#8a6a4a';
const upwards = { icon: ERPIconType.Default, skinType: eRpSkinType.upType };

export class SoulmateSkillInfoItem extends SoulmateSkillItemUI {
  override $varName = 'SoulmateSkillInfoItem';
  private skill: SoulmateSkillInfoVO | null = null;
  /**
   * Holds the price last shown, so that the tap handler tests the same amount that the player
   * sees.
   */
  private cost = new ItemVO();

  constructor() {
    super();
    this.btnUp.on(NodeEvent.Tap, this, this.onUp);
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItems);
  }

  setData(skill: SoulmateSkillInfoVO) {
    this.skill = skill;
    const { skillRef, level, soulmateSkillLevelRef: now, soulmateRef } = skill;
    const next = this.nextOf(skill);
    // A first effect without a flat value is a ratio and gets a percent sign. The current level
    // decides this for the next level too, and a skill without a row for its level counts as
    // percent.
    const isPercent = !now?.effect[0][1];
    this.labName.text = `${skillRef.name}(LV.${level})`;
    this.labCurEffec.text = `${Lang.p667}:`;
    this.labCurEffec.color = ASIDE;
    this.htmlCurEffec.html = effectText(skillRef.desc, ASIDE, now, isPercent);
    this.labUpCurEffec.text = `${Lang.p668}:`;
    this.labUpCurEffec.color = YELLOW7;
    this.htmlUpCurEffec.html = next
      ? effectText(skillRef.desc, '#946348', next, isPercent)
      : HtmlTextUtil.color(skillRef.targetIntimacyDesc, ASIDE);
    this.boxUp.visible = this.boxUpCurEffec.visible = !!next;
    const [base] = ItemUtils.design2itemList(soulmateRef?.skillBaseCost);
    // A base count of 20 and a multiple of 3 make 60. Without a next level the count is 0, which
    // lets the tap handler get past its price test to the message for the highest level.
    this.cost = new ItemVO(base?.itemRefId, next ? (base?.count ?? 0) * (now?.costMultiple ?? 1) : 0);
    this.imgConsume.skin = this.cost.getItemIcon();
    this.labConsume.text = String(this.cost.count);
    this.labConsume.color = this.cost.isEnough ? '#40a030' : '#cb3a2a';
    RPMgr.setIcon(!!next && this.cost.isEnough, this.btnUp, upwards);
  }

  /**
   * Gives no row when the skill is at its highest level, which callers use as the test for that.
   */
  private nextOf({ skillRef, level }: SoulmateSkillInfoVO) {
    return SoulmateSkillLevelRefMgr.it.getSoulmateSkillLevelRefById(skillRef.effectRefId, level + 1);
  }

  private onUp({ target }: PointerEvent) {
    const { skill, cost } = this;
    if (!skill) return;
    const cap = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.soulmateSkillLevelLimit ?? 0;
    // The order decides which message appears: first a lack of items, then the highest level, then
    // the cap that depends on the player's level. The request is sent only if none of the three
    // applies.
    if (cost.count > cost.getBagCount()) {
      UIHelper.showTips(Lang.p671);
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
      UIHelper.showItemGetWay(cost, 'SoulmateSkillDialog');
    } else if (!this.nextOf(skill)) {
      UIHelper.showTips(Lang.p672);
    } else if (skill.level >= cap) {
      UIHelper.showTips(Lang.p673);
    } else {
      SoulmateProxy.re.sendSoulmateSkillLevelUp(skill.soulmateRefId, skill.skillRefId);
    }
  }

  private onItems(changed: readonly number[]) {
    const costs = SoulmateRefMgr.it
      .getAllRefs()
      .map(({ skillBaseCost }) => ItemUtils.design2itemList(skillBaseCost)[0]?.itemRefId);
    // Compares with the base costs of all soulmates, so a change to another soulmate's item also
    // redraws the panel, which does no harm.
    if (this.skill && costs.some((refId) => changed.includes(refId))) this.setData(this.skill);
  }

  protected override onDestroy() {
    // `EventCenter` outlives the panel and would go on calling `onItems` on destroyed nodes.
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }
}

/** Describes a skill with the value of its first effect, because all effects of a skill have the same value. */
function effectText(desc: string, color: string, row: SoulmateSkillLevelRef | null | undefined, isPercent: boolean) {
  const [, value = 0, ratio = 0] = row?.effect[0] ?? [];
  // A flat value wins over the ratio, which is stored in hundredths of a percent. A value of 40
  // shows "+40", and a value of 0 with a ratio of 250 shows "+2.5%".
  const shown = `+${value || ratio / 100}${isPercent ? '%' : ''}`;
  return HtmlTextUtil.color(desc, color) + HtmlTextUtil.color(shown, QUALITY_GREEN);
}
