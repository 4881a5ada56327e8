/** List entry for a limited-time goal (限时活动), with the player's progress and the reward. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { DyLimitTimeActivityRewardItemUI } from '../../../../gen/ui/ui/limitTime/item/DyLimitTimeActivityRewardItemUI';
import { DyLimitTimeActivityProxy } from '../../../../model/limitTime/DyLimitTimeActivityProxy';
import { type DyLimitTimeRewardVO, LimitRewardState } from '../../../../model/limitTime/DyLimitTimeRewardVO';
import { showProgress, showReward, showState, tierState } from '../../activity/claimRow';

const { Claimable, Claimed } = LimitRewardState;

/**
 * setData stores the reward and draws it according to its state; the button's listener, added once
 * in the constructor, later claims whichever reward is stored at that time.
 */
export class DyLimitTimeActivityRewardItem extends DyLimitTimeActivityRewardItemUI {
  override $varName = 'DyLimitTimeActivityRewardItem';
  private reward!: DyLimitTimeRewardVO;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
  }

  setData(reward: DyLimitTimeRewardVO) {
    this.reward = reward;
    const { target, reward: items } = reward.limitRewardRef;
    const state = reward.getState();
    showReward(this, reward.getTargetDesc(), items);
    // Progress below 0 is shown as 0.
    showProgress(this, Math.max(0, reward.owner.progress), target);
    // The false means that the entry offers no link to a place where the goal can be reached, so
    // an unfinished goal shows the waiting text.
    showState(this, tierState(state === Claimable, state === Claimed), false, { waits: Lang.p905 });
  }

  private claim() {
    const { activityId } = this.reward;
    if (!activityId) return;
    // The gift id limits the claim to this one reward. The screen's button for claiming everything
    // sends the same request without it.
    DyLimitTimeActivityProxy.re.sendLimitRewardActivityRewardReqMsg(activityId, this.reward.getGiftId());
  }
}
