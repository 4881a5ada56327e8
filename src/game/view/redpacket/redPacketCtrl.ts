/** The badge of the red packets: lit while she can still take a share. */
import { eFnId } from '../../../core/defs/eFnId';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

export const packetsPath = () => RPPathMgr.p2(RPPathMgr.prePath(eFnId.Redpacket), 'info');

class RedPacketFn extends RPBaseFn {
  /** Packets run out unasked: it looks again whenever a screen of the function opens. */
  protected override onCheck() {
    this.toggle(RedPacketProxy.re.getMinCount() > 0, packetsPath());
    return false;
  }
}

class RedPacketCtrl extends RPBaseCtrl {
  private readonly fn = new RedPacketFn(this, eFnId.Redpacket);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Redpacket, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.Redpacket, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const redPacketCtrl = new RedPacketCtrl();
