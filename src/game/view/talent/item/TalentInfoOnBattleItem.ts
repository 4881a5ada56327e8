/** List entry for a slot of the battle team. The slot contains a talent (staff member), or it is free or locked. */
import { BeVoF4Type } from '../../../../core/defs/BeVoF4Type';
import { eBATTLE } from '../../../../core/defs/eBATTLE';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { TalentInfoOnBattleItemUI } from '../../../../gen/ui/ui/talent/item/TalentInfoOnBattleItemUI';
import { BreatheEffectScript } from '../../../../mg/view/common/BreatheEffectScript';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { takeOffBattle } from '../takeOffBattle';
import { TalentTrainingBarItem } from './TalentTrainingBarItem';

/**
 * One id tells the three states of a slot apart: above 0 it is a talent, 0 is a free slot, and -1
 * is a locked one. `setData` stores the slot and shows the matching parts, and a tap later
 * branches on the same id. The button for removing a talent is set only in `showTraining`, which
 * therefore has to follow each `setData`.
 */
const DETAILS = 'TalentBattleInfoDialog';
const LOCKED = -1;

export class TalentInfoOnBattleItem extends TalentInfoOnBattleItemUI {
  override $varName = 'TalentInfoOnBattleItem';
  $f4 = '';
  private talent: TalentInfoVO | null = null;

  constructor() {
    super();
    this.imgAdd.addComponent(BreatheEffectScript);
    this.on(NodeEvent.Tap, this, this.open);
    this.btnClose.on(NodeEvent.Tap, this, this.takeOff);
  }

  setData(talent: TalentInfoVO) {
    this.talent = talent;
    const { talentRefId, level, star, unlockString } = talent;
    const isOwned = talentRefId > 0;
    this.$f4 = BeVoF4Type.TALENT + talentRefId;
    this.imgAdd.visible = talentRefId === 0;
    this.boxLock.visible = talentRefId === LOCKED;
    this.lbLock.text = unlockString;
    this.lbLevel.visible = isOwned;
    this.lbLevel.text = level + Lang.t43;
    // Clears the card for free and locked slots, as a reused entry may still show the previous
    // talent.
    if (isOwned) TalentUtil.setBase(this.viewBase, talent, star);
    else TalentUtil.clearBase(this.viewBase);
  }

  /**
   * Shows or hides bars with the talent's training progress. While they are visible, the button that removes the talent
   * is hidden.
   */
  showTraining(flag: boolean) {
    const talentRefId = this.talent?.talentRefId ?? 0;
    TalentTrainingBarItem.showIn(this.boxTraining, flag ? talentRefId : 0);
    // Free and locked slots have nobody to remove, so the button stays hidden there even without
    // the bars.
    this.btnClose.visible = !flag && talentRefId > 0;
  }

  private open({ target }: PointerEvent) {
    // While the training bars are visible, a tap on the slot does nothing.
    if (!this.talent || this.boxTraining.visible) return;
    const { talentRefId, unlockString } = this.talent;
    // A locked slot only explains how to unlock it, and a free one notifies the rest of the screen
    // instead of opening details.
    if (talentRefId === LOCKED) return UIHelper.showTips(Lang.p747 + unlockString);
    if (!talentRefId) return EventCenter.event(NotifyName.TALENT_ON_BATTLE);
    ViewMgr.it.pushFrom(target, DETAILS, [talentRefId, eBATTLE.lower]);
  }

  private takeOff(event: PointerEvent) {
    // The button lies within the slot, so without this the tap would also open the details.
    event.stopPropagation();
    if (this.talent) takeOffBattle(this.talent, event, Lang.p748);
  }
}
