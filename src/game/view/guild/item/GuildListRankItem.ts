/** List entry with a guild and its rank on the leaderboard. */
import { GuildListRankItemUI } from '../../../../gen/ui/ui/guild/item/GuildListRankItemUI';
import { opens } from '../../../../mg/view/common/opens';
import type { GuildListItemShowVO } from '../../../../model/guild/GuildListItemShowVO';
import { showRank } from '../../common/showRank';
import { showGuild } from './showGuild';

/**
 * Fills a row with a guild and its rank, and opens the guild's details on a tap. setData stores
 * the guild that the tap needs, and has to run before it.
 */
export class GuildListRankItem extends GuildListRankItemUI {
  override $varName = 'GuildListRankItem';
  private guild!: GuildListItemShowVO;

  constructor() {
    super();
    // The arguments are wrapped in a function because the guild isn't set yet when the constructor
    // runs.
    opens(this, 'GuildDetailedInfoDialog', () => [this.guild.getID(), this.guild.getPower()]);
  }

  setData(guild: GuildListItemShowVO) {
    this.guild = guild;
    showRank(this.imgRank, this.lbRank, guild.rank, { disc: true });
    showGuild(this, guild);
  }
}
