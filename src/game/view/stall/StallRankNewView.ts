/**
 * Screen with the leaderboards of the players who earned the most with stalls (摆摊): on the player's own server or in
 * the cross-server market, this week or last week.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { StallRankNewViewUI } from '../../../gen/ui/ui/stall/StallRankNewViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonMyRankVO } from '../../../model/common/CommonMyRankVO';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { RankProxy } from '../../../model/rank/RankProxy';
import { KFStallMgr } from '../../../model/stall/KFStallMgr';
import { KFStallProxy } from '../../../model/stall/KFStallProxy';
import { StallProxy } from '../../../model/stall/StallProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdKfRankType, CmdRankType } from '../../../runtime/net/protocol/enums';
import { StallRankNewItem } from './item/StallRankNewItem';
import { StallRankTab } from './item/StallRankTab';
import { StallRankTab2 } from './item/StallRankTab2';

/**
 * Shows one leaderboard at a time, addressed by a market and a week that together pick an entry of
 * `boards`. Tapping a tab goes through `choose`, which stores both indexes before it sends the
 * request. Any rank reply then leads to `show`, which reads the current board from the shared
 * store and not from the reply. Showing a filled board selects its first place, and `select`
 * requests that player's details so that the figure on the stand can be dressed.
 */
declare global {
  interface ScreenArgs {
    /**
     * `index` is the market to show first (0: own server, 1: cross-server). `rankType` chooses one of its leaderboards.
     */
    StallRankNewView: { index?: number; rankType?: number } | undefined;
  }
}

/** Leaderboards of the player's own server and of the cross-server market, each for this week and last week. */
const boards: readonly (readonly number[])[] = [
  [CmdRankType.stallRank, CmdRankType.stallLastRank],
  [CmdKfRankType.kfStallRank, CmdKfRankType.kfStallLastRank],
];
/**
 * Index of the cross-server row in `boards`, and so also of its tab in `listArea`.
 */
const MARKET = 1;

export class StallRankNewView extends BaseMediator<StallRankNewViewUI> {
  static override readonly NAME = 'StallRankNewView';
  static override readonly fnId = eFnId.stall;
  override readonly layout = StallRankNewViewUI;

  /**
   * `area` picks the row of `boards` and `period` the column: 1 and 0 give the cross-server board
   * of this week.
   */
  private area = 0;
  private period = 0;
  private places: readonly CommonRankVO[] = [];
  /**
   * Index into `places`, not a player ID, so it has to be set again when another board is shown.
   */
  private selected = 0;

  private get board() {
    return boards[this.area][this.period];
  }

  override onInitUI() {
    const { listArea, listPeriod, list } = this.view;
    const { index = 0, rankType = 0 } = this.getArgs<'StallRankNewView'>() ?? {};
    this.setTitle('摊位排行');
    this.area = index;
    // `indexOf` gives -1 for a type that is not in this market's row, and `Math.max` turns that
    // into 0, this week. The type for last week gives 1.
    this.period = Math.max(0, boards[index].indexOf(rankType));
    GameUtil.setSelectableList(
      listArea,
      [Lang.c105, Lang.c106],
      StallRankTab,
      (area: number) => this.choose(area, this.period),
      (area: number) => area === this.area,
    );
    // The last function marks the active tab by reading `this.period` when it runs, which is why
    // `choose` refreshes the lists after changing the fields.
    GameUtil.setSelectableList(
      listPeriod,
      [Lang.c107, Lang.c109],
      StallRankTab2,
      (period: number) => this.choose(this.area, period),
      (period: number) => period === this.period,
    );
    hearChoices(list, (place) => this.select(place));
    this.view.boxEmpty.visible = false;
    this.choose(this.area, this.period);
  }

  /**
   * Both indexes must be set before the request, because `board` is computed from them. The old
   * rows stay on screen until a reply calls `show`.
   */
  private choose(area: number, period: number) {
    this.area = area;
    this.period = period;
    this.view.listArea.refresh();
    this.view.listPeriod.refresh();
    if (area === MARKET) void KFStallProxy.re.sendKFStallRankInfo(this.board);
    else void StallProxy.re.sendStallRankInfo(this.board);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.HourRefreshBc]: (hour) => this.beginDay(hour),
    ...onAny([CmdCode.StallRankInfo, CmdCode.KfStallRankInfo], () => this.show()),
    [CmdCode.OtherPlayerDesc]: ([card]) => {
      // Details can arrive after the player has selected someone else, so only those of the
      // selected player are used. With an empty board the optional chaining yields undefined,
      // which matches no player ID.
      if (!card || card.playerId !== this.places[this.selected]?.getPlayerId()) return;
      this.view.stand.setLook(FriendProxy.re.findFavoriteLook(card.customizeInfo, card.favoriteIndex));
    },
  };

  /** Loads the leaderboard again at midnight. On Mondays, this week's leaderboard becomes last week's. */
  private beginDay(hour: number) {
    if (!hour) this.choose(this.area, this.period);
  }

  private show() {
    const { list, stand, boxEmpty, own } = this.view;
    const isMarket = this.area === MARKET;
    // A board without stored data counts as empty, which hides the list and the stand and shows
    // `boxEmpty`.
    this.places = KFStallMgr.it.getRank(this.board) ?? [];
    list.itemRender = StallRankNewItem;
    list.renderHandler = (cell: StallRankNewItem, index: number) => {
      cell.setData(this.places[index], isMarket);
      cell.select(index === this.selected);
    };
    list.array = [...this.places];
    list.scrollTo(0);
    boxEmpty.visible = !this.places.length;
    stand.visible = list.visible = this.places.length > 0;
    own.setData(RankProxy.re.myRankVO(this.board) ?? new CommonMyRankVO(), isMarket);
    // Selecting the first place also refreshes the list, so the highlight moves there from the
    // place chosen on an earlier board.
    if (this.places.length) this.select(0);
  }

  /**
   * The index is stored before the refresh because the cells compare themselves with `selected`
   * while they are drawn. The stand changes later, when the reply with the player's details
   * arrives.
   */
  private select(index: number) {
    this.selected = index;
    this.view.list.refresh();
    const place = this.places[index];
    if (place) FriendProxy.re.sendOtherPlayerDesc(place.getPlayerId(), place.getServerId());
  }
}
