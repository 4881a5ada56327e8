/** Screen of a clothes shop: a character tries on the selected garment before the player buys it. */
import type { ClothingParentTypeRef } from '../../../core/config/ClothingParentTypeRefMgr';
import { ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { Compare } from '../../../core/util/Compare';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DressShopView2UI } from '../../../gen/ui/ui/dress/DressShopView2UI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressShopItemInfo } from '../../../model/dress/DressShopItemInfo';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { canWishFor, DressShopClothItem } from './item/DressShopClothItem';
import { DressTypeTabItem } from './item/DressTypeTabItem';
import { type ByTab, byTab, tabOf } from './sub/byTab';
import { FittingRoom } from './sub/FittingRoom';
import { showGarment } from './sub/showGarment';
import { showSubTypes } from './sub/showSubTypes';

/**
 * Loads the goods of one shop, groups them by tab and lets the player try on, search and buy them.
 * `begin` requests the goods, and the reply leads through `showGoods`, `showTypes`, `selectType`
 * and `showOffers` to `showDetail`, each step selecting an entry for the next. A search replaces
 * only the goods on display and runs the same path again from `showTypes`. Buying acts on the
 * garment in `shopItem`, and the messages that follow redraw its details. A garment that a link
 * asks for is selected once and then forgotten.
 */
declare global {
  interface ScreenArgs {
    DressShopView2: readonly [shopId: eShopId, from?: unknown];
  }
}

type Offers = ByTab<DressShopItemInfo>;

/** Item with which players pay in each shop. The screen shows how many the player has, beside their diamonds. */
const currencies: Partial<Record<eShopId, eItem>> = {
  [eShopId.ClothesShop]: eItem.DOLLAR,
  [eShopId.soulmateShop]: eItem.SOULMATE_HONEY_CLUB,
  [eShopId.WishTreeShop]: eItem.WISH_CARD,
};

/**
 * Turns a condition into a sort key: true gives 0 and so comes before false, which gives 1.
 */
const first = (isFirst: boolean) => (isFirst ? 0 : 1);
/**
 * Sorts new garments first, then unlocked ones, then owned ones; after that by higher order, lower
 * type ID and higher ID. Each key counts only if all earlier ones are equal. Negated values turn
 * the direction round: orders 5 and 3 become -5 and -3, so the garment with 5 comes first.
 */
const inOrder = Compare.start(({ refId }: DressShopItemInfo) => first(DressProxy.re.checkIsNewClothes(refId)))
  .then(({ shopItemRef }) => first(ShopProxy.re.isItemUnlock(shopItemRef)))
  .then(({ refId }) => first(ItemUtils.getResItemNum(refId) > 0))
  .then(({ refId }) => -(ItemRefMgr.it.getItemRef(refId)?.order ?? 0))
  .then(({ typeRefId }) => typeRefId)
  .then(({ refId }) => -refId)
  .end();

export class DressShopView extends BaseMediator<DressShopView2UI> {
  static override readonly NAME = 'DressShopView2';
  static override readonly fnId = eFnId.dressShop;
  override readonly layout = DressShopView2UI;

  private shopId = eShopId.ClothesShop;
  /**
   * All goods of the shop by tab ID. It stays complete during a search, so the full list can be
   * restored from it.
   */
  private totalItemDic: Offers = new Map();
  /**
   * The goods on display: the same map as `totalItemDic`, or a filtered one after a search.
   */
  private curItemDic: Offers = new Map();
  /** ID of the most recently selected garment, by tab ID. */
  private readonly curClothesDic = new Map<number, number>();
  /**
   * The tabs on display, in the order of the list, so that a list index can be turned into a tab
   * ID.
   */
  private types: ClothingParentTypeRef[] = [];
  /**
   * The garment whose details are shown and which the buy button sells. It is null until a garment
   * has been selected.
   */
  private shopItem: DressShopItemInfo | null = null;
  /**
   * Garment to select as soon as the goods are there, or 0 for none. `showOffers` clears it after
   * use.
   */
  private gotoItemId = 0;
  /**
   * Tab of that garment, or 0 for none. `showTypes` clears it after use.
   */
  private gotoItemType = 0;
  private fittingRoom!: FittingRoom;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid203, this.view.btnBuy);
  }

  override onInitUI() {
    const { view } = this;
    view.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
    view.btnSearch.on(NodeEvent.Tap, this, this.onSearch);
    this.fittingRoom = new FittingRoom(view.boxAvatar, view.imgFrame, (clothes) =>
      this.setFemaleBg(clothes, view.getChildIndex(view.boxPage)),
    );
    this.begin();
  }

  /** Runs if a link opens this screen while it is open already, for another shop or another garment. */
  override onReopen() {
    this.begin();
  }

  /**
   * Prepares the screen for the shop in the arguments, both on opening and on reopening. The
   * content stays hidden until the goods arrive and `showGoods` runs.
   */
  private begin() {
    const { viewDiamond, viewWishCard, viewSearchResult, boxContent } = this.view;
    [this.shopId] = this.getArgs<'DressShopView2'>();
    viewDiamond.dataSource = eItem.DIAMONDS;
    viewWishCard.dataSource = currencies[this.shopId] ?? 0;
    viewSearchResult.hide();
    boxContent.visible = false;
    this.gotoItemId = ShopProxy.re.getShopDetailItemId();
    // An ID of 0 skips the lookup. Without a garment the tab is 0 as well, and `showTypes` looks
    // for a suitable tab itself.
    const wanted = this.gotoItemId && ClothingRefMgr.it.getClothingRefById(this.gotoItemId);
    this.gotoItemType = wanted ? tabOf(wanted.typeRefId) : 0;
    this.setTitle(ShopRefMgr.it.getShopRefById(this.shopId)?.name ?? '');
    // Comes last, so that the wanted garment and tab are set by the time the reply is handled.
    ShopProxy.re.requestShopInfo(this.shopId);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.CLOSE_MANORVIEW_FUNCTION_CLOSE);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => {
      EventCenter.eventAll(NotifyName.DRESS_MAIN_VIEW_UPDATE_LIST);
      // The player's items have changed, which affects the owned count and the colour of the
      // price. As the garment is the same one, it isn't tried on again.
      if (this.shopItem) this.showDetail(this.shopItem);
    },
    [CmdCode.ShopInfo]: () => this.showGoods(),
    [CmdCode.ShopPurchaseItem]: () => {
      if (this.shopItem) this.showDetail(this.shopItem);
    },
  };

  private showGoods() {
    const goods = ShopProxy.re.getShopExchangeVO(this.shopId).getItems();
    // Entries for which `init` gives nothing become an empty array, which `flatMap` drops.
    this.totalItemDic = byTab(goods.flatMap((entry) => DressShopItemInfo.init(entry) ?? []));
    // Both fields may share one map, because `showFound` builds a new map instead of changing this
    // one.
    this.curItemDic = this.totalItemDic;
    this.view.boxContent.visible = true;
    this.showTypes();
  }

  // ---- tabs

  private showTypes() {
    const { listType } = this.view;
    this.types = DressProxy.re.getTypeList().filter(({ refId }) => this.curItemDic.has(refId));
    // Prefers the tab of the garment from a link, otherwise takes the first tab that has goods. If
    // a search leaves 0 garments in the first tab and 3 in the second, the second is selected.
    const wanted = this.gotoItemType || this.types.find(({ refId }) => this.curItemDic.get(refId)?.length)?.refId;
    // Cleared at once, so that a later call, such as after a search, chooses by the goods on
    // display.
    this.gotoItemType = 0;
    const choose = (index: number) => this.selectType(this.types[index].refId);
    GameUtil.setSelectableList(listType, this.types, DressTypeTabItem, choose, null, this.markType.bind(this));
    // Selecting a tab here runs `choose`, which fills the list of garments. If no tab fits, the
    // index is -1 and nothing is selected.
    listType.selectedIndex = this.types.findIndex(({ refId }) => refId === wanted);
  }

  private markType(cell: DressTypeTabItem, index: number) {
    // Looks at all goods of the tab, so the mark doesn't disappear when a search hides the
    // garment.
    const offers = this.totalItemDic.get(this.types[index].refId) ?? [];
    RPMgr.setIcon(offers.some(canWishFor), cell);
  }

  private selectType(tabId: number) {
    // `showSubTypes` receives the goods of the tab and reports the ones to show through the
    // callback.
    showSubTypes(this.view, tabId, this.curItemDic.get(tabId) ?? [], (offers) => this.showOffers(tabId, offers));
  }

  private showOffers(tabId: number, chosen: readonly DressShopItemInfo[]) {
    const { listContent, imgNone } = this.view;
    // `sort` changes its array, so it works on a copy and leaves the goods in the maps in their
    // order.
    const offers = [...chosen].sort(inOrder);
    imgNone.visible = !offers.length;
    DressProxy.re.viewType = DressShopView.NAME;
    const choose = (index: number) => {
      // Remembered for each tab, so that coming back to a tab selects the same garment again.
      this.curClothesDic.set(tabId, offers[index].refId);
      this.showDetail(offers[index]);
    };
    GameUtil.setSelectableList(listContent, offers, DressShopClothItem, choose);
    // Without goods there is nothing to select, so a garment wanted by a link stays wanted.
    if (!offers.length) return;
    // A garment from a link goes before the one remembered for this tab; 0 counts as none.
    const wanted = this.gotoItemId || this.curClothesDic.get(tabId);
    this.gotoItemId = 0;
    // Despite its name, this has nothing to do with `checkIsNewClothes`: it means unlocked and not
    // yet owned.
    const isNew = ({ refId, shopItemRef }: DressShopItemInfo) =>
      !ItemProxy.re.hasItem(refId) && ShopProxy.re.isItemUnlock(shopItemRef);
    // Gives -1 if nothing is wanted, and also if the wanted garment isn't among these goods, for
    // example after a search.
    const chosenBefore = offers.findIndex(({ refId }) => refId === wanted);
    // If no garment was selected before, selects the first one that the player can buy and doesn't own yet.
    const index = Math.max(0, chosenBefore < 0 ? offers.findIndex(isNew) : chosenBefore);
    // If every garment is owned or locked, `isNew` finds none and gives -1, which `Math.max`
    // raises to 0, the first row. Setting the index runs `choose` and so shows the details.
    listContent.selectedIndex = index;
    listContent.scrollTo(index);
  }

  // ---- selected garment

  private showDetail(offer: DressShopItemInfo) {
    const { view } = this;
    const { clothesRef: garment, refId } = offer;
    // Must be compared before `shopItem` is overwritten in the next line, or the garment would
    // never count as a different one.
    const isNew = this.shopItem?.refId !== refId;
    this.shopItem = offer;
    showGarment(view, garment);
    view.txtDesc.text = ItemRefMgr.it.getItemRef(refId)?.desc ?? '';
    view.txtHas.text = `${Lang.p294}:${ItemUtils.getResItemNum(refId)}`;
    view.imgCost.skin = offer.icon;
    view.lbCost.text = MathUtil.brief(offer.price);
    // The price turns red only if there is a cost that the player can't pay. Goods without a cost
    // keep the normal colour.
    view.lbCost.color = !offer.cost || offer.cost.isEnough ? '#5a3a22' : '#b23a22';
    RPMgr.setIcon(this.shopId === eShopId.WishTreeShop && canWishFor(offer), view.btnBuy);
    // The cells and tabs show marks that depend on the player's items, so they are redrawn along
    // with the details.
    view.listContent.refresh();
    view.listType.refresh();
    // This method also runs after purchases and item changes. Trying on the same garment again
    // then would disturb what the character is wearing.
    if (isNew) this.fittingRoom.tryOn(garment);
  }

  // ---- buying

  private onBuy(event: PointerEvent) {
    const { shopItem } = this;
    if (!shopItem) return;
    const { shopItemRef, refId, shopItemId } = shopItem;
    // Locked garments end here with their own hint, or with a general one if they have none.
    if (!ShopProxy.re.isItemUnlock(shopItemRef)) {
      UIHelper.showTips(shopItemRef.taskDesc || Lang.p661);
      return;
    }
    // A garment that the player doesn't own goes straight to the price question. For an owned one,
    // a separate dialog comes first.
    if (!ItemProxy.re.hasItem(refId)) return this.confirm(shopItem, event);
    BeMgr.it.bindView('DressConfirmBuyClothesView', BeTransVO.create(event.target));
    // Keeps the garment from the time of the tap, so a later change of `shopItem` doesn't alter
    // what is bought.
    const goOn = () => this.confirm(shopItem, event);
    ViewMgr.it.pushByName('DressConfirmBuyClothesView', [goOn, DressShopView.NAME, shopItemId]);
  }

  private confirm({ shopItemRef, shopItemId, icon, price }: DressShopItemInfo, event: PointerEvent) {
    // Checked before the question, so a player who can't pay is never asked to confirm.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(shopItemRef.price, event)) return;
    const question = `${Lang.p222}<img src="${icon}" width="40" height="40"/>${price}${Lang.p867}？`;
    // Runs only after the player agrees, and buys exactly one piece. The reply reaches
    // `reactions`, which redraws the details.
    const buy = () => ShopProxy.re.requestShopPurchaseItem(this.shopId, shopItemId, 1);
    UIHelper.showConfirmView(question, buy, null, DressShopView.NAME);
  }

  // ---- searching

  private onSearch({ target }: PointerEvent) {
    BeMgr.it.bindView('DressSearchView', BeTransVO.create(target));
    // Searches the whole shop even if an earlier search is still on display, so a new search
    // doesn't narrow down the old one.
    const all = [...this.totalItemDic.values()].flat().map(({ clothesRef }) => clothesRef);
    // The callback is called from elsewhere, so it needs `bind` to keep this screen as its `this`.
    DressUtil.openDressSearchView(this.showFound.bind(this), all);
  }

  private showFound(words: readonly string[], found: readonly { refId: number }[]) {
    // A set of IDs makes the check for each garment quick and links the search result back to the
    // shop's offers.
    const ids = new Set(found.map(({ refId }) => refId));
    // Every tab keeps its key, even with no match. With garments A and B in tab 1 and C in tab 2,
    // a search that finds C gives an empty tab 1 and C in tab 2, and `showTypes` then opens tab 2.
    this.curItemDic = new Map(
      [...this.totalItemDic].map(([tab, offers]) => [tab, offers.filter(({ refId }) => ids.has(refId))]),
    );
    // When the search is ended, the full goods come back and the tabs are built again from them.
    this.view.viewSearchResult.setData(words.join(' '), () => {
      this.curItemDic = this.totalItemDic;
      this.showTypes();
    });
    // Must follow the change of `curItemDic`, from which the tabs and their goods are read.
    this.showTypes();
  }
}
