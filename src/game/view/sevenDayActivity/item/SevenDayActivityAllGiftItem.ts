/**
 * List entry for a reward of the seven-day festival. It needs a certain number of points, which players get for tasks
 * and packs.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { SevenDayActivityAllGiftItemUI } from '../../../../gen/ui/ui/sevenDayActivity/item/SevenDayActivityAllGiftItemUI';
import { SevenDayActivityDyProxy } from '../../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import type { SevenDayActiveRewardRef } from '../../../../model/sevenDayActivity/sevenDayTables';
import { showProgress, showReward, showState, tierState } from '../../activity/claimRow';

/**
 * Draws one points tier from the player's current score and lets the player claim it. `setData`
 * compares the score with the row's need, and passes the results to the shared row helpers for
 * goods, progress and button state. It keeps just the row's id, which `claim` sends together with
 * the activity id that is current at the tap, so `setData` has to run first.
 */
export class SevenDayActivityAllGiftItem extends SevenDayActivityAllGiftItemUI {
  override $varName = 'SevenDayActivityAllGiftItem';
  private refId = 0;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
  }

  setData(row: SevenDayActiveRewardRef) {
    this.refId = row.refId;
    const state = SevenDayActivityDyProxy.re.getSevenDayVO();
    const need = state.getNeed(row);
    showReward(this, Lang.p648 + need, row.reward);
    showProgress(this, state.score, need);
    // A score equal to the need already counts as reached: 50 points are enough for a need of 50.
    showState(this, tierState(state.score >= need, state.isTakePhaseReward(row.refId)), false, { waits: Lang.p905 });
  }

  private claim() {
    const { re } = SevenDayActivityDyProxy;
    re.sendCmdSevenDayActivityActiveRewardReqMsg(re.getSevenDayVO().getActivityId(), this.refId);
  }
}
