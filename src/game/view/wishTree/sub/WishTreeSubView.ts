/**
 * Tab page of the wish tree (许愿树) for one prize pool. It shows the prices, the time until the next free draw, and after
 * how many draws a four-star garment is guaranteed.
 */
import { FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { eShopId } from '../../../../core/defs/eShopId';
import { eSysType } from '../../../../core/defs/eSysType';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { WishType } from '../../../../core/defs/WishType';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { host } from '../../../../framework/host';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { WishTreeSubViewUI } from '../../../../gen/ui/ui/wishtree/sub/WishTreeSubViewUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../../mg/effect/EffectParams';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { opens } from '../../../../mg/view/common/opens';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import type { PoolInfoRef } from '../../../../model/lottery/PoolInfoRefMgr';
import { PoolRefMgr } from '../../../../model/lottery/PoolRefMgr';
import { UserLocalStore } from '../../../../model/player/UserLocalStore';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { WishTreeLogic } from '../../../../model/wishTree/WishTreeLogic';
import { WishTreeProxy } from '../../../../model/wishTree/WishTreeProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../../sdk/SdkUtils';
import { countDown, stopCountDown } from '../../common/countDown';
import { wishBadges } from '../wishBadges';

/**
 * Displays one pool and passes taps on the draw buttons to its WishTreeLogic. When one of the
 * three Wish_ events comes back with this pool's id, the page asks the logic to send the draw.
 * Server answers lead to update, which first reloads the logic and then draws the prices from it.
 * Opening the page draws whatever state the proxy already holds and also requests fresh data, so
 * the page may be drawn twice.
 */
const { FreeSummon, OnceSummon, TenSummon } = WishTreeCostType;
/** Players are guaranteed a garment with this many stars after a certain number of draws. */
const SURE_STAR = 4;

/**
 * What makes one pool's page look different from another's. `odds` is no picture: it selects the
 * description that the probability button opens.
 */
interface Look {
  background: string;
  text: string;
  title: string;
  effect: string;
  odds: eSysType;
}

/**
 * A pool type without an entry keeps the pictures of the layout, and its probability button does
 * nothing.
 */
const looks: Partial<Record<WishType, Look>> = {
  [WishType.DIAMAND]: {
    background: 'ui/bg/wishingtree_bg_01.jpg',
    text: 'ui/wishTree/fontui_wishingtree_txt_02.png',
    title: 'ui/wishTree/fontui_wishingtree_title_01.png',
    effect: 'wishTree/diamond/xys_zs',
    odds: eSysType.probability160,
  },
  [WishType.SILVER]: {
    background: 'ui/bg/wishingtree_bg_00.jpg',
    text: 'ui/wishTree/fontui_wishingtree_txt_03.png',
    title: 'ui/wishTree/fontui_wishingtree_title_00.png',
    effect: 'wishTree/silver/xys_ye',
    odds: eSysType.probability161,
  },
};

export class WishTreeSubView extends BaseMediator<WishTreeSubViewUI> {
  static override readonly NAME = 'WishTreeSubView';
  override readonly layout = WishTreeSubViewUI;

  /**
   * Each page has its own logic, so prices and free draws of different pools don't mix. It learns
   * its pool through setData in update, which must run before prices are read.
   */
  private readonly logic = new WishTreeLogic();

  get btnOnce() {
    return this.view.btnOnce;
  }

  private get pool() {
    return this.getArgs<PoolInfoRef>();
  }

  override onInitUI() {
    const { view, pool } = this;
    // The checkbox for skipping is hidden in mini games, so the player could not change this
    // setting there.
    if (host.isMiniGame) UserLocalStore.setSkipWishAni(true);
    this.dress();
    view.btnOnce.on(NodeEvent.Tap, this, this.wishOne);
    view.btnTen.on(NodeEvent.Tap, this, (event: PointerEvent) => this.logic.wishTen(event));
    view.imgSkip.on(NodeEvent.Tap, this, this.switchSkip);
    view.btnProbability.on(NodeEvent.Tap, this, this.showOdds);
    view.btnGift.on(NodeEvent.Tap, this, this.openGift);
    view.btnShop.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ShopProxy.re.openShopViewById(eShopId.WishTreeShop, WishTreeSubView.NAME, null, event),
    );
    opens(view.btnCard, 'WishTreeCardDialog');
    opens(view.btnPreview, 'WishTreeViewDialog', () => pool.refId);
    const { ED } = EventCenter;
    // Every page listens for the same events, and the pool id decides which one reacts. Without
    // this check, one confirmed wish would send a draw from each page.
    const send = (costType: WishTreeCostType) => (refId: number) => refId === pool.refId && this.logic.send(costType);
    ED.on(NotifyName.Wish_Free, this, send(FreeSummon));
    ED.on(NotifyName.Wish_One, this, send(OnceSummon));
    ED.on(NotifyName.Wish_Ten, this, send(TenSummon));
    this.onReopen();
  }

  private dress() {
    const { imgBack, imgTitle, imgText, boxEffect } = this.view;
    const look = looks[this.pool.type as WishType];
    if (!look) return;
    imgBack.skin = look.background;
    imgTitle.skin = look.title;
    imgText.skin = look.text;
    EffectHelper.playSpine(EffectParams.create(look.effect, { x: 0, y: 0 }, '', true), boxEffect);
  }

  override onReopen() {
    const { view, pool } = this;
    const isDiamond = pool.type === WishType.DIAMAND;
    view.btnGift.visible = isDiamond && OpenMgr.checkOpenId(eFnId.dyLimitBuyGift3687);
    view.btnShop.visible = !SdkUtils.hideRecharge;
    view.lbDiscount.visible = pool.vipNeed > 0 && !SdkUtils.hideRecharge;
    // 折 states the part of the price that is still paid, in tenths. A value of 9000 becomes 9折, or
    // 90 percent, which turns a price of 600 into 540.
    view.lbDiscount.text = `VIP${pool.vipNeed}十次${pool.vipWishTreeCostSubExt / 1000}折`;
    view.imgSkip.visible = !host.isMiniGame;
    // The draws left until the guaranteed garment have two displays. update fills both, and these
    // two lines leave one visible: the number box for diamonds, the text label for other pools.
    view.boxNumber.visible = isDiamond;
    view.lblCount.visible = !isDiamond;
    RPMgr.setNode(view.btnOnce, wishBadges.free(pool.refId));
    RPMgr.setNode(view.btnTen, wishBadges.tenInside(pool.refId));
    RPMgr.setNode(view.btnCard, wishBadges.cardInside);
    RPMgr.setNode(view.btnShop, wishBadges.shopInside);
    this.update();
    // The page has just been drawn from stored state. The answer to this request triggers the
    // reactions below, which draw it again.
    WishTreeProxy.re.sendWishTreeInfoReq(pool.refId);
  }

  // ---- notifications, prices and free draws

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.WishTreeInfo, CmdCode.WishTree], () => {
      // Draws with wish cards can be started from this page but belong to the card pool, so
      // answers for that pool count too. Answers for other pools are ignored.
      if ([this.pool.refId, WishType.CARD].includes(WishTreeProxy.re.poolInfoRefId)) this.update();
    }),
    // The price of ten draws depends on the VIP level.
    ...onAny([CmdCode.ItemBc, NotifyName.VIP_LEVEL_CHANGE], () => this.showPrices()),
  };

  private update() {
    const { view, pool } = this;
    const state = WishTreeProxy.re.getWishTreeVO(pool.refId);
    // Has to come before showPrices, which takes the costs and the free state from the logic.
    this.logic.setData(pool, WishTreeProxy.re.getFreeTime(pool.refId));
    view.imgGou.selected = UserLocalStore.getSkipWishAni();
    const sure = PoolRefMgr.it.getPoolRefByStar(pool.refId, SURE_STAR);
    // Draws left, including the guaranteed one. With a specialTimes of 9, the result is 9 + 1 - 0
    // = 10 before the first draw and 9 after one. If neither the pool row nor a count is found, it
    // is 1.
    const left = (sure?.specialTimes ?? 0) + 1 - (state?.getTime(sure?.classRefId ?? 0)?.times ?? 0);
    view.fontClipNum.text = String(left);
    view.lblCount.text = StringUtil.format(Lang.w77, left);
    view.lbDiamondNum.visible = pool.maxNum > 0;
    // With a limit of 100 and a diamondNum of 10, this shows 90. A limit of 0 or less hides the
    // label.
    view.lbDiamondNum.text = StringUtil.format(Lang.x234, pool.maxNum - (state?.diamondNum ?? 0));
    this.showPrices();
  }

  /**
   * Also runs without update, when items or the VIP level change, because the costs depend on
   * both. It relies on the pool that update last gave to the logic.
   */
  private showPrices() {
    const { view, logic } = this;
    // Ten draws can cost two kinds of items, for example 4 letters and 600 diamonds, and each kind
    // has its own box. If one kind covers the whole price, the second cost is undefined and its
    // box is hidden.
    const places = [
      { box: view.boxOne, icon: view.imgOne, label: view.lblOne, cost: logic.costOf(OnceSummon)[0] },
      { box: view.boxTen1, icon: view.imgTen1, label: view.lblTen1, cost: logic.costOf(TenSummon)[0] },
      { box: view.boxTen2, icon: view.imgTen2, label: view.lblTen2, cost: logic.costOf(TenSummon)[1] },
    ];
    for (const { box, icon, label, cost } of places) {
      box.visible = !!cost;
      if (!cost) continue;
      icon.skin = PathUtil.getItem(cost.id);
      label.text = MathUtil.brief(cost.count);
    }
    view.lblFree.visible = logic.isFree;
    view.lblFreeTime.visible = !logic.isFree;
    // This method runs again on every item change, so an earlier countdown is stopped before
    // another starts. It also must not go on once a draw is free.
    stopCountDown(view.lblFreeTime);
    // The loop above shows this box whenever a single draw has a cost, so hiding it for a free
    // draw must come after the loop.
    if (logic.isFree) view.boxOne.visible = false;
    // Counts down to the next free draw, and then updates the page.
    else countDown(view.lblFreeTime, WishTreeProxy.re.getFreeTime(this.pool.refId), () => this.update(), freeText);
  }

  // ---- buttons

  /** Draws one prize. If this costs diamonds, asks for confirmation first. */
  private wishOne(event: PointerEvent) {
    const { logic, pool } = this;
    const [cost] = logic.costOf(OnceSummon);
    // True whenever no question is needed: the draw is free, the pool is not the diamond pool,
    // there is no cost, or the cost is the pool's voucher item. What remains is a single draw paid
    // with diamonds.
    const isFree = logic.isFree || pool.type !== WishType.DIAMAND || !cost || cost.id === Number(pool.callVoucher);
    if (isFree) return logic.wishOne(event);
    const question = [Lang.p117, PathUtil.getItem(cost.id), `${cost.count}${Lang.p848}${Lang.m96}${pool.poolName}`];
    UIHelper.showConfirmView('', () => logic.wishOne(event), null, NotifyName.DIAMOND_BUY, question);
  }

  private switchSkip() {
    // The setting is not tied to a pool. This changes the tick on the current page; other pages
    // read the setting in their own update.
    const skips = !UserLocalStore.getSkipWishAni();
    UserLocalStore.setSkipWishAni(skips);
    this.view.imgGou.selected = skips;
  }

  private showOdds() {
    const look = looks[this.pool.type as WishType];
    if (look) UIHelper.showSysDescView(look.odds, '', Lang.z8);
  }

  private openGift(event: PointerEvent) {
    // The target comes from the settings of the same function id that decides whether the gift
    // button is visible. Without a target, the tap does nothing.
    const way = FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.dyLimitBuyGift3687)?.getWayRefId;
    if (way) GetWayMgr.it.pushMediatorOfId(way, WishTreeSubView.NAME, event);
  }
}

/**
 * Formats the time left as hours, minutes and seconds. Days are folded into the hours: 1 day, 2
 * hours, 3 minutes and 4 seconds become 26:03:04, so the hours can go beyond 23.
 */
function freeText(left: number) {
  const { day, hour, minute, second } = TimerUtils.timeParse(left);
  const parts = [24 * day + hour, minute, second].map((part) => String(part).padStart(2, '0'));
  return parts.join(':') + Lang.p906;
}
