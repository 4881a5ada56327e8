/** A guild at its place among all. */
import { GuildListRankItemUI } from '../../../../gen/ui/ui/guild/item/GuildListRankItemUI';
import { opens } from '../../../../mg/view/common/opens';
import type { GuildListItemShowVO } from '../../../../model/guild/GuildListItemShowVO';
import { showGuild } from './showGuild';

const MEDALS = 3;

export class GuildListRankItem extends GuildListRankItemUI {
  override $varName = 'GuildListRankItem';
  private guild!: GuildListItemShowVO;

  constructor() {
    super();
    opens(this, 'GuildDetailedInfoDialog', () => [this.guild.getID(), this.guild.getPower()]);
  }

  setData(guild: GuildListItemShowVO) {
    this.guild = guild;
    const isMedal = guild.rank <= MEDALS;
    this.imgRank.skin = `ui/rank/phb_pm_0${isMedal ? guild.rank : MEDALS + 1}.png`;
    this.lbRank.text = isMedal ? '' : String(guild.rank);
    showGuild(this, guild);
  }
}
