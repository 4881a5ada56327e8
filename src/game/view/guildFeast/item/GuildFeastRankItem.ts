/** List entry for a member who wants to host the guild feast: shows their rank and their votes. */
import { longToNumber } from '../../../../core/util/longToNumber';
import type { CmdRankInfoVO } from '../../../../gen/proto/rank_pb';
import { GuildFeastRankItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastRankItemUI';
import { showRank } from '../../common/showRank';
import { leadToCard } from '../../guild/item/personRow';

export class GuildFeastRankItem extends GuildFeastRankItemUI {
  override $varName = 'GuildFeastRankItem';

  constructor() {
    super();
    leadToCard(this.head, () => this.place?.playerId ?? 0);
  }

  private get place() {
    return this.dataSource as CmdRankInfoVO | undefined;
  }

  /** `index` is the position in the list, counted from 0. */
  update(index: number) {
    if (!this.place) return;
    const { playerName, playerScore, playerPersonality, vipLevel, playerId } = this.place;
    showRank(this.imgRank, this.lbRank, index + 1, { guildMedals: true });
    this.head.setData(playerPersonality);
    this.head.setVip(vipLevel, playerId);
    this.lbName.text = playerName;
    this.lbScore.text = `得票：${longToNumber(playerScore)}`;
  }
}
