/** List entry for a player on the leaderboard of red packets (红包), which ranks how many diamonds players gave out. */
import { RedpacketRankItemUI } from '../../../../gen/ui/ui/redpacket/item/RedpacketRankItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { showRank } from '../../common/showRank';

export class RedpacketRankItem extends RedpacketRankItemUI {
  override $varName = 'RedpacketRankItem';

  setData(place: CommonRankVO) {
    showRank(this.imgRank, this.lbRank, place.getRank(), { guildMedals: true });
    this.lbName.text = place.getNickname();
    this.lbScore.text = String(place.getValue());
    this.head.head.setDataById(place.getAvatarRefId(), place.getAvatarFrameRefId());
    this.head.setLv(place.getLevel());
    this.head.setVipLv(place.getVipLevel(), place.getPlayerId());
  }
}
