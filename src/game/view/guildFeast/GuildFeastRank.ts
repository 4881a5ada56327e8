/** Dialog with the leaderboard of members who want to host the guild feast, by their votes. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdGuildFeastRankRspMsg } from '../../../gen/proto/guildFeast_pb';
import { GuildFeastRankUI } from '../../../gen/ui/ui/guildFeast/GuildFeastRankUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildFeastRankItem } from './item/GuildFeastRankItem';
import { leadToManor } from './seeManor';

/**
 * Requests the leaderboard on opening and fills the dialog when the reply comes. show() takes
 * everything from the reply itself, not from the proxy. The list's row class and render handler
 * are set before the request, so they are ready for the first rows.
 */
export class GuildFeastRank extends BaseMediator<GuildFeastRankUI> {
  static override readonly NAME = 'GuildFeastRank';
  static override readonly fnId = eFnId.guildFeast;
  override readonly layout = GuildFeastRankUI;

  override onInitUI() {
    const { listRank, btnSee } = this.view;
    leadToManor(btnSee, () => GlobalData.player.playerId);
    listRank.itemRender = GuildFeastRankItem;
    // Gives the row its data before update(), which receives only the position, counted from 0.
    listRank.renderHandler = (row: GuildFeastRankItem, index: number) => {
      row.dataSource = listRank.array[index];
      row.update(index);
    };
    GuildFeastProxy.re.sendGuildFeastRank();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.GuildFeastRank]: (reply) => this.show(reply),
    [CmdCode.GuildExit]: () => this.destroy(),
  };

  private show({ myRank, rankInfos }: CmdGuildFeastRankRspMsg) {
    const { lbMyRank, lbMyScore, listRank } = this.view;
    // A reply without an own entry counts as rank 0, which the label shows as not having applied.
    // Rank 3 gives 第3名.
    const rank = myRank?.myRank ?? 0;
    lbMyRank.text = rank > 0 ? `第${rank}名` : '未报名';
    lbMyScore.text = `得票：${longToNumber(myRank?.myScore)}`;
    listRank.array = rankInfos;
    // The tip is updated on each reply, so it follows whether the newest list has rows.
    EmptyTip.checkTip(!rankInfos.length, Lang.m56, listRank);
  }
}
