/** What became of the packets that she handed out. */
import { Lang } from '../../../../core/text/Lang';
import { RedpacketRecordSubUI } from '../../../../gen/ui/ui/redpacket/RedpacketRecordSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { RedPacketProxy } from '../../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { RedpacketRecordItem } from '../item/RedpacketRecordItem';
import { fill } from './fill';

const SHOWN = 10;

export class RedpacketRecordSub extends BaseSubMediator<RedpacketRecordSubUI> {
  static override readonly NAME = 'RedpacketRecordSub';
  override readonly layout = RedpacketRecordSubUI;

  override onInitUI() {
    this.handleNotification();
  }

  override listNotificationInterests() {
    return [CmdCode.RedPacketSendBc, CmdCode.RedPacketTakeReward, CmdCode.RedPacketSend];
  }

  override handleNotification() {
    const records = RedPacketProxy.re.sorted(RedPacketProxy.re.getRedpacketRecords());
    fill(this.view.list, RedpacketRecordItem, records.slice(0, SHOWN), Lang.m274);
  }
}
