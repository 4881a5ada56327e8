/**
 * List entry in the sky gift, a timed activity. Shows a task, a pack, or a reward for payments on several days in a
 * row.
 */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { SkyGiftItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftItemUI';
import type { SkyGiftActivityVO } from '../../../../model/skyGift/SkyGiftActivityVO';
import { SkyGiftProxy } from '../../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftRechargeCountRef, SkyGiftRef, SkyGiftTaskRef } from '../../../../model/skyGift/skyGiftTables';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState, targetOf } from '../../activity/claimRow';
import { buyOffer, hidePrice, showOffer } from '../../activity/offerRow';

/**
 * Returns the state of a reward for payments on several days in a row. Once claimed, it stays claimed even if the
 * player misses a day later.
 */
export function milestoneState(state: SkyGiftActivityVO, { refId, type, day }: SkyGiftRechargeCountRef) {
  // For a reward with `day` 3, a streak of 3 days gives `Achieved` and one of 2 days `UnAccepted`.
  // Without streak data the result is `UnAccepted`. The claimed ids must be checked first, or a
  // claimed reward with a long enough streak would count as claimable again.
  const streak = state.getRechargeCountTaskInfoVO(type);
  if (streak?.rewardedCountIds.includes(refId)) return TaskState.Finished;
  return streak && streak.continuityDays >= day ? TaskState.Achieved : TaskState.UnAccepted;
}

/**
 * One cell for three kinds of rows. Each `set...` method fills the controls and stores in `act`
 * what the button does for that row, so the single tap handler from the constructor serves them
 * all.
 */
export class SkyGiftItem extends SkyGiftItemUI {
  override $varName = 'SkyGiftItem';
  /**
   * Null until the cell is filled for the first time; a tap before that does nothing. Each fill
   * replaces it, so a reused cell can't send the request of its former row.
   */
  private act: ((event: PointerEvent) => unknown) | null = null;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, (event: PointerEvent) => this.act?.(event));
  }

  private stateOf(activityId: string) {
    return SkyGiftProxy.re.getSkyGiftActivityVO(activityId);
  }

  setTaskData({ refId, taskdesc, finshConditior, reward }: SkyGiftTaskRef, activityId: string) {
    const state = this.stateOf(activityId);
    // The same layout also shows packs, so rows without a price must hide it.
    hidePrice(this);
    showReward(this, taskdesc, reward);
    showProgress(this, state?.getSkyGiftTaskInfoProgress(refId) ?? 0, targetOf(finshConditior));
    showState(this, state?.getSkyGiftTaskInfoState(refId) ?? TaskState.UnAccepted);
    this.act = () => SkyGiftProxy.re.sendSkyGiftTaskReward(activityId, refId);
  }

  setRechargeCountData(row: SkyGiftRechargeCountRef, activityId: string) {
    const state = this.stateOf(activityId);
    const type = state?.getSkyGiftRechargeTypeRef(row.refId);
    hidePrice(this);
    showReward(this, row.title, row.reward);
    // Progress is counted in days, with `row.day` as the target.
    showProgress(this, state?.getRechargeCountTaskInfoProgress(type?.refId ?? 0) ?? 0, row.day);
    showState(this, state ? milestoneState(state, row) : TaskState.UnAccepted);
    this.act = () => SkyGiftProxy.re.sendSkyGiftRechargeCount(activityId, row.refId);
  }

  /**
   * Needs no `hidePrice`, as a pack has a price. The number of purchases so far goes to
   * `showOffer`, and counts as 0 without data. The purchase request is wrapped in a callback, so
   * `buyOffer` decides whether and when it is sent.
   */
  setSkyGiftBuyData(pack: SkyGiftRef, activityId: string) {
    showOffer(this, pack, this.stateOf(activityId)?.getSkyGiftBuyPurchaseCount(pack.refId) ?? 0);
    this.act = (event) => buyOffer(event, pack, () => SkyGiftProxy.re.sendSkyGiftBuy(activityId, pack.refId));
  }
}
