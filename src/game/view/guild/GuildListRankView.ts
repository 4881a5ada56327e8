/** Screen with the leaderboard of all guilds. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildListRankViewUI } from '../../../gen/ui/ui/guild/GuildListRankViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildListVO } from '../../../model/guild/GuildListVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildListRankItem } from './item/GuildListRankItem';

/**
 * Requests the guild list on opening and draws it as ranking rows once the reply arrives. The
 * reply is copied from `GuildProxy` into the screen's own `GuildListVO`, and `show` takes the
 * first `pageSize` guilds from it. Reaching the end of the list enlarges the page and draws again
 * without another request.
 */
const FIRST_PAGE = 10;

export class GuildListRankView extends BaseMediator<GuildListRankViewUI> {
  static override readonly NAME = 'GuildListRankView';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildListRankViewUI;

  private readonly guilds = new GuildListVO();
  private pageSize = FIRST_PAGE;

  override onInitUI() {
    this.view.listGuild.on(NodeEvent.ReachEnd, this, this.showMore);
    GuildProxy.re.sendGuildInfoListReqMsg();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.GuildInfoList]: () => {
      // Fills `guilds` before `show` reads it.
      this.guilds.setData(GuildProxy.re.guildListInfoData);
      this.show();
    },
  };

  override onClose() {
    this.guilds.clear();
  }

  private showMore() {
    // Stops once the page is larger than the list. With 15 guilds the size grows from 10 to 20 and
    // stays there.
    if (this.pageSize > this.guilds.getListLength()) return;
    this.pageSize *= 2;
    this.show();
  }

  private show() {
    // Asks for the rows from the start up to the current size, so the longer page replaces the
    // shorter one.
    GameUtil.setList(this.view.listGuild, this.guilds.getGuildListInfoOfPage(this.pageSize), GuildListRankItem);
  }
}
