/** Shows a rank on a leaderboard: a medal for the first three, a number for others, or a text if there is no rank. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Image, Label } from '../../../engine';
import { PathUtil } from '../../../runtime/assets/PathUtil';

const MEDALS = 3;

interface Look {
  /** True if the medals of guild leaderboards are used. */
  guildMedals?: boolean;
  /** True if a rank that is shown as a number has a round background. */
  disc?: boolean;
  /** Text to show instead of the rank's number, for example a range of ranks. */
  name?: string;
}

/** Returns the rank as a number, or "未上榜" if the player has no rank. */
export const placeText = (rank = 0) => (rank > 0 ? String(rank) : Lang.p174);

/** Returns the rank as a phrase such as "第3名", or "未上榜" if the player has no rank. */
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
