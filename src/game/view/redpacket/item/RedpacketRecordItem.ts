/** A packet that the player handed out: a tap takes a share of her own, or shows who had them. */
import { Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, timer } from '../../../../engine';
import type { CmdRedPacketInfo } from '../../../../gen/proto/redPacket_pb';
import { byLuck, PacketState, RedPacketProxy, rowOf } from '../../../../model/redpacket/RedPacketProxy';
import { showTakers, takeShare, timeLeft } from '../shares';
import { RedpacketBaseItem } from './RedpacketBaseItem';

export class RedpacketRecordItem extends RedpacketBaseItem {
  override $varName = 'RedpacketRecordItem';
  private packet!: CmdRedPacketInfo;

  constructor() {
    super();
    this.head.visible = this.btn.visible = false;
    this.lbTime.visible = this.lbBest.visible = true;
    this.on(NodeEvent.Tap, this, () => {
      const act = RedPacketProxy.re.stateOf(this.packet) === PacketState.Open ? takeShare : showTakers;
      act(this.packet, this);
    });
  }

  setData(packet: CmdRedPacketInfo) {
    this.packet = packet;
    const row = rowOf(packet);
    if (row) this.paint(row);
    const [best] = byLuck(packet);
    this.lbBest.text = `手气最佳：${best?.playerInfo?.playerName ?? Lang.p623}`;
    const handedOut = packet.expireTime - GameUtil.getConstantRefNumber('redPacketTimeoutSeconds');
    const shares = StringUtil.format(Lang.m275, packet.takeInfo.length, row?.count ?? 0);
    this.lbFact.text = `${shares}  ${TimerUtils.format(handedOut * Second)}${Lang.m276}`;
    this.stamp(RedPacketProxy.re.stateOf(packet));
    timer.loop(Second, this, this.showTime);
    this.showTime();
  }

  protected override onDestroy() {
    timer.clearAll(this);
    super.onDestroy();
  }

  private showTime() {
    const isFull = RedPacketProxy.re.stateOf(this.packet) === PacketState.Empty;
    const left = isFull ? '' : timeLeft(this.packet);
    this.lbTime.text = left || Lang.Lang.l5;
    if (!left) timer.clear(this, this.showTime);
  }
}
