/** Screen of the cloud pavilion (云想阁), a clothes shop. Its garments change each day, and when players refresh them. */
import { type ClothingParentTypeRef, ClothingParentTypeRefMgr } from '../../../core/config/ClothingParentTypeRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eActivityCopyPrice } from '../../../core/defs/eActivityCopyPrice';
import { eFnId } from '../../../core/defs/eFnId';
import { eShopId } from '../../../core/defs/eShopId';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { CommonUtils } from '../../../core/util/CommonUtils';
import { Compare } from '../../../core/util/Compare';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { meansToPay } from '../../../core/util/meansToPay';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ColouredGlazeViewUI } from '../../../gen/ui/ui/dream/ColouredGlazeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressShopItemInfo } from '../../../model/dress/DressShopItemInfo';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { ShopRefreshRefMgr } from '../../../model/shop/ShopRefreshRefMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { DressShopClothItem } from '../dress/item/DressShopClothItem';
import { DressTypeTabItem } from '../dress/item/DressTypeTabItem';
import { type ByTab, byTab } from '../dress/sub/byTab';
import { FittingRoom } from '../dress/sub/FittingRoom';
import { showGarment } from '../dress/sub/showGarment';
import { ALL, showSubTypes } from '../dress/sub/showSubTypes';
import { ColouredGlazeExchangeDialog } from './ColouredGlazeExchangeDialog';
import { CLOUD_RULES } from './cloudRules';
import { markGlazeSeen, readGlazeSeen } from './glazeSeen';

/**
 * Sells the current garments of a shop and lets the player try them on. Data flows one way: the
 * `ShopInfo` reply fills `offers`, the tab and its subtypes narrow them down, and the selected
 * entry becomes `chosen`, which the details, the fitting room and the buy button use. Refreshing
 * the shop, a new day and reopening the screen request the shop again and so run the same path
 * from the start. The purchase itself happens in `ColouredGlazeExchangeDialog`.
 */
declare global {
  interface ScreenArgs {
    ColouredGlazeView: readonly [shopId: eShopId];
  }
}

/**
 * Stands for the tab with all garments, which has no row in the table. Only `refId` is set despite
 * the cast, so code that draws tabs can't count on other columns for it.
 */
const allTabs = { refId: ALL } as ClothingParentTypeRef;

/**
 * Puts unlocked garments first, because `Number(false)` is 0 and sorts before 1. Within each group
 * the type decides, then the `sort` column.
 */
const inOrder = Compare.start(({ shopItemRef }: DressShopItemInfo) => Number(!ShopProxy.re.isItemUnlock(shopItemRef)))
  .then(({ typeRefId }) => typeRefId)
  .then(({ shopItemRef }) => shopItemRef.sort)
  .end();

export class ColouredGlazeView extends BaseMediator<ColouredGlazeViewUI> {
  static override readonly NAME = 'ColouredGlazeView';
  static override readonly fnId = eFnId.colouredGlaze;
  override readonly layout = ColouredGlazeViewUI;

  /**
   * Garments on sale, grouped by tab. Replaced as a whole by each `ShopInfo` reply.
   */
  private offers: ByTab<DressShopItemInfo> = new Map();
  private chosen: DressShopItemInfo | null = null;
  /**
   * How many of the chosen garment the player owns. `showChosen` sets it, and `onBuy` relies on it
   * to refuse a second purchase.
   */
  private held = 0;
  /**
   * True from a refresh request until its answer or failure, so that two requests can't overlap.
   */
  private isRefreshing = false;
  private fittingRoom!: FittingRoom;

  private get shopId() {
    return this.getArgs<'ColouredGlazeView'>()[0];
  }

  override onInitUI() {
    const { view } = this;
    view.btnRefresh.on(NodeEvent.Tap, this, this.onRefresh);
    view.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
    opens(view.btnSuits, 'DreamMainNewView');
    this.fittingRoom = new FittingRoom(view.boxAvatar, view.imgFrame, (clothes) =>
      this.setFemaleBg(clothes, view.getChildIndex(view.boxPage)),
    );
    this.begin();
  }

  /** Loads the shop again, because a link may have opened this screen for another shop. */
  override onReopen() {
    this.begin();
  }

  /**
   * Runs on opening and on reopening, so it may only do what can be repeated. Tap handlers and the
   * fitting room belong in `onInitUI`, which would otherwise have to register them twice.
   */
  private begin() {
    const { view, shopId } = this;
    const isOfClouds = shopId === eShopId.buildingStarShop;
    // Hides the goods and the refresh counter until the shop's data arrives; `showGoods` makes
    // them visible again.
    view.boxContent.visible = view.boxRemain.visible = false;
    view.btnSuits.visible = isOfClouds;
    view.rules.sysId = isOfClouds ? CLOUD_RULES : eSysType.colouredGlaze;
    this.setTitle(isOfClouds ? Lang.x92 : Lang.x91);
    const resources = ShopRefMgr.it.getShopRefById(shopId)?.consumeResources ?? [];
    // The shop may use fewer than three currencies. Counters without a matching one keep the data
    // source they had.
    for (const [index, counter] of [view.viewRes, view.viewRes1, view.viewRes2].entries())
      if (resources[index]) counter.dataSource = resources[index];
    this.ask();
    const midnight = () => TimerUtils.getDayAfter(1);
    countDown(view.lbTime, midnight, '', (left) => TimerUtils.leftTime(left, 'hh:mm:ss'));
    markGlazeSeen();
  }

  private ask() {
    ShopProxy.re.requestShopInfo(this.shopId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.PlayerSaveTempData]: () => readGlazeSeen(),
    [CmdCode.ShopInfo]: () => this.showGoods(),
    [CmdCode.ShopRefresh]: () => {
      // The answer to a refresh isn't used to draw the goods. They are requested again, and the
      // `ShopInfo` reply redraws the screen.
      this.ask();
      UIHelper.showTips(Lang.p293);
    },
    ...onAny([CmdCode.ItemBc, CmdCode.ShopPurchaseItem], () => this.showChosen()),
    [CmdCode.HourRefreshBc]: (hour) => {
      // The message comes for other hours too, but the garments change only with the day.
      if (hour !== 0) return;
      this.showTypes();
      this.ask();
    },
  };

  private showGoods() {
    const goods = ShopProxy.re.getShopExchangeVO(this.shopId).getItems();
    // An entry for which `init` gives nothing is dropped here, since `flatMap` removes empty
    // arrays.
    const offers = byTab(goods.flatMap((entry) => DressShopItemInfo.init(entry) ?? []));
    // A `Map` keeps the order of insertion, so sorting the entries puts the tabs in ascending
    // order of their number.
    this.offers = new Map([...offers].sort(([a], [b]) => a - b));
    this.showRefreshes();
    this.view.boxContent.visible = true;
    this.showTypes();
  }

  // ---- refreshing the shop's garments

  private get refreshes() {
    // Works out both allowances from the table row for the player's VIP level and the server's
    // counts. With 2 free and 5 paid refreshes, one free refresh leaves `freeLeft` at 1 and
    // `paidLeft` at 5. A missing row or count is taken as 0.
    const used = ShopProxy.re.getShopExchangeVO(this.shopId).getCmdShopRefreshInfo();
    const row = ShopRefreshRefMgr.it.getShopRefreshRefById(this.shopId, GlobalData.player.vipLevel);
    const paid = used?.info.find(({ type }) => type === eActivityCopyPrice.colouredGlaze)?.refreshCount ?? 0;
    const [free, most] = [row?.freeRefreshCount ?? 0, row?.itemRefreshCount ?? 0];
    return { free, freeLeft: free - (used?.freeRefreshCount ?? 0), most, paid, paidLeft: most - paid };
  }

  private showRefreshes() {
    const { lbRemain, lbRemainTips, boxRemain, boxTime, btnRefresh } = this.view;
    const { free, freeLeft, most, paidLeft } = this.refreshes;
    const isFree = freeLeft > 0;
    // Shows one allowance at a time: with 2 free and 5 paid refreshes the label goes 2/2, 1/2 and
    // then 5/5, once the free ones are used up.
    lbRemain.text = isFree ? `${freeLeft}/${free}` : `${paidLeft}/${most}`;
    lbRemainTips.text = `${isFree ? Lang.p77 : Lang.p78}:`;
    // If the row allows neither free nor paid refreshes, the counter, the time and the button are
    // all hidden.
    boxRemain.visible = boxTime.visible = btnRefresh.visible = free + most > 0;
  }

  private onRefresh(click: PointerEvent) {
    const { freeLeft, paid, paidLeft } = this.refreshes;
    if (freeLeft > 0) {
      // Ignores the second half of a double tap, because the player hasn't seen the new garments yet.
      if (meansToPay(freeLeft)) this.refresh();
      return;
    }
    if (paidLeft <= 0) return UIHelper.showTips(Lang.p296);
    // The price is looked up by the number of refreshes already paid for, so it may differ from
    // one refresh to the next.
    const { cost } = CommonUtils.getActivityCopyPrice(eActivityCopyPrice.colouredGlaze, paid);
    const [price] = ItemUtils.design2itemList(cost);
    UIHelper.showConfirmView(
      `${Lang.p222}${price.count}${price.itemName}${Lang.p295}`,
      () => {
        BeMgr.it.bindView('ItemDetailDialog', BeTransVO.create(click.target));
        // Checks the cost only after the player has confirmed. If it can't be paid, no request is
        // sent.
        if (ItemUtils.checkAndShowConsumeEnoughWithLog(cost, click)) this.refresh();
      },
      null,
      NotifyName.DIAMOND_BUY,
      [Lang.p117, price.getItemIcon(), `${price.count}${Lang.p295}`],
    );
  }

  private refresh() {
    if (this.isRefreshing) return;
    this.isRefreshing = true;
    // Passed below for success and for failure alike. If it ran only on success, one failed
    // request would block refreshing for as long as the screen exists.
    const goOn = () => {
      this.isRefreshing = false;
    };
    // The player can refresh the shop again after this request, even if it fails.
    ShopProxy.re.requestShopRefresh(this.shopId).then(goOn, goOn);
  }

  // ---- tabs

  private showTypes() {
    const { listType } = this.view;
    // A tab without a row in the table gets no button, but its garments still appear under the tab
    // with all garments.
    const types = [...this.offers.keys()].flatMap(
      (tab) => ClothingParentTypeRefMgr.it.getClothingParentTypeRefById(tab) ?? [],
    );
    const tabs = [allTabs, ...types];
    GameUtil.setSelectableList(listType, tabs, DressTypeTabItem, (index: number) => this.selectTab(tabs[index].refId));
    // Nothing here calls `selectTab` directly. It is the handler of this selection, which starts
    // the drawing of the subtypes and garments.
    listType.selectedIndex = 0;
  }

  private selectTab(tab: number) {
    const offers = tab === ALL ? [...this.offers.values()].flat() : (this.offers.get(tab) ?? []);
    showSubTypes(this.view, tab, offers, this.showOffers.bind(this));
  }

  private showOffers(chosen: readonly DressShopItemInfo[]) {
    const { listContent, imgNone } = this.view;
    // Sorts a copy, because the given array is read-only and may belong to `offers`.
    const offers = [...chosen].sort(inOrder);
    DressProxy.re.viewType = 'DressShopView2';
    imgNone.visible = !offers.length;
    const choose = (index: number) => {
      // Has to be set before `showChosen`, which reads it. The index refers to the sorted copy
      // that the list shows.
      this.chosen = offers[index];
      this.showChosen();
      this.fittingRoom.tryOn(offers[index].clothesRef);
    };
    GameUtil.setSelectableList(listContent, offers, DressShopClothItem, choose);
    // An empty list has no first entry, and `choose` would fail on `offers[0]`.
    if (!offers.length) return;
    listContent.selectedIndex = 0;
    listContent.scrollTo(0);
  }

  // ---- selected garment

  private showChosen() {
    const { view, chosen } = this;
    // Item messages can arrive before the goods do, when nothing has been chosen yet.
    if (!chosen) return;
    const { clothesRef: garment, refId, icon, price, cost } = chosen;
    // Counted again on each item or purchase message, so the buy button knows about a garment as
    // soon as the player owns it.
    this.held = ItemUtils.getResItemNum(refId);
    showGarment(view, garment);
    view.txtDesc.text = ItemRefMgr.it.getItemRef(refId)?.desc ?? '';
    view.txtHas.text = `${Lang.p294}:${this.held}`;
    view.imgCost.skin = icon;
    view.lbCost.text = MathUtil.brief(price);
    view.lbCost.color = !cost || cost.isEnough ? '#5a3a22' : '#b23a22';
    view.listContent.refresh();
  }

  private onBuy({ target }: PointerEvent) {
    const { chosen, shopId } = this;
    if (!chosen) return;
    if (this.held > 0) {
      UIHelper.showTips(Lang.y53);
      return;
    }
    // The order of the arguments is the one that the dialog declares in `ScreenArgs`: first the
    // shop, then the garment.
    ViewMgr.it.pushFrom(target, ColouredGlazeExchangeDialog.NAME, [shopId, chosen]);
  }
}
