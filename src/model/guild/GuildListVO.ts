/** List of all guilds, the one with the highest level first. */
import { Lang } from '../../core/text/Lang';
import type { CmdGuildInfoListRspMsg } from '../../gen/proto/guild_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { GuildConst } from './GuildConst';
import { GuildListItemShowVO } from './GuildListItemShowVO';
import { GuildProxy } from './GuildProxy';

/**
 * A negative result puts `a` first, and each later criterion counts only if the earlier ones give
 * 0. With level 5 on both sides and experience 300 against 200, the result is 0, then 200 - 300 =
 * -100, so `a` leads. The lower id decides the remaining ties, which keeps the order stable
 * between loads.
 */
const byRank = (a: GuildListItemShowVO, b: GuildListItemShowVO) =>
  b.getLevel() - a.getLevel() || b.getGuildMoney() - a.getGuildMoney() || a.getID() - b.getID();

export class GuildListVO {
  private rows: GuildListItemShowVO[] = [];

  setData(list: CmdGuildInfoListRspMsg | undefined) {
    // A missing list gives no rows. `map` creates a new array, so sorting it below doesn't reorder
    // the server's message.
    const rows = (list?.guildInfos ?? []).map((info) => {
      const row = new GuildListItemShowVO(info);
      row.applyState = list?.appliedGuildIds.includes(info.guildId) ? 1 : 0;
      return row;
    });
    this.rows = rows.sort(byRank);
  }

  getListLength() {
    return this.rows.length;
  }

  getGuildListInfoOfPage(count: number) {
    return this.getNotNeedCheckGuildListInfo(false, count);
  }

  /**
   * Returns the first `count` guilds of the list. If `isFiltered` is true, leaves out guilds that check applications,
   * except those to which the player can't apply at the moment.
   */
  getNotNeedCheckGuildListInfo(isFiltered: boolean, count: number) {
    const isWanted = (row: GuildListItemShowVO) => row.isNotNeedCheck() || row.isApplyGuildCD() || !row.isCanApply();
    const rows = isFiltered ? this.rows.filter(isWanted) : this.rows;
    // Ranks are written into the shared rows before the cut. If the filter keeps the first and
    // third guild, they get ranks 1 and 2, until an unfiltered call numbers them 1 and 3 again.
    for (const [index, row] of rows.entries()) row.rank = index + 1;
    return rows.slice(0, count);
  }

  searchGuild(key: string) {
    return GuildProxy.re.sendGuildInfoListReqMsg(key);
  }

  createGuild() {
    ViewMgr.it.pushByName('GuildCreateDialog');
  }

  randomJoinGuild() {
    if (!this.checkIsHaveCanApplyGuild()) return;
    UIHelper.showConfirmView(GuildConst.GUILD_RANDOM_JOIN_TIP, () => {
      GuildProxy.re.sendGuildApplyReqMsg();
    });
  }

  checkIsHaveCanApplyGuild() {
    // An empty list also counts as none, and shows the tip.
    const isAny = this.rows.some((row) => !row.isApplyGuildCD());
    if (!isAny) UIHelper.showTips(Lang.p57);
    return isAny;
  }

  clear() {
    this.rows = [];
  }
}
