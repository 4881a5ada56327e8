/** List entry for a guild in a cross-server contest (跨服冲榜), or for a member of the player's guild. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { KFChallengeRankListItemUI } from '../../../../gen/ui/ui/kfChallengeRank/item/KFChallengeRankListItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { KFChallengeGuildRankProxy } from '../../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { showRank } from '../../common/showRank';

/**
 * Fills a row of the guild contest's ranks from one entry, whose type tells whether it stands for
 * a guild or a member. Both tabs of `KFChallengeRankRankGuildView` use it, so `setData` sets each
 * text again, even to an empty one.
 */
const COLORS = ['#df4545', '#945cdf', '#1cb2e7'];
const OTHERS = '#8a6a4a';

export class KFChallengeRankGuildListItem extends KFChallengeRankListItemUI {
  override $varName = 'KFChallengeRankGuildListItem';

  setData(place: CommonRankVO) {
    // `KFTypePerson` marks guilds here, despite its name.
    const isGuild = place.getType() === KFChallengeGuildRankProxy.KFTypePerson;
    const rank = place.getRank();
    showRank(this.imgRank, this.lbRank, rank, { disc: true });
    this.face.setPlayer(place);
    this.lbName.text = place.getNickname();
    const server = KFChallengeGuildRankProxy.re.getServerName(place.getServerId());
    this.lbAside.text = isGuild ? `${Lang.p52}:${place.data.presidentName ?? ''}  ${server}` : '';
    this.lbValue.text = MathUtil.brief(place.getValue());
    // Rank 1 takes index 0, the first colour. Rank 4 gives index 3, which is past the end, so it
    // gets `OTHERS`, as does a rank of 0 or below.
    this.lbValue.color = COLORS[rank - 1] ?? OTHERS;
  }
}
