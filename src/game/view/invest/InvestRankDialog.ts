/** Leaderboards of the guild war (商会争锋): guilds and players, this week and last week. */
import { Day } from '../../../core/defs/Constants';
import { EInvestRankType } from '../../../core/defs/EInvestRankType';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { InvestRankDialogUI } from '../../../gen/ui/ui/invest/InvestRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { isMember } from '../../../model/guild/isMember';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRankMgr } from '../../../model/invest/InvestRankMgr';
import type { InvestRankVO } from '../../../model/invest/InvestRankVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestRankItem } from './item/InvestRankItem';
import { InvestRankTab } from './item/InvestRankTab';
import { InvestRankWeek } from './item/InvestRankWeek';

/**
 * Shows one of four leaderboards, picked by a tab and a week. Choosing a tab goes on to choose
 * this week, and choosing a week draws the entries already held and then requests the first page.
 * Replies are not used directly: their notifications make the dialog read the leaderboard again.
 * The sorted entries and the selected index are shared by the row handler, the paging and the
 * display of the leading player, so they must change together.
 */
const { InvestGuild, InvestPersonal } = EInvestRankType;
const { InvestRankInfo, InvestGuildRankInfo, InvestLastWeekRank, InvestLastWeekGuildRank } = CmdCode;
const { InvestInfo, InvestStateBc } = CmdCode;

const tabs = [{ type: InvestGuild }, { type: InvestPersonal }];
/** Names of this week's and last week's leaderboard. */
const weekNames: Partial<Record<EInvestRankType, readonly string[]>> = {
  [InvestGuild]: [Lang.c108, Lang.c110],
  [InvestPersonal]: [Lang.c107, Lang.c109],
};
/** Offset in `EInvestRankType` from this week's leaderboards to last week's. */
const LAST = 2;
const PAGE = 20;
const WEEK_GAP = 98;

/**
 * Does nothing for an entry without player information.
 */
function openCard({ rankInfo }: InvestRankVO) {
  const player = rankInfo?.playerInfo;
  if (player) FriendUtil.showPlayerDetail(player.playerId, player.serverId);
}

export class InvestRankDialog extends BaseMediator<InvestRankDialogUI> {
  static override readonly NAME = 'InvestRankDialog';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestRankDialogUI;

  private type = InvestPersonal;
  /**
   * 0 for this week and 1 for last week. The number is also used to calculate the leaderboard type
   * and the dates.
   */
  private week = 0;
  private readonly weeks = [new InvestRankWeek(), new InvestRankWeek()];
  private places: InvestRankVO[] = [];
  private selected = 0;

  override onInitUI() {
    const { listTab, list, boxWeek } = this.view;
    for (const [index, button] of this.weeks.entries()) {
      boxWeek.addChild(button).pos(0, index * WEEK_GAP);
      button.on(NodeEvent.Tap, this, () => this.chooseWeek(index));
    }
    listTab.itemRender = InvestRankTab;
    listTab.renderHandler = (tab: InvestRankTab, index: number) => {
      tab.setData(tabs[index]);
      tab.isSelect = tabs[index].type === this.type;
    };
    hearChoices(listTab, (index) => this.chooseTab(tabs[index].type));
    listTab.array = [...tabs];
    list.itemRender = InvestRankItem;
    list.renderHandler = (row: InvestRankItem, index: number) => {
      row.setData(this.places[index]);
      row.select(index === this.selected);
      // Only players have a card to open. The null matters, because a list reuses its rows and one
      // could keep the callback from the other tab.
      row.callBack = this.type === InvestPersonal ? openCard : null;
    };
    hearChoices(list, (index) => this.select(index));
    // The next page follows from the number of entries: 40 entries lead to page 3. With 45 it is
    // page 3 again, as that page is not full yet.
    list.on(NodeEvent.ReachEnd, this, () => this.load(Math.floor(this.places.length / PAGE) + 1));
    this.chooseTab(isMember() ? InvestGuild : InvestPersonal);
  }

  // ---- choosing a leaderboard

  private get kind(): EInvestRankType {
    // This week gives the type itself and last week a value two higher, so the enum must keep that
    // distance for guilds and players alike.
    return this.type + LAST * this.week;
  }

  /** Opens the leaderboard of guilds or of players. Only guild members can open the one of guilds. */
  private chooseTab(type: EInvestRankType) {
    // Leaves before anything changes, so the current leaderboard stays open.
    if (type === InvestGuild && !isMember()) return UIHelper.showTips(Lang.p176);
    this.type = type;
    this.view.listTab.refresh();
    this.chooseWeek(0);
  }

  private chooseWeek(week: number) {
    this.week = week;
    // An index from another leaderboard would point to an unrelated entry.
    this.selected = 0;
    for (const [index, button] of this.weeks.entries())
      button.show(weekNames[this.type]?.[index] ?? '', index === week);
    this.showSeason();
    // Draws what is already held, so the list does not wait for the reply to the request below.
    this.show();
    this.load(1);
  }

  private load(page: number) {
    const { re } = InvestProxy;
    const isGuilds = this.type === InvestGuild;
    // Checked again here, since scrolling can request pages long after the tab was opened, and the
    // player may have left the guild.
    if (isGuilds && !isMember()) return UIHelper.showTips(Lang.p176);
    if (isGuilds) return void (this.week ? re.sendInvestLastWeekGuildRank(page) : re.sendInvestGuildRankInfo(page));
    return void (this.week ? re.sendInvestLastWeekRank(page) : re.sendInvestRankInfo(page));
  }

  private showSeason() {
    const now = TimerUtils.serverTime;
    // The millisecond taken off makes the range end on the day before day 8. For last week both
    // dates move back by seven days.
    const times = [TimerUtils.formatTimeWeekly(now, 2), TimerUtils.formatTimeWeekly(now, 8) - 1];
    const days = times.map((time) => TimerUtils.format(time - this.week * 7 * Day, 'yyyy/MM/dd'));
    this.view.lblSeason.html = `${Lang.fc01}<font color='#b23a22' size='28'>${days.join(' - ')}</font>`;
  }

  // ---- notifications and leaderboard entries

  protected override readonly reactions = onAny(
    [InvestRankInfo, InvestGuildRankInfo, InvestLastWeekRank, InvestLastWeekGuildRank, InvestInfo, InvestStateBc],
    () => {
      this.showSeason();
      this.show();
    },
  );

  private show() {
    const { list, own, boxMaster } = this.view;
    const board = InvestRankMgr.it.getRankDic(this.kind);
    const places: InvestRankVO[] = [];
    // Key 0 holds the player's own entry, which is shown apart from the list, so only keys above 0
    // become rows.
    board?.each((place, rank) => Number(rank) > 0 && places.push(place));
    this.places = places.sort((a, b) => a.rank - b.rank);
    const mine = board?.get(0);
    own.visible = !!mine;
    if (mine) own.setData(mine);
    list.array = [...this.places];
    EmptyTip.checkTip(!places.length, '榜上还空着，等您来占个座', list);
    boxMaster.visible = this.type === InvestGuild && places.length > 0;
    // Keeps the selection when more entries arrive, but within the list: index 20 becomes 14 if
    // there are 15 entries, and 0 if there are none.
    this.select(Math.min(this.selected, Math.max(0, places.length - 1)));
  }

  private select(index: number) {
    const { list, lblMaster, stand } = this.view;
    this.selected = index;
    // Redraws the rows so that the highlight follows the new index.
    list.refresh();
    // On an empty leaderboard there is no entry at the index, so the name stays blank and the
    // figure is cleared.
    const master = this.places[index]?.master;
    // Puts each character on its own line to make the text vertical. Spreading the string keeps
    // characters made of two code units whole.
    lblMaster.text = [...`${Lang.p52} ${master?.playerName ?? ''}`].join('\n');
    if (master) stand.setLook(master.clothingRefIds);
    else stand.clear();
  }
}
