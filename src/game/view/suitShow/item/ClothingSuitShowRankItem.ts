/** A place on the show's board; a tap leads to her show. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { ClothingSuitShowRankItemUI } from '../../../../gen/ui/ui/suitShow/item/ClothingSuitShowRankItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

const MEDALS = 3;

export class ClothingSuitShowRankItem extends ClothingSuitShowRankItemUI {
  override $varName = 'ClothingSuitShowRankItem';
  private playerId = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => ViewMgr.it.pushFrom(this, 'ClothingSuitShowTarPlayerView', [this.playerId]));
  }

  setData(place: CommonRankVO) {
    const rank = place.getRank();
    this.playerId = place.getPlayerId();
    this.imgRank.skin = PathUtil.getRankIcon2(Math.min(rank, MEDALS + 1));
    this.lbRank.text = rank > MEDALS ? String(rank) : '';
    this.viewHead.setData(place.data.playerPersonality ?? []);
    this.lbName.text = place.getNickname();
    this.lbValue.text = place.getValue() + Lang.hx58;
  }
}
