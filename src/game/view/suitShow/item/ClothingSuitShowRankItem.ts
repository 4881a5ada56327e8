/** List entry for a player on the leaderboards of the suit show (服饰展). A tap opens a screen with their suits. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { ClothingSuitShowRankItemUI } from '../../../../gen/ui/ui/suitShow/item/ClothingSuitShowRankItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { showRank } from '../../common/showRank';

export class ClothingSuitShowRankItem extends ClothingSuitShowRankItemUI {
  override $varName = 'ClothingSuitShowRankItem';
  private playerId = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => ViewMgr.it.pushFrom(this, 'ClothingSuitShowTarPlayerView', [this.playerId]));
  }

  setData(place: CommonRankVO) {
    this.playerId = place.getPlayerId();
    showRank(this.imgRank, this.lbRank, place.getRank(), { disc: true });
    this.viewHead.setData(place.data.playerPersonality ?? []);
    this.lbName.text = place.getNickname();
    this.lbValue.text = place.getValue() + Lang.hx58;
  }
}
