/**
 * List entry for one of the player's own red packets (红包), whose diamonds several players share.
 * A tap takes a share for the player, too. If that isn't possible, it shows who has taken a share.
 */
import { Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { CmdRedPacketInfo } from '../../../../gen/proto/redPacket_pb';
import { byLuck, PacketState, rowOf } from '../../../../model/redpacket/RedPacketProxy';
import { countDown } from '../../common/countDown';
import { showTakers, takeShare } from '../shares';
import { RedpacketRoundItem } from './RedpacketRoundItem';

export class RedpacketRecordItem extends RedpacketRoundItem {
  override $varName = 'RedpacketRecordItem';

  override setData(packet: CmdRedPacketInfo) {
    super.setData(packet);
    this.head.visible = false;
    this.lbTime.visible = this.lbBest.visible = true;
    const [best] = byLuck(packet);
    this.lbBest.text = `手气最佳：${best?.playerInfo?.playerName ?? Lang.p623}`;
    const handedOut = packet.expireTime - GameUtil.getConstantRefNumber('redPacketTimeoutSeconds');
    const shares = StringUtil.format(Lang.m275, packet.takeInfo.length, rowOf(packet)?.count ?? 0);
    this.lbFact.text = `${shares}  ${TimerUtils.format(handedOut * Second)}${Lang.m276}`;
  }

  protected override showTime(end: number) {
    countDown(this.lbTime, end, Lang.Lang.l5);
  }

  protected override onTap() {
    if (this.state === PacketState.Open) takeShare(this.packet);
    else showTakers(this.packet);
  }
}
