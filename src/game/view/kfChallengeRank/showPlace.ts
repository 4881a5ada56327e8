/** A place's number on a coin, or its medal for the first three. */
import type { Image, Label } from '../../../engine';
import { PathUtil } from '../../../runtime/assets/PathUtil';

const MEDALS = 3;

export function showPlace(rank: number, { imgRank, lbRank }: { imgRank: Image; lbRank: Label }) {
  imgRank.visible = rank > 0;
  if (rank > 0) imgRank.skin = PathUtil.getRankIcon2(Math.min(rank, MEDALS + 1));
  lbRank.text = rank > 0 && rank <= MEDALS ? '' : String(rank);
}
