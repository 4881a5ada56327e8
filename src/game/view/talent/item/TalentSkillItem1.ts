/** List entry for a skill of a talent (staff member), with the cost of the next level. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { PointerEvent } from '../../../../engine';
import { TalentSkillItem1UI } from '../../../../gen/ui/ui/talent/item/TalentSkillItem1UI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { LimitGiftProxy } from '../../../../model/limitGift/LimitGiftProxy';
import { TalentMaxRefMgr } from '../../../../model/talent/config/TalentMaxRefMgr';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { skillKindOf } from '../../../../model/talent/skillKinds';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import type { TalentSkillVO } from '../../../../model/talent/TalentSkillVO';

/**
 * Shows a skill and, if a further level has a cost, the state of its upgrade button. `setData`
 * fills the texts and hands over to `showCost`, which compares the skill's level with the cap for
 * the talent's qualification and stars, then the owned items with the price. The button's handler
 * follows the same order: cap first, then price, then the request to upgrade.
 */
const DETAIL = 'TalentBattleView';
/** ID of an event: the player can't pay for a skill upgrade. The game then offers a pack for sale. */
const SKILL_GIFT = 22;
const [ENOUGH, TOO_FEW] = ['#00a11a', '#eb2f2f'];

export class TalentSkillItem1 extends TalentSkillItem1UI {
  override $varName = 'TalentSkillItem1';

  setData(skill: TalentSkillVO, talentRefId: number, stars: number) {
    const row = skill.getTalentSkillVORef();
    this.uiSkill.setData(skill);
    this.lbName.text = row?.name ?? '';
    this.htmlDesc.html = row?.desc ?? '';
    // Only the first item of the cost is used. If the list is empty, `cost` is undefined and the
    // entry shows the label for the maximum level.
    const [cost] = ItemUtils.design2itemList(row?.cost ?? '');
    this.boxLvUp.visible = !!cost;
    this.lbMax.visible = !cost;
    if (cost) this.showCost(cost, skill, talentRefId, stars);
  }

  private showCost(cost: ItemVO, { level, typeSkill }: TalentSkillVO, talentRefId: number, stars: number) {
    const qualification = TalentRefMgr.it.getTalentRefById(talentRefId)?.qualification ?? 0;
    const caps = TalentMaxRefMgr.it.getTalentMaxRefById(qualification, stars);
    // A missing row of caps counts as 0, which blocks the upgrade. With a cap of 2, a skill at
    // level 1 can still rise, while one at level 2 is capped.
    const isCapped = level >= (caps?.[skillKindOf(typeSkill).cap] ?? 0);
    const owned = ItemUtils.getResItemNum(cost.itemRefId);
    const { boxCost, lbTip, btnLvUp, imgCost, lbCost } = this;
    boxCost.visible = !isCapped;
    lbTip.visible = btnLvUp.gray = isCapped;
    lbTip.text = `${stars + 1}${Lang.p752}`;
    imgCost.skin = cost.getItemIcon();
    lbCost.text = `${owned}/${cost.count}`;
    lbCost.color = owned >= cost.count ? ENOUGH : TOO_FEW;
    // Assigning the handler replaces the one from an earlier `setData`, so a reused entry acts for
    // its present skill only. The handler keeps the values of `isCapped` and `owned` from this
    // call, so `setData` has to run again after the level, stars or item count change.
    btnLvUp.clickHandler = (event: PointerEvent) => {
      if (isCapped) UIHelper.showTips(StringUtil.format(Lang.p753, stars + 1));
      else if (owned < cost.count) askFor(cost, event);
      else {
        TalentProxy.re.sendTalentSkillLevelUp(talentRefId, typeSkill);
      }
    };
  }
}

/**
 * Handles a tap when the player has too few items: names the lacking item, shows its details, then
 * reports the event that can bring up a gift pack.
 */
function askFor(cost: ItemVO, event: PointerEvent) {
  UIHelper.showTips(cost.itemName + Lang.p16);
  ItemUtils.showCustomItemDetailFrom(cost, DETAIL, event);
  LimitGiftProxy.re.activationGift(SKILL_GIFT);
}
