/**
 * List entry for one of the best players in an outfit contest, a stage of a soulmate's story where clothes are scored.
 */
import { Utils } from '../../../../framework/Utils';
import { SoulmateFlowerRankingItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateFlowerRankingItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';

const colors = ['#ff625e', '#9068c5', '#2b88be'];

export class SoulmateFlowerRankingItem extends SoulmateFlowerRankingItemUI {
  setData(place: CommonRankVO) {
    const rank = place.getRank();
    const color = colors[rank - 1] ?? Utils.getColorOfRank(rank);
    this.lbName.text = place.getNickname();
    this.lbScore.text = String(place.getValue());
    this.lbName.color = this.lbScore.color = color;
    if (rank <= colors.length) this.imgRank.skin = `ui/soulmate/fontui_soulmate_rank_0${rank}.png`;
  }
}
