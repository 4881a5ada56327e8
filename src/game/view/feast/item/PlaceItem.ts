/** List entry of a leaderboard at the welcome feast: shows rank, name and score. */
import { PlaceItemUI } from '../../../../gen/ui/ui/feast/item/PlaceItemUI';
import { showRank } from '../../common/showRank';

export interface Placed {
  rank: number;
  name: string;
  score: number;
}

export class PlaceItem extends PlaceItemUI {
  override $varName = 'PlaceItem';

  setData({ rank, name, score }: Placed) {
    showRank(this.imgRank, this.lblRank, rank);
    this.lblName.text = name;
    this.lblScore.text = String(score);
  }
}
