/** How boards mark a place: the first three by their medal, others by their number, and who has none by saying so. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Image, Label } from '../../../engine';
import { PathUtil } from '../../../runtime/assets/PathUtil';

const MEDALS = 3;

interface Look {
  /** The medals are those of the guilds' boards. */
  guildMedals?: boolean;
  /** Other numbers stand on a disc. */
  disc?: boolean;
  /** In place of the number, as for a range of places. */
  name?: string;
}

/** A place as text; who has none reads so. */
export const placeText = (rank = 0) => (rank > 0 ? String(rank) : Lang.p174);

/** The same where no heading says that it is a place: "第3名". */
export const placeName = (rank = 0) => (rank > 0 ? StringUtil.format(Lang.p508, rank) : Lang.p174);

export const hasMedal = (rank: number) => rank > 0 && rank <= MEDALS;

export function showRank(imgRank: Image, lbRank: Label, rank: number, { guildMedals, disc, name }: Look = {}) {
  const isMedal = hasMedal(rank);
  const medal = guildMedals ? `ui/guild/sh_1_${rank}.png` : PathUtil.getRankIcon2(rank);
  const ground = disc && rank > 0 ? PathUtil.getRankIcon2(MEDALS + 1) : '';
  imgRank.skin = isMedal ? medal : ground;
  imgRank.visible = !!imgRank.skin;
  lbRank.text = isMedal ? '' : (name ?? placeText(rank));
}
