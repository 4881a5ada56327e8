/** List entry for a player on the silk road's leaderboard, with the profit that this player has made by trade. */
import { longToNumber } from '../../../../core/util/longToNumber';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdRankInfoVO } from '../../../../gen/proto/rank_pb';
import { SilkRankItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRankItemUI';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { showRank } from '../../common/showRank';

/**
 * Turns a rank record into a row, and opens the player's details on a tap on the head. The
 * constructor registers the handler once, and `setPlace` stores the id that it reads. A row that
 * gets another record thus opens the player whom it shows now.
 */
export class SilkRankItem extends SilkRankItemUI {
  override $varName = 'SilkRankItem';
  private playerId = 0;

  constructor() {
    super();
    this.head.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      // The id is 0 until the first `setPlace`, so a tap before that opens nothing.
      if (this.playerId <= 0) return;
      FriendUtil.showPlayerDetailView(this.playerId, target);
    });
  }

  setPlace({ playerId, playerName, playerScore, playerPersonality, vipLevel }: CmdRankInfoVO, rank: number) {
    this.playerId = playerId;
    showRank(this.imgRank, this.lblRank, rank, { guildMedals: true, disc: true });
    this.head.setData(playerPersonality);
    this.head.setVip(vipLevel, playerId);
    this.lblName.text = playerName;
    this.lblScore.text = TextFormatUtil.brief(longToNumber(playerScore));
  }
}
