/** Leaderboard of manors by prosperity (繁荣度), which furniture increases. The player can visit the manors from here. */
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { hearChoices } from '../../../../core/util/listBinding';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { ManorRankViewUI } from '../../../../gen/ui/ui/manor/ManorRankViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { RankProxy } from '../../../../model/rank/RankProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../../runtime/net/protocol/enums';
import { PlayerShowScript } from '../../common/script/PlayerShowScript';
import { placeText } from '../../common/showRank';
import { ManorNewRankItem } from './item/ManorNewRankItem';

declare global {
  interface ScreenArgs {
    /** Id of the player whose entry is selected when the leaderboard opens. */
    ManorRankView: number | null | undefined;
  }
}

/**
 * Value of `openViewMark` while this screen is open. It stays set when the screen closes for a
 * visit.
 */
const OPEN = 2;
const BOARD = CmdRankType.homeProsperity;

export class ManorRankView extends BaseMediator<ManorRankViewUI> {
  static override readonly NAME = 'ManorRankView';
  static override readonly fnId = eFnId.manor;
  override readonly layout = ManorRankViewUI;

  /**
   * Index into `ranks`, starting at the first entry. It is kept when a new reply replaces the
   * entries.
   */
  private _selectIndex = 0;
  /** True if the screen closes because the player visits a manor. The screen opens again after the visit. */
  private _isClick = false;
  /**
   * Entries in the order shown. Empty until the first reply arrives.
   */
  private ranks: readonly CommonRankVO[] = [];

  override onInitUI() {
    const { resPlank, listRank, btnVisit } = this.view;
    ManorProxy.re.openViewMark = OPEN;
    resPlank.dataSource = eItem.DIAMONDS;
    listRank.itemRender = ManorNewRankItem;
    // Cells take their entry from `ranks` by index, not from the list's own array, so `ranks` must
    // be updated before the list is. `visit` is set on each rendering, so that a cell used for
    // another row visits the right player.
    listRank.renderHandler = (cell: ManorNewRankItem, index: number) => {
      cell.setData(this.ranks[index]);
      cell.setSkin(index === this._selectIndex);
      cell.visit = () => this.visit(this.ranks[index]);
    };
    hearChoices(listRank, (index) => this.select(index));
    btnVisit.on(NodeEvent.Tap, this, () => this.visit(this.selected));
    // There are no entries yet, so this hides the head and the visit button until the reply
    // arrives.
    this.showSelected();
    void RankProxy.re.send2203(BOARD);
  }

  override onClose() {
    if (!this._isClick) ManorProxy.re.openViewMark = 0;
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    // The same command carries replies for other leaderboards, which are ignored here.
    [CmdCode.RankInfo]: (board) => board === BOARD && this.showRanks(),
  };

  private showRanks() {
    const { listRank, imgTip, labRank, labPlayerNum, labPlayerName } = this.view;
    const wanted = this.getArgs<'ManorRankView'>();
    const own = RankProxy.re.myRankVO(BOARD);
    this.ranks = RankProxy.re.getRanks(BOARD) ?? [];
    // Gives -1 if no player was asked for or they aren't on the leaderboard, and then the
    // selection stays as it is. If a player is listed twice, the later entry is taken.
    const place = wanted ? this.ranks.findLastIndex((rank) => rank.getPlayerId() === wanted) : -1;
    if (place >= 0) this._selectIndex = place;
    imgTip.visible = !this.ranks.length;
    listRank.array = [...this.ranks];
    listRank.scrollTo(this._selectIndex);
    // The player may have no entry of their own. Their score is then shown as 0.
    labRank.text = placeText(own?.getRank());
    labPlayerNum.text = MathUtil.brief(own?.myScore() ?? 0);
    labPlayerName.text = GlobalData.player.nickname;
    this.showSelected();
  }

  private get selected(): CommonRankVO | undefined {
    // Undefined while the leaderboard is empty or if the index lies beyond its end, so callers
    // must check it.
    return this.ranks[this._selectIndex];
  }

  private select(index: number) {
    this._selectIndex = index;
    // Renders the rows again, so that the skin follows the new index.
    this.view.listRank.refresh();
    this.showSelected();
  }

  private showSelected() {
    const { boxHead, btnVisit, viewHead, labThisName, labThisNum, container } = this.view;
    const { selected } = this;
    boxHead.visible = btnVisit.visible = !!selected;
    // Comes before the return below, so that the script also hears when nobody is selected, as
    // player id 0.
    ViewTipsHelper.regScript(container, PlayerShowScript)?.update(selected?.getPlayerId() ?? 0);
    if (!selected) return;
    viewHead.setDataById(selected.getAvatarRefId(), selected.getAvatarFrameRefId());
    labThisName.text = selected.getNickname();
    labThisNum.text = Lang.m209 + MathUtil.brief(selected.getValue());
  }

  /** Visits the manor of a player. Asks the server first whether they have one. */
  private async visit(rank: CommonRankVO | undefined) {
    const playerId = rank?.getPlayerId();
    if (!playerId) return;
    // The player's own manor needs no question to the server and no visit. The screen just closes.
    if (playerId !== GlobalData.player.playerId) {
      const { open } = await ManorProxy.re.sendHomeVisitOther(playerId);
      // The player may have closed the screen during the wait. Without this check, the visit would
      // still start.
      if (this._isClose) return;
      if (!open) {
        UIHelper.showTips(Lang.x144);
        return;
      }
      // Must be set before `destroy`, because `onClose` reads it to decide whether to reset
      // `openViewMark`.
      this._isClick = true;
      void ManorProxy.re.visitOther(playerId);
    }
    this.destroy();
  }
}
