/** A packet that goes round, with how long it still does. */
import { Second } from '../../../../core/defs/Constants';
import { NodeEvent, timer } from '../../../../engine';
import type { CmdRedPacketInfo } from '../../../../gen/proto/redPacket_pb';
import { PacketState, RedPacketProxy, rowOf } from '../../../../model/redpacket/RedPacketProxy';
import { timeLeft } from '../shares';
import { RedpacketBaseItem } from './RedpacketBaseItem';

export abstract class RedpacketRoundItem extends RedpacketBaseItem {
  protected packet!: CmdRedPacketInfo;

  constructor() {
    super();
    this.btn.visible = false;
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  protected abstract onTap(): void;
  /** Takes an empty text once there is nothing left to wait for. */
  protected abstract tellTime(left: string): void;

  setData(packet: CmdRedPacketInfo) {
    this.packet = packet;
    const row = rowOf(packet);
    if (row) this.paint(row);
    this.stamp(this.state);
    timer.loop(Second, this, this.showTime);
    this.showTime();
  }

  protected get state() {
    return RedPacketProxy.re.stateOf(this.packet);
  }

  private showTime() {
    const left = this.state === PacketState.Empty ? '' : timeLeft(this.packet);
    this.tellTime(left);
    if (!left) timer.clear(this, this.showTime);
  }
}
