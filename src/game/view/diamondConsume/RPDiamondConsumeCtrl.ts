/**
 * Badges of the diamond spending rewards (千金散尽). One is shown while the player can claim a reward, the other from each
 * login until the player opens the screen.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eReceiveStatus } from '../../../core/defs/eReceiveStatus';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { DiamondConsumeProxy } from '../../../model/diamondConsume/DiamondConsumeProxy';
import { DiamondConsumeRewardRefMgr } from '../../../model/diamondConsume/DiamondConsumeRewardRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Keeps two badges under the path prefix of this function, told apart by their last path part. At
 * `init` it requests the activity's data and turns the attention badge on. Later runs of
 * `throttle` derive the claim badge from the reward states that `DiamondConsumeProxy` holds. The
 * attention path is exported so that other code can address the same badge, as nothing in this
 * class turns it off.
 */
const pathOf = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.DiamondConsume), part);
export const attentionPath = () => pathOf(RPPathMgr.Other);

class DiamondConsumeCtrl extends RPBaseCtrl {
  /**
   * The key has to match the name of the `throttle` method below, so renaming one means renaming
   * the other.
   */
  override readonly follows: Follows<DiamondConsumeCtrl> = {
    throttle: ['DiamondConsumeInfo', 'DiamondConsumeProcessReward', 'DiamondConsumeBc'],
  };

  override init() {
    const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.DiamondConsume);
    // Without a current activity there is no ID to ask for, and the attention badge isn't turned
    // on either.
    if (!activity) return;
    void DiamondConsumeProxy.re.sendDiamondConsumeInfo(activity.activityId);
    this.toggle(true, attentionPath());
  }

  override recheck() {
    this.throttle();
  }

  throttle() {
    const rows = DiamondConsumeRewardRefMgr.it.getRewardRefs();
    // One claimable reward is enough. If there are no rows, `some` gives false and the badge is
    // turned off.
    const isOpen = rows.some(({ refId }) => DiamondConsumeProxy.re.getState(refId) === eReceiveStatus.canReceive);
    this.toggle(isOpen, pathOf(RPPathMgr.ComBtn));
  }
}

export const RPDiamondConsumeCtrl = new DiamondConsumeCtrl();
