/** Who gave much away. */
import { RedpacketRankItemUI } from '../../../../gen/ui/ui/redpacket/item/RedpacketRankItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';

const MEDALS = 3;

export class RedpacketRankItem extends RedpacketRankItemUI {
  override $varName = 'RedpacketRankItem';

  setData(place: CommonRankVO) {
    const rank = place.getRank();
    const hasMedal = rank >= 1 && rank <= MEDALS;
    this.imgRank.visible = hasMedal;
    this.imgRank.skin = hasMedal ? `ui/guild/sh_1_${rank}.png` : '';
    this.lbRank.text = hasMedal ? '' : String(rank);
    this.lbName.text = place.getNickname();
    this.lbScore.text = String(place.getValue());
    this.head.head.setDataById(place.getAvatarRefId(), place.getAvatarFrameRefId());
    this.head.setLv(place.getLevel());
    this.head.setVipLv(place.getVipLevel(), place.getPlayerId());
  }
}
