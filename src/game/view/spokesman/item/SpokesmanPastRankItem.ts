/** List entry for a player on the leaderboard by wealth that decided who became the current spokesman (代言人). */
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdSpokesmanRankRow } from '../../../../gen/proto/spokesman_pb';
import { SpokesmanPastRankItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanPastRankItemUI';
import { serverName } from '../../../../model/kfRankActivity/serverName';
import { showRank } from '../../common/showRank';

/**
 * Draws one row of the list in SpokesmanRankDialog, whose render handler passes the row data to
 * setData. It stores nothing and has no tap handler, unlike the row of the current leaderboard.
 */
export class SpokesmanPastRankItem extends SpokesmanPastRankItemUI {
  override $varName = 'SpokesmanPastRankItem';

  setData({ rank, playerInfo, score }: CmdSpokesmanRankRow) {
    showRank(this.imgRank, this.lblRank, rank, { guildMedals: true, disc: true });
    this.lblScore.text = MathUtil.brief(longToNumber(score));
    // Rank and score come from the row itself and are drawn in any case, while head, name and
    // server need the player data, which may be missing.
    if (!playerInfo) return;
    this.head.setDataById(playerInfo.avatar, playerInfo.avatarFrame);
    this.head.setVip(playerInfo.vipLevel, playerInfo.playerId);
    this.lblName.text = playerInfo.playerName;
    this.lblServer.text = `[${serverName(playerInfo.serverId)}]`;
  }
}
