/**
 * Base class of the list entries for red packets (红包) that players have given out. Other players can take a share of
 * the diamonds in them.
 */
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
  /** Shows the time until the red packet expires. `end` is a timestamp, or 0 if no share is left. */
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
