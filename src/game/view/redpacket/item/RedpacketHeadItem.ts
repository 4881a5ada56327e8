/** Portrait and level of a player who gave out diamonds in a red packet (红包), or took a share of them. */
import type { CmdRedPacketPlayer } from '../../../../gen/proto/redPacket_pb';
import { RedpacketHeadItemUI } from '../../../../gen/ui/ui/redpacket/item/RedpacketHeadItemUI';
import type { Personality } from '../../../../model/player/PlayerData';

export class RedpacketHeadItem extends RedpacketHeadItemUI {
  override $varName = 'RedpacketHeadItem';

  setPlayer(player: CmdRedPacketPlayer | undefined) {
    this.visible = !!player;
    if (!player) return;
    this.setHead(player.playerPersonality);
    this.setLv(player.level);
    this.setVipLv(player.vipLevel, player.playerId);
  }

  setLv(level: number) {
    this.lbLevel.text = String(level);
  }

  setVipLv(level: number, playerId?: number) {
    this.head.setVip(level, playerId);
  }

  setHead(personality: readonly Personality[]) {
    this.head.setData(personality);
  }
}
