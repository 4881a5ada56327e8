/** A packet that goes round, with how long it still does. */
import { Second } from '../../../../core/defs/Constants';
import { NodeEvent } from '../../../../engine';
import type { CmdRedPacketInfo } from '../../../../gen/proto/redPacket_pb';
import { PacketState, RedPacketProxy, rowOf } from '../../../../model/redpacket/RedPacketProxy';
import { RedpacketBaseItem } from './RedpacketBaseItem';

export abstract class RedpacketRoundItem extends RedpacketBaseItem {
  protected packet!: CmdRedPacketInfo;

  constructor() {
    super();
    this.btn.visible = false;
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  protected abstract onTap(): void;
  /** It goes round until then; where nothing is left in it, the end is 0. */
  protected abstract showTime(end: number): void;

  setData(packet: CmdRedPacketInfo) {
    this.packet = packet;
    const row = rowOf(packet);
    if (row) this.paint(row);
    this.stamp(this.state);
    this.showTime(this.state === PacketState.Empty ? 0 : packet.expireTime * Second);
  }

  protected get state() {
    return RedPacketProxy.re.stateOf(this.packet);
  }
}
