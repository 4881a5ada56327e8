/** Leaderboards of the best furnished shops, one for each kind of shop. Also shows the selected player's character. */
import { eItem } from '../../../core/defs/eItem';
import { eRankType } from '../../../core/defs/eRankType';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { IndustryRankDialogUI } from '../../../gen/ui/ui/building/IndustryRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { RankProxy } from '../../../model/rank/RankProxy';
import { RankRefMgr, type RankSortRef } from '../../../model/rank/RankRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { askForLook, ChosenPlace } from '../rank/ChosenPlace';
import { RankTab } from '../rank/item/RankTab';
import { scoreLabels } from '../rank/scoreLabels';

declare global {
  interface ScreenArgs {
    /** Id of the leaderboard that opens first. */
    IndustryRankDialog: number;
  }
}

/**
 * Choosing a tab sets `board` and requests its ranks. The `RankInfo` reply fills the list, and
 * `ChosenPlace` reports the selected entry to `onChosen`, which requests that player's look. The
 * look arrives in a separate `OtherPlayerDesc` reply and dresses the character.
 */
export class IndustryRankDialog extends BaseMediator<IndustryRankDialogUI> {
  static override readonly NAME = 'IndustryRankDialog';
  override readonly layout = IndustryRankDialogUI;

  private boards: RankSortRef[] = [];
  /**
   * Id of the selected leaderboard, not its index in `boards`. It is 0 until `selectBoard` accepts
   * one.
   */
  private board = 0;
  private places!: ChosenPlace;

  override onInitUI() {
    const { listLabel, listRank, imgDesc, viewSelf, viewRes } = this.view;
    const wanted = this.getArgs<'IndustryRankDialog'>();
    this.boards = RankRefMgr.it.getRnkSort(eRankType.Industry, CmdRankType.popularity);
    this.fitItemsTopHeight = [viewRes, imgDesc];
    viewRes.dataSource = eItem.DIAMONDS;
    viewSelf.visible = false;
    imgDesc.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.rank));
    listLabel.itemRender = RankTab;
    // Reads `board` at each drawing, so a refresh of the list is enough to move the highlight.
    listLabel.renderHandler = (tab: RankTab, index: number) => {
      const row = this.boards[index];
      tab.setData(row);
      tab.isSelect = row.refId === this.board;
      // Gray tabs still react to taps: `selectBoard` answers them with a message.
      tab.gray = !isOpen(row.refId);
    };
    hearTaps(listLabel, (index) => this.selectBoard(this.boards[index].refId));
    listLabel.array = this.boards;
    // Must exist before the first request, because both reactions use it. The score label is a
    // function, since it changes with the selected board.
    this.places = new ChosenPlace(listRank, () => scoreLabels[this.board] ?? '', this.onChosen.bind(this));
    // An unknown id falls back to the first leaderboard. The choice still passes the ownership
    // check in `selectBoard`.
    const first = this.boards.find(({ refId }) => refId === wanted) ?? this.boards[0];
    if (first) this.selectBoard(first.refId);
  }

  /** Shows the leaderboard for one kind of shop, or a message if the player doesn't own such a shop. */
  private selectBoard(board: number) {
    // Tapping the selected tab again sends no second request.
    if (board === this.board) return;
    if (!isOpen(board)) return UIHelper.showTips(Lang.m27);
    // Has to be set before the next two lines: the tabs compare themselves with it, and so does
    // the reaction to the reply.
    this.board = board;
    this.view.listLabel.refresh();
    RankProxy.re.send2203(board);
  }

  protected override readonly reactions: Reactions = {
    // Drops late replies. If the player taps board 5 and then board 6, the reply for 5 no longer
    // matches and can't overwrite the list.
    [CmdCode.RankInfo]: (board) => board === this.board && this.showBoard(),
    [CmdCode.OtherPlayerDesc]: ([card]) => {
      // The player may have selected someone else since the request, so the outfit is applied only
      // if the card still fits the entry shown.
      if (card && this.places.isShownOn(card)) this.view.stand.setOutfits(card.customizeInfo, card.favoriteIndex);
    },
  };

  private showBoard() {
    const { viewSelf, boxRankDesc } = this.view;
    const own = RankProxy.re.myRankVO(this.board);
    // A board without data counts as empty, which brings up `boxRankDesc`.
    const ranks = RankProxy.re.getRanks(this.board) ?? [];
    boxRankDesc.visible = !ranks.length;
    viewSelf.visible = !!own;
    if (own) viewSelf.setData(own, scoreLabels[this.board] ?? '');
    this.places.show(ranks, 0);
  }

  /**
   * Gets undefined when there is no entry to select. Then the title is set to zeros and the
   * character is cleared, so that nothing remains from the previous board.
   */
  private onChosen(place: CommonRankVO | undefined) {
    this.view.title.setTitle(place?.getDesignation() ?? 0, place?.getPlayerId() ?? 0);
    if (place) askForLook(place);
    else this.view.stand.clear();
  }
}

/**
 * Goes from the board to its shop and then to the player's data. A board without a shop, a shop
 * without data and a shop at level 0 all count as not open; level 1 is enough.
 */
function isOpen(board: number) {
  const shop = BuildingRefMgr.it.getRefByRankType(board);
  return !!shop && (BuildingProxy.re.getIndustryInfoVO(shop.refId)?.level ?? 0) > 0;
}
