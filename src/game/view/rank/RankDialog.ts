/**
 * Tab page with the leaderboards (排行) of the player's own server, and a picture of the selected player.
 *
 * On each leaderboard, players can greet the best player once a day for a reward.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eRankType } from '../../../core/defs/eRankType';
import { hearChoices } from '../../../core/util/listBinding';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import type { CmdGetPlayerClothingRspMsg } from '../../../gen/proto/clothing_pb';
import type { CmdOtherPlayerDescVO } from '../../../gen/proto/friend_pb';
import { RankDialogUI } from '../../../gen/ui/ui/rank/RankDialogUI';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { CommonMyRankVO } from '../../../model/common/CommonMyRankVO';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { RankProxy } from '../../../model/rank/RankProxy';
import { RankRefMgr, type RankSortRef } from '../../../model/rank/RankRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType as Board } from '../../../runtime/net/protocol/enums';
import { askForLook, ChosenPlace } from './ChosenPlace';
import { RankTab } from './item/RankTab';
import { scoreLabels } from './scoreLabels';

/**
 * Shows a row of leaderboard tabs, the ranks of the selected one and a figure of the selected
 * player. Selecting a tab stores its id and requests the data, and the reply draws the list, which
 * selects the first player and so updates the title, the greeting button and the figure. The
 * protected methods hold what a cross-server variant replaces, and the rest of the class reaches
 * the ranks through them.
 */
const DOTS = 7;

export class RankDialog extends BaseSubMediator<RankDialogUI> {
  static override readonly NAME: string = 'RankDialog';
  override readonly layout = RankDialogUI;

  /**
   * If a subclass sets this to true, RankInfo no longer redraws the list, and RemoteSystemRankInfo
   * has to do it.
   */
  protected readonly isKf: boolean = false;
  private boards: RankSortRef[] = [];
  /**
   * Id of the selected leaderboard, or 0 before the first selection.
   */
  private board = 0;
  /**
   * Leaderboard that another screen asked for when it opened this screen. It is selected only once, because the player
   * can then select others.
   */
  private asked?: number | null;
  private places!: ChosenPlace;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid202, this.view.btnWorship);
  }

  override onInitUI() {
    const { stand, btnWorship, listTab, listRank } = this.view;
    stand.dots = DOTS;
    // The label is looked up whenever a row is drawn, so it follows the selected leaderboard.
    this.places = new ChosenPlace(listRank, () => scoreLabels[this.board] ?? '', this.onChosen.bind(this));
    btnWorship.on(NodeEvent.Tap, this, this.onWorship);
    this.boards = this.findBoards();
    listTab.itemRender = RankTab;
    listTab.renderHandler = (tab: RankTab, index: number) => {
      tab.setData(this.boards[index], this.isKf);
      tab.isSelect = this.boards[index].refId === this.board;
    };
    hearChoices(listTab, (index) => this.selectBoard(this.boards[index].refId));
    listTab.array = this.boards;
  }

  /**
   * Selects the requested leaderboard if the request differs from the last one, else the current
   * one, else the first. For example, after a request for 5 the player selects 7: coming back with
   * 5 again keeps 7, but a request for 6 selects 6 if it is in the list.
   */
  override byTabChanged(asked?: number | null) {
    const isNew = asked !== this.asked;
    this.asked = asked;
    const board = isNew ? this.boards.find(({ refId }) => refId === asked)?.refId : 0;
    this.selectBoard(board || this.board || this.boards[0].refId);
    this.view.listTab.scrollTo(this.boards.findIndex(({ refId }) => refId === this.board));
  }

  private selectBoard(board: number) {
    // Must be set before the refresh, because the tabs compare their id with it to show which one
    // is selected.
    this.board = board;
    this.view.listTab.refresh();
    this.fetch(board);
  }

  // ---- methods that differ for cross-server leaderboards

  protected findBoards() {
    return RankRefMgr.it.getRnkSort(eRankType.None, Board.popularity);
  }

  protected fetch(board: number) {
    return RankProxy.re.send2203(board);
  }

  protected ranksOf(board: number) {
    return RankProxy.re.getRanks(board);
  }

  protected ownOf(board: number): CommonMyRankVO | undefined {
    return RankProxy.re.myRankVO(board);
  }

  protected canReward(board: number) {
    return RankProxy.re.getCanReward(board);
  }

  protected worship(board: number) {
    return RankProxy.re.send2204(board);
  }

  /** Notification at midnight, when all rewards can be claimed again. */
  protected get newDayCode(): string {
    return CmdCode.RankDailyRewardInfo;
  }

  // ---- notifications and selected leaderboard

  override handleNotification(notification: Notification) {
    // A hidden page ignores notifications. It requests its leaderboard again in byTabChanged.
    if (this.view?.visible) super.handleNotification(notification);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.RankInfo]: (board) => {
      // Ignores replies about other leaderboards, which timed activities request.
      if (!this.isKf && board === this.board) this.showBoard();
    },
    [CmdCode.RemoteSystemRankInfo]: () => this.showBoard(),
    [CmdCode.OtherPlayerDesc]: ([card]) => this.showOutfits(card),
    [CmdCode.GetPlayerClothing]: (reply) => this.showLook(reply),
    ...onAny([CmdCode.RankDailyReward, CmdCode.RemoteSystemRankDailyReward], () => {
      // Updates the button first, then moves on to a leaderboard whose reward is still open.
      this.showWorship();
      this.goToNextReward();
    }),
    // The code is read while the fields of this class are set up, before those of a subclass
    // exist. A subclass must therefore override it as a getter, not as a field.
    [this.newDayCode]: () => this.selectBoard(this.board),
  };

  private showBoard() {
    const { listRank, own } = this.view;
    const ranks = this.ranksOf(this.board) ?? [];
    listRank.visible = ranks.length > 0;
    EmptyTip.checkTip(!ranks.length, '榜上还空着，等您来占个座', listRank);
    const mine = this.ownOf(this.board);
    own.visible = !!mine;
    if (mine) own.setData(mine, scoreLabels[this.board] ?? '');
    // Passes 0 so that the first player is selected, even if another was selected before. This
    // calls onChosen at once, which also updates the greeting button.
    this.places.show(ranks, 0);
    listRank.scrollBar.value = 0;
  }

  private onChosen(place: CommonRankVO | undefined) {
    const { title, stand, boxWorship } = this.view;
    title.setTitle(place?.getDesignation() ?? 0, place?.getPlayerId() ?? 0);
    // The greeting is offered beside the player of rank 1, and also while the leaderboard is
    // empty.
    boxWorship.visible = !place || place.getRank() === 1;
    this.showWorship();
    // The reply comes as OtherPlayerDesc for ids above 0, and as GetPlayerClothing for the others.
    if (place) askForLook(place);
    else stand.clear();
  }

  private showOutfits(card?: CmdOtherPlayerDescVO) {
    if (card && this.places.isShownOn(card)) this.view.stand.setOutfits(card.customizeInfo, card.favoriteIndex);
  }

  private showLook({ clothingInfo }: CmdGetPlayerClothingRspMsg) {
    this.view.stand.setLook(clothingInfo?.look?.clothingRefId ?? []);
  }

  // ---- reward for greeting the best player

  private showWorship() {
    const { btnWorship, imgHint } = this.view;
    // Without an own entry there is no reward to claim, so the button is disabled.
    const canWorship = !!this.ownOf(this.board)?.dailyReward();
    btnWorship.disabled = btnWorship.gray = !canWorship;
    imgHint.visible = canWorship;
  }

  private onWorship() {
    this.worship(this.board);
  }

  private goToNextReward() {
    // Takes the first leaderboard in tab order with an open reward, which may lie before the
    // current one. If none is left, the selection stays.
    const index = this.boards.findIndex(({ refId }) => this.canReward(refId));
    if (index < 0) return;
    this.selectBoard(this.boards[index].refId);
    this.view.listTab.scrollTo(index);
  }
}
