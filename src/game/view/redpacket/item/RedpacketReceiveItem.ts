/** A packet that goes round: a tap takes a share, or shows who had them. */
import { Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, timer } from '../../../../engine';
import type { CmdRedPacketInfo } from '../../../../gen/proto/redPacket_pb';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { hasTaken, PacketState, RedPacketProxy, rowOf } from '../../../../model/redpacket/RedPacketProxy';
import { showTakers, takeShare, timeLeft } from '../shares';
import { RedpacketBaseItem } from './RedpacketBaseItem';

export class RedpacketReceiveItem extends RedpacketBaseItem {
  override $varName = 'RedpacketReceiveItem';
  private packet!: CmdRedPacketInfo;

  constructor() {
    super();
    this.imgPacket.visible = this.btn.visible = false;
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  setData(packet: CmdRedPacketInfo) {
    this.packet = packet;
    const row = rowOf(packet);
    if (row) this.paint(row);
    this.head.setPlayer(packet.playerInfo);
    this.lbName.text = packet.playerInfo?.playerName ?? '';
    this.stamp(RedPacketProxy.re.stateOf(packet));
    timer.loop(Second, this, this.showTime);
    this.showTime();
  }

  protected override onDestroy() {
    timer.clearAll(this);
    super.onDestroy();
  }

  private showTime() {
    const state = RedPacketProxy.re.stateOf(this.packet);
    const left = state === PacketState.Empty ? '' : timeLeft(this.packet);
    this.lbFact.text = left && Lang.kk107 + left;
    if (!left) timer.clear(this, this.showTime);
  }

  private onTap() {
    const { packet } = this;
    const state = RedPacketProxy.re.stateOf(packet);
    if (state === PacketState.Open) {
      if (RedPacketProxy.re.isCanReceivedRedpacket()) takeShare(packet, this);
      else UIHelper.showTips(Lang.kk38);
      return;
    }
    if (!hasTaken(packet)) UIHelper.showTips(state === PacketState.Empty ? Lang.m278 : Lang.w248);
    showTakers(packet);
  }
}
