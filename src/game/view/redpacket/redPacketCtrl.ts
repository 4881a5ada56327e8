/** Badge (red dot) of the red packets (红包), shown while the player can take a share of the diamonds in one. */
import { eFnId } from '../../../core/defs/eFnId';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

export const packetsPath = () => RPPathMgr.p2(RPPathMgr.prePath(eFnId.Redpacket), 'info');

class RedPacketFn extends RPBaseFn {
  /**
   * Returns false so that the check runs again when a screen for red packets opens, because packets expire without a
   * notification.
   */
  protected override onCheck() {
    this.toggle(RedPacketProxy.re.getMinCount() > 0, packetsPath());
    return false;
  }
}

class RedPacketCtrl extends RPFnCtrl {
  override readonly follows: Follows<RedPacketCtrl> = {
    throttle: ['RedPacketPlayerInfo', 'RedPacketTakeReward', 'RedPacketSendBc'],
  };
  protected readonly fn = new RedPacketFn(this, eFnId.Redpacket);
}

export const redPacketCtrl = new RedPacketCtrl();
