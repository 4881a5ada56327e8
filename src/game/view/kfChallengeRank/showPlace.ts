/** A place's number, or its medal for the first three. */
import type { Image, Label } from '../../../engine';
import { PathUtil } from '../../../runtime/assets/PathUtil';

const MEDALS = 3;

export function showPlace(rank: number, { imgRank, lbRank }: { imgRank: Image; lbRank: Label }) {
  const isMedal = rank > 0 && rank <= MEDALS;
  imgRank.visible = isMedal;
  if (isMedal) imgRank.skin = PathUtil.getRankIcon2(rank);
  lbRank.text = isMedal ? '' : String(rank);
}
