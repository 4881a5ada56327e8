/**
 * Tab page with all red packets (红包) that players have given out. Packets from which the player can still take diamonds
 * come first.
 */
import { Lang } from '../../../../core/text/Lang';
import { onAny } from '../../../../framework/Mediator';
import { RedpacketReceiveSubUI } from '../../../../gen/ui/ui/redpacket/RedpacketReceiveSubUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { dailyShares, RedPacketProxy } from '../../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { RedpacketReceiveItem } from '../item/RedpacketReceiveItem';
import { fill } from './fill';

export class RedpacketReceiveSub extends BaseSubMediator<RedpacketReceiveSubUI> {
  static override readonly NAME = 'RedpacketReceiveSub';
  override readonly layout = RedpacketReceiveSubUI;

  /**
   * Only sends the request. The page is filled when the reply arrives, through the reactions
   * below.
   */
  override onInitUI() {
    RedPacketProxy.re.sendRedPacketList();
  }

  /**
   * Besides changes to the packets, this includes the player's own info, on which the number of
   * shares left today depends.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.RedPacketSendBc,
      CmdCode.RedPacketList,
      CmdCode.RedPacketSend,
      CmdCode.RedPacketTakeReward,
      CmdCode.RedPacketPlayerInfo,
    ],
    () => this.show(),
  );

  private show() {
    const packets = RedPacketProxy.re;
    // Despite its name, canReceivedRedPacket is used as the number of shares already taken: with 5
    // a day and 2 taken, the text is "3/5". Math.max keeps the first number from going below 0.
    this.view.lbLeft.text = `${Math.max(0, dailyShares() - packets.canReceivedRedPacket)}/${dailyShares()}`;
    fill(this.view.list, RedpacketReceiveItem, packets.sorted(packets.getRedpacketReceivedArr()), Lang.m273);
  }
}
