/** Main screen of the observatory (观星), an activity where players collect stars to win the pieces of a suit. */
import { Second } from '../../../core/defs/Constants';
import { EObservatoryShopType } from '../../../core/defs/EObservatoryShopType';
import { ERankActivityType } from '../../../core/defs/ERankActivityType';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Button, type Image, type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { RPMgr } from '../../../framework/RPMgr';
import { ObservatoryMainUI } from '../../../gen/ui/ui/observatory/ObservatoryMainUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import type { ObservatoryVO } from '../../../model/observatory/ObservatoryVO';
import type { ObservatoryConfigRef } from '../../../model/observatory/observatoryTables';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { EasyPassItem } from './item/EasyPassItem';
import { ObservatoryBadge, observatoryPath } from './RPObservatoryCtrl';

/**
 * Joins the pages of the activity with a track of rewards for collected stars. `onInitUI` finds
 * the activity first, because the state and configuration are looked up through its id, then
 * builds the track once and fills it through `draw`. Later messages refill what exists:
 * everything, only the track, or only the feasts. Scrolling works apart from this and sets the
 * arrows at once, but their badges after a delay. A timer keeps the remaining time current until
 * the activity closes.
 */
declare global {
  interface ScreenArgs {
    /** Id of the observatory's activity. */
    ObservatoryMain: string;
  }
}

/** Distance between two rewards along the progress bar, and space above the last reward, in layout pixels. */
const [STEP, ABOVE] = [94, 50];
/**
 * Offset from the upper left corner of an `EasyPassItem` to the progress bar. Free rewards are left of the bar, and
 * paid ones right.
 */
const [FREE, PAID] = [
  [105, 58],
  [-5, 58],
] as const;
/** The progress bar is full when the player has this many stars more than the last reward needs. */
const BEYOND = 100;
/**
 * The progress bar fills from the bottom. When the screen opens, this many layout pixels above the filled part are
 * visible.
 */
const IN_VIEW = 300;
/** When the player scrolls, the badges on the arrows `imgUp` and `imgDown` are updated after this many milliseconds. */
const LOOK_AFTER = 500;

/**
 * Screens that `openPage` opens with the id of the activity as their argument.
 */
type Page = 'ObservatoryWelfare' | 'ObservatoryBuilding' | 'AstrologyMain' | 'ObservatorySeek' | 'ObservatoryGift';

export class ObservatoryMain extends BaseActivityMediator<ObservatoryMainUI> {
  static override readonly NAME = 'ObservatoryMain';
  override readonly layout = ObservatoryMainUI;
  protected override _atlasNames = ['res/atlas/ui/observatory.atlas'];
  override readonly opensAnew = true;

  /**
   * Set at the start of `onInitUI`. `getActivityId`, `state` and `config` all depend on it.
   */
  private activity: DynamicActivityVO | null = null;
  /**
   * Item id of this activity's stars, used to count what the player owns and to pick out the item
   * messages that matter.
   */
  private starId = 0;
  /**
   * True while a call of `lookBeyond` is waiting on the timer, so that continuous scrolling
   * doesn't plan a second one.
   */
  private isLooking = false;

  override getActivityType() {
    return CmdEnumActivityType.observatory;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  private get state(): ObservatoryVO | undefined {
    return ObservatoryProxy.re.getObservatoryVO(this.getActivityId());
  }

  private get config(): ObservatoryConfigRef | null | undefined {
    return this.state?.refMgr.getConfigRef();
  }

  override onInitUI() {
    this.activity = DynamicActivityProxy.re.getActivityVOById(this.getArgs<'ObservatoryMain'>() ?? '');
    // `config` is read only after `activity` is set, because the getter finds the configuration
    // through the activity's id.
    const { activity, view, config } = this;
    view.boxPage.visible = !!activity && !!config;
    if (!activity || !config) return;
    // Marks this observatory as the open one for users of the proxy, until `onClose` clears it. It
    // isn't set when the page stays hidden.
    ObservatoryProxy.re.curActivityId = activity.activityId;
    this.setTitle(activity.activityName);
    this.dress(config);
    const day = (time: number) => TimerUtils.format(time, 'MM.dd hh:mm');
    view.lbDate.text = `${Lang.p44}: ${day(activity.startTime)}-${day(activity.endTime)}`;
    this.starId = config.itemRefId;
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.viewStar.dataSource = this.starId;
    view.imgStar.skin = PathUtil.getItem(this.starId);
    // An activity with `feedback` set has neither the ranking nor feasts on this screen.
    view.btnRank.visible = view.btnBuilding.visible = !config.feedback;
    DressHelper.putModelWithSuit(view.boxModel, config.suitRefId, null, true);
    // The track has to exist before `draw`, which hands each reward its data, and before
    // `showLevel`, which reads the track's height.
    this.buildTrack();
    this.bindButtons();
    this.draw();
    timer.loop(Second, this, this.showTime);
    this.showTime();
    this.bindBadges();
    // Waits for three frames after the track has got its height, because the scrolling depends on
    // that height and on the range of the scroll bar.
    timer.frameOnce(3, this, this.showLevel);
  }

  override onClose() {
    ObservatoryProxy.re.curActivityId = undefined;
  }

  /**
   * Runs once for each opening, as the look depends only on the configuration and not on the
   * player's progress.
   */
  private dress({ type, title }: ObservatoryConfigRef) {
    const { view } = this;
    const themed: Image[] = [
      view.imgBg,
      view.imgRing,
      view.imgTitle,
      view.btnSeek,
      view.imgColumn,
      view.btnGift,
      view.imgTime,
      view.btnWelfare,
      view.btnRank,
      view.btnBuilding,
      view.btnAstrology,
      view.imgTip,
      view.imgProgress,
    ];
    for (const image of themed) ObservatoryUtils.setViewSkin(type, image);
    ObservatoryUtils.setLabelColor1(type, view.lbWelfare);
    ObservatoryUtils.setLabelColor2(type, view.lbRank);
    ObservatoryUtils.setLabelColor2(type, view.lbBuilding);
    ObservatoryUtils.setLabelColor3(type, view.lbAstrology);
    ObservatoryUtils.setLabelColor4(type, view.lbTime);
    ObservatoryUtils.setLabelColor5(type, view.lbGift);
    ObservatoryUtils.setLabelColor13(type, view.btnPreview);
    view.lbWelfare.text = StringUtil.format(Lang.m115, title);
  }

  private bindButtons() {
    const { view } = this;
    // These buttons differ only in the screen they open, so one handler serves them all. The
    // ranking, the purchase and the preview need steps of their own and are bound separately.
    const pages: readonly (readonly [Button, Page | 'ObservatoryShop'])[] = [
      [view.btnWelfare, 'ObservatoryWelfare'],
      [view.btnBuilding, 'ObservatoryBuilding'],
      [view.btnAstrology, 'AstrologyMain'],
      [view.btnSeek, 'ObservatorySeek'],
      [view.btnGift, 'ObservatoryGift'],
      [view.btnMore, 'ObservatoryShop'],
    ];
    for (const [button, page] of pages)
      button.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openPage(page, event));
    view.btnRank.on(NodeEvent.Tap, this, this.openRank);
    view.btnBuy.on(NodeEvent.Tap, this, this.buyTrack);
    view.btnPreview.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(target));
      DressUtil.openDressSuitDetailView(this.config?.suitRefId ?? 0, ObservatoryMain.NAME);
    });
    view.panel.vScrollBar.changeHandler = () => this.scrolled();
  }

  private bindBadges() {
    const { view, state } = this;
    if (!state) return;
    const high = { right: 0, top: 30 };
    // Each button is tied to a child of this observatory's badge path. Entries without a third
    // value use the default position.
    const entries: readonly (readonly [Node, string, object?])[] = [
      [view.btnWelfare, ObservatoryBadge.Welfare, high],
      [view.btnRank, ObservatoryBadge.Rank, high],
      [view.btnBuilding, ObservatoryBadge.Building, high],
      [view.btnAstrology, ObservatoryBadge.Astrology],
      [view.btnSeek, ObservatoryBadge.Seek, { right: 60, top: 60 }],
    ];
    for (const [node, child, options] of entries)
      RPMgr.setNode(node, RPPathMgr.p2(observatoryPath(state), child), null, options);
  }

  // ---- track with rewards for stars

  private get levels() {
    return this.state?.refMgr.getEasyPassRefs() ?? [];
  }

  /**
   * Picked out by class, so that other nodes in `boxTrack` aren't taken for rewards.
   */
  private get items() {
    return this.view.boxTrack.children.filter((child) => child instanceof EasyPassItem);
  }

  /** Adds the levels from top to bottom. The first level is at the bottom. */
  private buildTrack() {
    const { boxTrack, imgTrack } = this.view;
    const { levels } = this;
    this.state?.refMgr.setDialogueAndStage();
    // With 10 levels the height is 94 × 10 + 50 = 990.
    boxTrack.height = STEP * levels.length + ABOVE;
    // The index is attached before the list is reversed, so it still counts from the first level.
    // The order of adding changes, but not the position computed from the index.
    for (const [index, { level, active }] of [...levels.entries()].reverse()) {
      const item = new EasyPassItem();
      const [x, y] = active ? PAID : FREE;
      // The name ties the item to its level: `showTrack` finds the data by it, so both places must
      // build it in the same way.
      item.name = `EasyPassItem${level}`;
      // Moves the item's origin onto the progress bar, so `pos` below can use the same x for both
      // kinds. The left edge of a free reward ends up 105 pixels left of the bar's center, and
      // that of a paid one 5 pixels right of it.
      item.pivot.set(x, y);
      item.setPosProg(x, y);
      // In a track of 10 levels with a height of 990, the first is at 990 - 94 = 896 and the last
      // at 990 - 940 = 50, which is the space `ABOVE`.
      item.pos(imgTrack.x + imgTrack.width / 2, boxTrack.height - STEP * (index + 1));
      boxTrack.addChild(item);
    }
  }

  private showTrack() {
    const { view, levels, state } = this;
    // The last level sets the scale of the bar, so the levels must be in rising order of the stars
    // they need.
    const last = levels.at(-1);
    if (!state || !last) return;
    const owned = ItemUtils.getResItemNum(this.starId);
    // If the last reward needs 900 stars, the bar is full at 1,000, and 450 stars fill 45 % of the
    // track's height.
    view.imgProgress.height = (owned / (last.needExp + BEYOND)) * view.boxTrack.height;
    view.imgProgress.visible = owned > 0;
    // The items stay the same for the life of the screen. Setting their data again is what updates
    // them after a reward is claimed or the paid track is activated.
    for (const item of this.items) item.dataSource = levels.find(({ level }) => item.name === `EasyPassItem${level}`);
    view.lbActive.visible = state.easyPassActive;
    view.btnBuy.visible = !state.easyPassActive;
    const product = this.productOf(this.config?.productId);
    // While the product is unknown, the label is left as it is. `ProductInfo` runs this again
    // through `draw`.
    if (product) view.btnBuy.label = `${Lang.local_money_signal}${product.payConfig.price}${Lang.p39}`;
  }

  /** Scrolls the rewards so that the upper end of `imgProgress`, the filled part of the progress bar, is visible. */
  private showLevel() {
    const { panel, boxTrack, imgProgress } = this.view;
    // The bar grows from the bottom, so its upper end is at the track's height minus the filled
    // part. With a track of 990 and 400 filled, the end is at 590 and the panel scrolls to 290,
    // which leaves 300 pixels in view above it.
    panel.scrollTo(0, boxTrack.height - imgProgress.height - IN_VIEW);
    // Called directly, so that the arrows are also set when the position hasn't changed.
    this.scrolled();
  }

  private scrolled() {
    const { panel, imgUp, imgDown } = this.view;
    const { value, min, max } = panel.vScrollBar;
    // An arrow is shown only if there is something left to scroll to in its direction.
    imgUp.visible = value > min;
    imgDown.visible = value < max;
    if (value <= min || value >= max) panel.stop();
    // Changes during the delay need no call of their own, because `lookBeyond` reads the position
    // at the time it runs.
    if (this.isLooking) return;
    this.isLooking = true;
    timer.once(LOOK_AFTER, this, this.lookBeyond);
  }

  /** Puts badges on the arrows if there are rewards to claim above or below the visible part. */
  private lookBeyond() {
    // Cleared first, so that the next movement can plan a new check.
    this.isLooking = false;
    const { panel, imgUp, imgDown } = this.view;
    const { value } = panel.vScrollBar;
    // Relies on the badges of the items themselves, so the arrows agree with what the player sees
    // on the rewards.
    const lit = this.items.filter((item) => RPMgr.isShowByNode(item));
    // `y` is the point where the item meets the bar, not its upper edge. With the panel at 290 and
    // 600 pixels high, a lit item at 200 counts as above, one at 900 as below, and those from 290
    // to 890 as in view.
    RPMgr.setIcon(
      lit.some(({ y }) => y < value),
      imgUp,
    );
    RPMgr.setIcon(
      lit.some(({ y }) => y > value + panel.height),
      imgDown,
    );
  }

  // ---- feasts, pack and remaining time

  private draw() {
    this.showTrack();
    this.showFeasts();
    this.showGift();
  }

  private showFeasts() {
    const { view, state } = this;
    if (!state) return;
    const { re } = ObservatoryProxy;
    view.lbFeasts.text = String(re.getCurFeastVOs(state.activityId).length);
    // The call to hold a feast takes the place of the number of feasts. It needs a running
    // activity, a player who hasn't held one yet, and the proxy's consent.
    view.lbInvite.visible = state.isActivity() && !state.feastOpen && re.isCanOpenFeast(state);
    view.boxFeasts.visible = !view.lbInvite.visible;
  }

  private showGift() {
    const { view, state } = this;
    const row = state?.refMgr.getShopRefsByType(EObservatoryShopType.Gift)[0];
    view.btnGift.visible = !!row;
    if (!row) return;
    const bought = state?.getShopInfo(row.refId)?.count ?? 0;
    const product = this.productOf(row.productId);
    if (product) view.lbGift.text = `${Lang.local_money_signal}${product.payConfig.price}`;
    // Gray marks a pack that is used up, but the button still opens the dialog.
    view.btnGift.gray = bought >= row.count;
    view.lbGiftCount.text = String(Math.max(row.count - bought, 0));
  }

  private showTime() {
    const { view, activity } = this;
    if (!activity) return;
    const { endTime, closeTime } = activity;
    const now = TimerUtils.serverTime;
    // The label counts down to `endTime` first, and after that to `closeTime`. If the end is at
    // 100 and the closing at 200, then at 150 it shows the 50 that remain until the closing.
    const next = now < endTime ? endTime : closeTime;
    // The dates from `onInitUI` stay until the end. Then a text for the time before closing
    // replaces them, and after closing the label is empty.
    if (now >= endTime) view.lbDate.text = now < closeTime ? Lang.t7 : '';
    view.lbTime.text = now < next ? TimerUtils.leftTime(next - now, Lang.m1) : Lang.p181;
    // Nothing changes after the closing, so the method stops its own loop.
    if (now >= closeTime) timer.clear(this, this.showTime);
  }

  /**
   * A missing id becomes 0, and 0 means that there is no product, so the proxy isn't asked.
   */
  private productOf(productId = 0) {
    return productId > 0 ? RechargeProxy.re.getRechargeVOByProductId(productId) : null;
  }

  // ---- taps

  private openPage(page: Page | 'ObservatoryShop', { target }: PointerEvent) {
    // One check for all pages: the screen itself can stay open after the activity has ended, but
    // its pages can't be opened from here any more.
    if (!this.state?.isActivity()) return UIHelper.showTips(Lang.p510);
    ViewMgr.it.pushFrom(target, page, this.getActivityId());
  }

  private async openRank({ target }: PointerEvent) {
    // `kfRefId` decides between two kinds of ranking. Without it, the ranking of `type24` opens
    // with the data at hand; with it, fresh data is requested first.
    const rankId = this.config?.kfRefId;
    if (!rankId) {
      const contest = DyRankActivityProxy.re.getDyRankActivityVOByType(ERankActivityType.type24);
      if (!contest) return UIHelper.showTips(Lang.m117);
      ViewMgr.it.pushFrom(target, 'DyRankActivityDetailDialog', [contest]);
      return;
    }
    const contest = KFChallengeRankProxy.re.getDynamicActivityRank(rankId);
    if (!contest) return;
    BeMgr.it.bindView('KFChallengeRankDetailView', BeTransVO.create(target));
    await KFChallengeRankProxy.re.sendRankActivityInfo(contest.activityId);
    // The player may have closed this screen while the request was running. The ranking then
    // doesn't open on top of wherever they are now.
    if (!this._isClose) ViewMgr.it.pushByName('KFChallengeRankDetailView', contest);
  }

  private buyTrack() {
    if (!this.state?.isActivity()) return UIHelper.showTips(Lang.p510);
    const product = this.productOf(this.config?.productId);
    if (!product) return;
    // Only requests the order. The track changes when `ObservatoryEasyPassActiveBc` arrives.
    RechargeProxy.re.requestGetGameOrderId(product);
  }

  // ---- notifications

  override handleNotification(notification: Notification) {
    // The reactions need both the activity and its state, so notifications are ignored until
    // `onInitUI` has found them.
    if (this.activity && this.state) super.handleNotification(notification);
  }

  protected override readonly reactions: Reactions = {
    ...onAny(
      [CmdCode.ObservatoryInfo, CmdCode.ObservatoryShopChargeBc, CmdCode.ObservatoryShopBuy, CmdCode.ProductInfo],
      () => this.draw(),
    ),
    ...onAny([CmdCode.ObservatoryEasyPassActiveBc, CmdCode.ObservatoryEasyPassReward], () => this.showTrack()),
    ...onAny(
      [
        CmdCode.ObservatoryFeastList,
        CmdCode.ObservatoryFeastStart,
        CmdCode.ObservatoryFeastStartBc,
        NotifyName.ObservatoryFeastEnd,
        NotifyName.ObservatoryFeastOpenTips,
      ],
      () => this.showFeasts(),
    ),
    // `changed` holds the ids of the changed items. Only stars affect this screen, so other items
    // don't cause a redraw.
    [CmdCode.ItemBc]: (changed) => changed.includes(this.starId) && this.draw(),
  };
}
