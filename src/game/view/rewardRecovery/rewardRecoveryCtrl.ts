/**
 * Badge (red dot) of the missed rewards (奖励找回), shown while the player can still claim daily rewards of the last days.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { RewardRecoveryProxy } from '../../../model/rewardRecovery/RewardRecoveryProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class RewardRecoveryCtrl extends RPBaseCtrl {
  override readonly follows: Follows<RewardRecoveryCtrl> = { throttle: ['RetrieveInfo', 'RetrieveGet'] };

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.rewardRecovery, () => this.throttle());
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    const { hasRedPoint, redPointPath } = RewardRecoveryProxy.re;
    this.toggle(hasRedPoint, redPointPath);
  }
}

export const rewardRecoveryCtrl = new RewardRecoveryCtrl();
