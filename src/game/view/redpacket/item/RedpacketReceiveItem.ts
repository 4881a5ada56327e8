/**
 * List entry for a red packet (红包) that somebody gave out.
 * A tap takes a share of its diamonds or, if that isn't possible, shows who took one.
 */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { CmdRedPacketInfo } from '../../../../gen/proto/redPacket_pb';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { hasTaken, PacketState, RedPacketProxy } from '../../../../model/redpacket/RedPacketProxy';
import { countDown } from '../../common/countDown';
import { showTakers, takeShare } from '../shares';
import { RedpacketRoundItem } from './RedpacketRoundItem';

export class RedpacketReceiveItem extends RedpacketRoundItem {
  override $varName = 'RedpacketReceiveItem';

  override setData(packet: CmdRedPacketInfo) {
    super.setData(packet);
    this.imgPacket.visible = false;
    this.head.setPlayer(packet.playerInfo);
    this.lbName.text = packet.playerInfo?.playerName ?? '';
  }

  protected override showTime(end: number) {
    countDown(this.lbFact, end, '', (left) => Lang.kk107 + TimerUtils.leftTime(left));
  }

  protected override onTap() {
    const { packet, state } = this;
    if (state === PacketState.Open) {
      if (RedPacketProxy.re.isCanReceivedRedpacket()) takeShare(packet);
      else UIHelper.showTips(Lang.kk38);
      return;
    }
    if (!hasTaken(packet)) UIHelper.showTips(state === PacketState.Empty ? Lang.m278 : Lang.w248);
    showTakers(packet);
  }
}
