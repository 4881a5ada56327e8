/** Tab page where the player gives out red packets (红包), so that other players can share the diamonds in them. */
import { Lang } from '../../../../core/text/Lang';
import { onAny } from '../../../../framework/Mediator';
import { RedpacketSendSubUI } from '../../../../gen/ui/ui/redpacket/RedpacketSendSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { opens } from '../../../../mg/view/common/opens';
import { RedPacketProxy } from '../../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { RedpacketSendItem } from '../item/RedpacketSendItem';
import { fill } from './fill';

export class RedpacketSendSub extends BaseSubMediator<RedpacketSendSubUI> {
  static override readonly NAME = 'RedpacketSendSub';
  override readonly layout = RedpacketSendSubUI;

  /**
   * Links the button to the screen about getting packets, then asks for the player's own packets.
   * The list is first filled when a reaction below runs.
   */
  override onInitUI() {
    opens(this.view.btnObtain, 'RedpacketObtain');
    RedPacketProxy.re.sendRedPacketPersonalList();
  }

  /**
   * A packet leaves the list once it is given out, and a new one can arrive while the tab is open.
   * Both cases refill the whole list from RedPacketProxy, or show the text for an empty one.
   */
  protected override readonly reactions = onAny(
    [CmdCode.RedPacketSend, CmdCode.RedPacketPersonalList, CmdCode.RedPacketNewBc],
    () => fill(this.view.list, RedpacketSendItem, RedPacketProxy.re.getRedpacketSendArr(), Lang.m272),
  );
}
