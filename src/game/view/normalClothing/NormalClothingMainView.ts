/**
 * Main screen of a clothing activity (节气华裳): players do tasks to earn tokens, and buy the pieces of a suit with them.
 */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { NormalClothingMainViewUI } from '../../../gen/ui/ui/normalClothing/NormalClothingMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { NormalClothingProxy } from '../../../model/normalClothing/NormalClothingProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRankType } from '../../../runtime/net/protocol/enums';
import { openContest, openContestRewards } from '../activity/openContest';
import { countDown } from '../common/countDown';
import { NormalClothingClothItem } from './item/NormalClothingClothItem';
import { leftText } from './leftText';

/**
 * Shows one activity with its suit and pieces, and leads to its tasks, shops and leaderboard.
 * Opening chooses the activity and keeps it in `state`, draws what is already known, and only then
 * asks the server for fresh data. The replies run `refresh`, which redraws from that same object,
 * and the dialogs opened from here receive it as well. If no activity is found, `state` stays
 * null, the page is hidden and no button is bound.
 */
declare global {
  interface ScreenArgs {
    /** Id of the activity to show, or undefined for the first one. */
    NormalClothingMainView: string | undefined;
  }
}

/** Value of `right` that moves the list of the suit's pieces out of the screen while the list is closed. */
const CLOSED = -170;
const SLIDE = 200;
/** How many pieces of clothing the list scrolls when the player taps the arrow. */
const SCREENFUL = 3;

export class NormalClothingMainView extends BaseActivityMediator<NormalClothingMainViewUI> {
  static override readonly NAME = 'NormalClothingMainView';
  static override readonly fnId = eFnId.NormalClothing;
  override readonly layout = NormalClothingMainViewUI;
  override readonly opensAnew = true;

  private state: NormalClothingActivityVO | null = null;
  /**
   * Suit that is shown now, or 0 before the first one. It saves `showSuit` from drawing the same
   * character again, and tells `openSuit` whether there is a suit to open.
   */
  private suitRefId = 0;
  /** True while the list of the suit's pieces is open beside the character. */
  private isOpen = false;

  override getActivityType() {
    return CmdEnumActivityType.normalClothing;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override onInitUI() {
    const { re } = NormalClothingProxy;
    const activityId = this.getArgs<'NormalClothingMainView'>();
    // An id that matches no activity ends like having none open: the page is hidden and a tip
    // appears.
    this.state = activityId ? re.getActivityVO(activityId) : re.findFirstOpenActivity();
    const { view, state } = this;
    view.boxPage.visible = !!state;
    if (!state) {
      UIHelper.showTips(Lang.p510);
      return;
    }
    view.viewRes.dataSource = eItem.NORMAL_CLOTHING_COIN;
    this.bindButtons(state);
    // A function, so the end time is read from the activity's current info. Without info it is 0,
    // which counts as over.
    const end = () => state.info?.endTime ?? 0;
    countDown(view.lbTime, end, Lang.p510, (left) => Lang.y173 + leftText(left));
    this.setTitle(state.info?.activityName ?? '');
    if (state.bg) this.setBg(PathUtil.getBgJpg(state.bg));
    view.lbDesc.text = state.configRefDesc1;
    view.lbUseTip.text = state.configRefDesc2;
    view.imgTitle.skin = PathUtil.getNormalClothingImg(state.imgTitle);
    view.imgSuitName.skin = PathUtil.getNormalClothingImg(state.imgSuitName);
    // Draws from the data at hand, so the screen isn't empty while the request below is under way.
    // The list of pieces stays closed for now, and the reply may open it.
    this.refresh();
    this.attachBadges(state.activityId);
    void re.requestNormalClothingInfo(state.activityId);
  }

  override onClose() {
    super.onClose();
    // Stops a slide that is still running, so it doesn't go on moving the box of a closed screen.
    Tween.clearAll(this.view.boxBeside);
  }

  /**
   * Ties each button to the badge path of this activity. The paths are built from its id, so this
   * can't happen before the activity is chosen.
   */
  private attachBadges(activityId: string) {
    const { btnTask, imgUse, btnGift, btnShop, btnRankReward } = this.view;
    const paths: [Node, string][] = [
      [btnTask, NormalClothingActivityVO.getTaskRpPath(activityId)],
      [imgUse, NormalClothingActivityVO.getUseRpPath(activityId)],
      [btnGift, NormalClothingActivityVO.getGiftRpPath(activityId)],
      [btnShop, NormalClothingActivityVO.getLoginWatchExchangeRpPath(activityId)],
      [btnRankReward, NormalClothingActivityVO.getRankRewardRpPath(activityId)],
    ];
    for (const [node, path] of paths) RPMgr.setNode(node, path);
  }

  protected override readonly reactions: Reactions = {
    // Fresh info may slide the list of pieces open, whereas an exchange passes false and leaves
    // the list as the player has set it.
    [CmdCode.NormalClothingInfo]: () => {
      if (this.state) this.refresh(true);
    },
    [CmdCode.NormalClothingExchange]: () => {
      if (this.state) this.refresh(false);
    },
  };

  // ---- suit and its pieces

  private refresh(opens = false) {
    const { view, state } = this;
    if (!state) return;
    this.showSuit(state.suitRefId);
    // The offer of the suit as a whole. Some activities have none, and then the box with its price
    // and button is hidden.
    const suit = state.shopExchangeMainExchangeVO;
    view.boxExchange.visible = !!suit;
    if (suit) {
      view.imgCost.skin = suit.cost.getItemIcon();
      view.lbCost.text = String(suit.cost.count);
      // Blocks the button as well as graying it once the suit is sold out. `exchange` checks this
      // again by itself.
      view.btnExchange.disabled = view.btnExchange.gray = suit.sellout;
      view.imgDone.visible = suit.sellout;
    }
    this.showPieces(state);
    // Must come after `showPieces`, which decides whether the box is visible. The list opens by
    // itself only if there are pieces and no offer of the whole suit. The check of `isOpen` is
    // needed because `toggleBeside` would close a list that is already open.
    if (opens && !suit && view.boxBeside.visible && !this.isOpen) this.toggleBeside();
  }

  /** Shows a character who wears the activity's suit. Does nothing if this suit is already shown. */
  private showSuit(suitRefId: number) {
    if (suitRefId === this.suitRefId) return;
    // Remembered before the lookup, so a suit that isn't in the tables isn't looked up at each
    // refresh.
    this.suitRefId = suitRefId;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    if (!suit) return;
    const { view } = this;
    view.viewStar.setStar(suit.star);
    this.setFemaleBg(suit.clothingRefIds, view.getChildIndex(view.boxPage));
    DressHelper.putModelWithSuit(view.boxCharacter, suitRefId);
  }

  /**
   * Shows the pieces of the suit. The first piece that the player doesn't own is always unlocked, whatever the data
   * tables say.
   */
  private showPieces(state: NormalClothingActivityVO) {
    const { boxBeside, listCloth } = this.view;
    const pieces = state.shopExchangeMainRefs;
    // If the first two of four pieces are owned, the third becomes buyable, and the fourth keeps
    // the flag it had. If the player owns them all, nothing is changed. The flag must be set
    // before the list is filled below, so that the items show it.
    const next = pieces.find(({ hasBuy }) => !hasBuy);
    if (next) next.canBuy = true;
    boxBeside.visible = pieces.length > 0;
    GameUtil.setList(listCloth, pieces, NormalClothingClothItem);
  }

  private toggleBeside() {
    const { boxBeside, lbBeside } = this.view;
    // Flipped first, because the label and the target of the slide both follow the new value. When
    // a closed list is opened, `right` goes from -170 to 0.
    this.isOpen = !this.isOpen;
    lbBeside.text = this.isOpen ? Lang.zz44 : Lang.zz43;
    // Ends the previous slide, so two quick taps don't leave two tweens pulling the box in
    // opposite directions.
    Tween.clearAll(boxBeside);
    Tween.to(boxBeside, { right: this.isOpen ? 0 : CLOSED }, SLIDE);
  }

  // ---- taps

  private bindButtons(state: NormalClothingActivityVO) {
    const { view } = this;
    const on = (node: Node, tapped: (event: PointerEvent) => void) => node.on(NodeEvent.Tap, this, tapped);
    // Checks the time at each tap and not when the button is bound, since the activity can end
    // while the screen is open. The shop, the tasks and the leaderboard are bound without this
    // check, so they still open afterwards.
    const whileOn = (act: (event: PointerEvent) => void) => (event: PointerEvent) =>
      state.inActivityTime() ? act(event) : UIHelper.showTips(Lang.p510);
    on(view.btnTips, () => UIHelper.showSysDescView(eSysType.null, state.systemDesc));
    on(view.btnShop, (event) => this.openShop(event));
    on(view.btnTask, (event) => this.open('NormalClothingTaskDialog', event));
    on(
      view.btnGift,
      whileOn((event) => this.open('NormalClothingGiftDialog', event)),
    );
    on(
      view.imgUse,
      whileOn((event) => this.open('NormalClothingUseDialog', event)),
    );
    on(view.btnRank, (event) => this.openRank(event));
    on(view.btnRankReward, (event) => this.openRankReward(event));
    on(view.btnExchange, (event) => this.exchange(event));
    for (const node of [view.boxCharacter, view.boxClothName]) on(node, (event) => this.openSuit(event));
    // Scrolls on by three pieces, but not beyond the length of the list: in a list of 9, index 4
    // leads to 7, and index 7 leads to 9 instead of 10.
    on(view.imgMore, () =>
      view.listCloth.tweenTo(Math.min(view.listCloth.startIndex + SCREENFUL, view.listCloth.length)),
    );
    on(view.imgBeside, () => this.toggleBeside());
    // Hides both buttons if the activity has no leaderboard.
    const hasRank = state.kfRefId > 0 || state.rankRefList.length > 0;
    view.btnRank.visible = view.btnRankReward.visible = hasRank;
  }

  /**
   * The type allows just five dialogs, so a misspelled name doesn't compile. Each of them gets the
   * activity as its argument and opens from the tapped node.
   */
  private open(screen: `NormalClothing${'Shop' | 'Task' | 'Gift' | 'Use' | 'Rank'}Dialog`, { target }: PointerEvent) {
    if (!this.state) return;
    ViewMgr.it.pushFrom(target, screen, this.state);
  }

  private openShop(event: PointerEvent) {
    this.open('NormalClothingShopDialog', event);
    // Opening the shop counts as having seen its news. The flag must be cleared before the event,
    // or those who recompute the badge would still read the old value.
    if (this.state) this.state.loginWatchExchangeRp = false;
    EventCenter.eventAll(NotifyName.RP_NORMAL_CLOTHING);
  }

  private openSuit({ target }: PointerEvent) {
    if (!this.suitRefId) return;
    // Bound before the view is opened, so the tapped node is already known when the view appears.
    BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(target));
    DressUtil.openDressSuitDetailView(this.suitRefId, NormalClothingMainView.NAME);
  }

  /**
   * Looked up at each use instead of being stored. Both callers first make sure that `kfRefId`
   * isn't 0.
   */
  private get contest() {
    return KFChallengeRankProxy.re.getDynamicActivityRank(this.state?.kfRefId ?? 0);
  }

  private openRank({ target }: PointerEvent) {
    // An activity with a `kfRefId` has its ranking in a separate contest. Otherwise the general
    // dialog shows the activity's own ranking, with its end time.
    if (this.state?.kfRefId) return void openContest(this.contest);
    ViewMgr.it.pushFrom(target, 'RankActivityDialog', [
      CmdRankType.normalClothingActivity,
      this.state?.info?.endTime ?? 0,
    ]);
  }

  private openRankReward(event: PointerEvent) {
    // Must choose by the same condition as `openRank`, so that the rewards belong to the
    // leaderboard that the other button shows.
    if (this.state?.kfRefId) openContestRewards(this.contest);
    else this.open('NormalClothingRankDialog', event);
  }

  private exchange(event: PointerEvent) {
    const suit = this.state?.shopExchangeMainExchangeVO;
    if (!suit) return;
    // Comes before the check of the cost, so a player who already has the suit isn't told that
    // tokens are missing.
    if (suit.sellout) return UIHelper.showTips(Lang.p341);
    // The helper tells the player about a shortage itself, so nothing more is shown here.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(suit.ref.cost, event)) return;
    // Not awaited: the reaction to `NormalClothingExchange` redraws the suit and its pieces when
    // the reply arrives.
    void NormalClothingProxy.re.requestNormalClothingExchange(suit.activityId, suit.ref.refId);
  }
}
