/** List entry for a talent (staff member) who isn't in the battle team. */
import { BeVoF4Type } from '../../../../core/defs/BeVoF4Type';
import { eBATTLE } from '../../../../core/defs/eBATTLE';
import { Lang } from '../../../../core/text/Lang';
import { clock, NodeEvent, type PointerEvent } from '../../../../engine';
import { TalentInfoFreeItemUI } from '../../../../gen/ui/ui/talent/item/TalentInfoFreeItemUI';
import { DOUBLE_TAP, ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { putOnBattle } from '../takeOffBattle';
import { TalentTrainingBarItem } from './TalentTrainingBarItem';

/**
 * A tap on the entry opens the talent's details, while a tap on its button puts the talent into
 * the battle team. Both depend on the id that `setData` stores, so call it before `showTraining`.
 * The button and the level take turns: one is visible when the other is hidden.
 */
const DETAILS = 'TalentBattleInfoDialog';

export class TalentInfoFreeItem extends TalentInfoFreeItemUI {
  override $varName = 'TalentInfoFreeItem';
  $f4 = '';
  private talentRefId = 0;
  /**
   * Starts one interval in the past, so that a tap right at clock time 0 isn't ignored: 0 -
   * (-DOUBLE_TAP) is not below DOUBLE_TAP.
   */
  private placedAt = -DOUBLE_TAP;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.open);
    this.btnBattle.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Without this, the tap would also reach the entry itself and run `open`.
      event.stopPropagation();
      this.placedAt = clock.now();
      putOnBattle(this.talentRefId);
    });
  }

  setData(talent: TalentInfoVO) {
    this.talentRefId = talent.talentRefId;
    this.$f4 = BeVoF4Type.TALENT + talent.talentRefId;
    TalentUtil.setBase(this.viewBase, talent, talent.star);
    this.lbLevel.text = talent.level + Lang.t43;
  }

  showBattleBtn(flag: boolean) {
    this.btnBattle.visible = flag;
    this.lbLevel.visible = !flag;
  }

  showTraining(flag: boolean) {
    // Id 0 means no talent, so no training progress is requested.
    TalentTrainingBarItem.showIn(this.boxTraining, flag ? this.talentRefId : 0);
  }

  private open({ target }: PointerEvent) {
    // Ignores the second half of a double tap: after the first half, this list entry shows another talent.
    if (clock.now() - this.placedAt < DOUBLE_TAP) return;
    ViewMgr.it.pushFrom(target, DETAILS, [this.talentRefId, eBATTLE.upper]);
  }
}
