/** Tab page with the latest red packets (红包) that the player gave out, and who got the most diamonds from each. */
import { Lang } from '../../../../core/text/Lang';
import { onAny } from '../../../../framework/Mediator';
import { RedpacketRecordSubUI } from '../../../../gen/ui/ui/redpacket/RedpacketRecordSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { RedPacketProxy } from '../../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { RedpacketRecordItem } from '../item/RedpacketRecordItem';
import { fill } from './fill';

/**
 * Upper limit for the entries on the page.
 */
const SHOWN = 10;

export class RedpacketRecordSub extends BaseSubMediator<RedpacketRecordSubUI> {
  static override readonly NAME = 'RedpacketRecordSub';
  override readonly layout = RedpacketRecordSubUI;

  /**
   * Draws at once from the records that RedPacketProxy holds, without a request to the server.
   */
  override onInitUI() {
    this.show();
  }

  /**
   * Giving out a packet can add a record, and each share that is taken can change the count and
   * the luckiest player in an entry.
   */
  protected override readonly reactions = onAny(
    [CmdCode.RedPacketSendBc, CmdCode.RedPacketTakeReward, CmdCode.RedPacketSend],
    () => this.show(),
  );

  private show() {
    const records = RedPacketProxy.re.sorted(RedPacketProxy.re.getRedpacketRecords());
    // Cuts after sorting, so the entries that stay are the first ten in sorted order. With fewer
    // records, slice() returns them all.
    fill(this.view.list, RedpacketRecordItem, records.slice(0, SHOWN), Lang.m274);
  }
}
