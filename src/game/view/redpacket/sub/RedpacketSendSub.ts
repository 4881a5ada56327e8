/** The packets that she has to hand out. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RedpacketSendSubUI } from '../../../../gen/ui/ui/redpacket/RedpacketSendSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { RedPacketProxy } from '../../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { RedpacketSendItem } from '../item/RedpacketSendItem';
import { fill } from './fill';

export class RedpacketSendSub extends BaseSubMediator<RedpacketSendSubUI> {
  static override readonly NAME = 'RedpacketSendSub';

  override init() {
    this.setViewComponent(new RedpacketSendSubUI());
  }

  override onInitUI() {
    this.view.btnObtain.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      ViewMgr.it.pushFrom(target, 'RedpacketObtain'),
    );
    RedPacketProxy.re.sendRedPacketPersonalList();
  }

  override listNotificationInterests() {
    return [CmdCode.RedPacketSend, CmdCode.RedPacketPersonalList, CmdCode.RedPacketNewBc];
  }

  override handleNotification() {
    fill(this.view.list, RedpacketSendItem, RedPacketProxy.re.getRedpacketSendArr(), Lang.m272);
  }
}
