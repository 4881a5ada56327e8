/** A place's number: on a plate, or as a medal for the first three. */
import { Lang } from '../../../core/text/Lang';
import type { Image, Label } from '../../../engine';

const MEDALS = 3;

export function showRank(rank: number, { imgRank, lbRank }: { imgRank: Image; lbRank: Label }) {
  const isMedal = rank > 0 && rank <= MEDALS;
  imgRank.skin = isMedal ? `ui/guild/sh_1_${rank}.png` : 'ui/rank/phb_pm_04.png';
  imgRank.visible = rank > 0;
  lbRank.text = isMedal ? '' : rank > 0 ? String(rank) : Lang.p174;
}
