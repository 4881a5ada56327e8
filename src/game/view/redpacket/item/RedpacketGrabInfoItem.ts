/** List entry for a player who took a share of a red packet (红包), with the number of diamonds in this share. */
import { Second } from '../../../../core/defs/Constants';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { CmdRedPacketTakeInfo } from '../../../../gen/proto/redPacket_pb';
import { RedpacketGrabInfoItemUI } from '../../../../gen/ui/ui/redpacket/item/RedpacketGrabInfoItemUI';
import { GlobalData } from '../../../../model/player/GlobalData';

export class RedpacketGrabInfoItem extends RedpacketGrabInfoItemUI {
  override $varName = 'RedpacketGrabInfoItem';

  setData({ playerInfo, takeTime, rewardCount }: CmdRedPacketTakeInfo, isBest: boolean) {
    this.head.setPlayer(playerInfo);
    this.lbName.text = playerInfo?.playerName ?? '';
    this.lbName.color = playerInfo?.playerId === GlobalData.player.playerId ? '#ffe08a' : '#ffffff';
    this.lbTime.text = TimerUtils.format(takeTime * Second, 'MM-dd hh:mm');
    this.lbCount.text = String(rewardCount);
    this.imgBest.visible = isBest;
  }
}
