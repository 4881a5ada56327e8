/** Screen where players buy items (商城). It shows a group of related shops, each on its own tab. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eShopRefreshType } from '../../../core/defs/eShopRefreshType';
import { eShopShowType } from '../../../core/defs/eShopShowType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { type List, type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdShopItemVO, CmdShopPurchaseItemRspMsg } from '../../../gen/proto/shop_pb';
import { ShopViewUI } from '../../../gen/ui/ui/shop/ShopViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type ShopItemRef, ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { isFuncOpen, ShopProxy } from '../../../model/shop/ShopProxy';
import { type ShopRef, ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { isAvailable } from '../../../model/shop/stock';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ShopLabelItem } from './item/ShopLabelItem';
import { ShopPackageItem } from './item/ShopPackageItem';
import { ShopSingleItem } from './item/ShopSingleItem';
import { ShopSquareItem } from './item/ShopSquareItem';
import { ShopRefresher } from './ShopRefresher';

/**
 * `shopType` selects the group of shops that become tabs, and `shopId` the tab to start with.
 * `from` and `itemId` tell `showWanted` which item to scroll to. `rpPathPrefix` is handed out by
 * `getRPPathPrefix`. The values are read by position, so their order matters.
 */
type Args = [shopType: number, shopId?: number, from?: unknown, rpPathPrefix?: string, itemId?: number];

declare global {
  interface ScreenArgs {
    ShopView: Args;
  }
}

/**
 * What `showList` needs from a list entry. Set `fromPage` before calling `setData`, because
 * `ShopSingleItem` and `ShopPackageItem` read it while they look up their goods.
 */
interface GoodsCell extends Node {
  fromPage: string;
  btnBuy: Node;
  setData(record: CmdShopItemVO, index: number): void;
}

/**
 * The `Record` type demands an entry for each show type, so a new type doesn't compile until it
 * has a cell class here.
 */
const cells: Record<eShopShowType, new () => GoodsCell> = {
  [eShopShowType.Square]: ShopSquareItem,
  [eShopShowType.Linear]: ShopSingleItem,
  [eShopShowType.Package]: ShopPackageItem,
};

const MAKE_MONEY = 'MakeMoneyView';
/**
 * `showWanted` scrolls to whichever of these comes first in the displayed order, not in the order
 * of this array.
 */
const moneyBags: readonly number[] = [eItem.GOLD_SURFACE, eItem.SILVER_SURFACE];
/**
 * Height of the box below the items, in layout pixels. The box has the button that exchanges the shop's items for new
 * ones.
 */
const REFRESH_BOX = 124;
const MARGIN = 40;

/**
 * Can return nothing if an item has no data row. `rebuild` therefore also uses it as a filter, and
 * drops such items.
 */
const rowOf = ({ shopItemRefId }: CmdShopItemVO) => ShopItemRefMgr.it.getShopItemRefById(shopItemRefId);

/**
 * `shopId` is the state that the rest follows from. `showShop` requests the items of that shop,
 * the `ShopInfo` reaction calls `rebuild`, and `rebuild` fills `curShopItems`, the refresh box and
 * the list. A tap on an entry's button sends a purchase from the entry itself, and the reply comes
 * back here through `onBought`.
 */
export class ShopView extends BaseMediator<ShopViewUI> {
  static override readonly NAME = 'ShopView';
  override readonly layout = ShopViewUI;

  /**
   * The tabs have the same order as this array, so a tab's index is also the index of its shop.
   */
  private shops: ShopRef[] = [];
  private shopId = 0;
  private curShopItems: CmdShopItemVO[] = [];
  private refresher!: ShopRefresher;
  /**
   * Becomes true at the first search for a wanted item. `ShopInfo` replies that come later, for
   * example after a countdown, then leave the player's scroll position alone.
   */
  private listTween = false;

  /**
   * Looked up from `shopId` each time, so it can't get out of step with the selected tab. It may
   * be missing, which is why `showShop`, `rebuild` and `showList` check it first.
   */
  private get shop() {
    return ShopRefMgr.it.getShopRefById(this.shopId);
  }

  /** The list control for this shop: some shops have square cells, others have lines. */
  private get list(): List {
    return this.shop?.showType === eShopShowType.Square ? this.view.listSquareItem : this.view.listContent;
  }

  override onInitUI() {
    const [shopType, shopId] = this.getArgs<'ShopView'>();
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTop];
    this.shops = ShopProxy.re.getShopRefs(shopType);
    // A missing or zero `shopId` selects the first shop of the group. An empty group gives 0.
    this.shopId = shopId || this.shops[0]?.id || 0;
    // Must exist before `showShop`, because `rebuild` asks it whether to leave room for the box.
    this.refresher = new ShopRefresher({
      box: view.boxRefreshInfo,
      btnRefresh: view.btnRefresh,
      txtRefreshTips: view.txtRefreshTips,
      boxFreeRefresh: view.boxFreeRefresh,
      boxItemRefresh: view.boxItemRefresh,
      imgRefreshItem: view.imgRefreshItem,
      txtRefreshNeed: view.txtRefreshNeed,
      boxRefreshCount: view.boxRefreshCount,
      count: view.txtRefreshCount,
      time: view.txtAutoRefresh,
    });
    view.imgTips.on(NodeEvent.Tap, this, this.onHelp);
    this.showTabs();
    this.showShop();
  }

  /** Returns true if the screen already shows the requested shop and doesn't have to open again. */
  override shows([type, shopId = this.shopId, , , itemId]: ScreenArgs['ShopView']) {
    return !itemId && shopId === this.shopId && this.shop?.parentId === type;
  }

  getRPPathPrefix() {
    return this.getArgs<'ShopView'>()[3] ?? '';
  }

  /**
   * Several of these call `drawTabs` as well, because the badge on the first tab can change along
   * with the items. `ItemBc` updates the refresh box and the tabs, but doesn't rebuild the list.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => {
      this.showRefresh();
      this.drawTabs();
    },
    [CmdCode.ShopPurchaseItem]: (reply) => this.onBought(reply),
    [CmdCode.ShopRefresh]: () => {
      this.rebuild();
      this.drawTabs();
    },
    [CmdCode.ShopInfo]: () => {
      this.rebuild();
      this.drawTabs();
      // Scrolls after a delay of 500 rather than straight after `rebuild` has given the list its
      // new items. `onClose` cancels the call if it is still waiting.
      timer.once(500, this, this.showWanted);
    },
  };

  override onClose() {
    // Without this, the countdown could end after the screen has closed, request the shop again
    // and start over.
    this.refresher.stop();
    timer.clear(this, this.showWanted);
    super.onClose();
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.CLOSE_MANORVIEW_FUNCTION_CLOSE);
  }

  // ---- tabs: two buttons for two shops, a list for more

  private showTabs() {
    const { listLabel, boxTag, uiTagLeft, uiTagRight } = this.view;
    const { length } = this.shops;
    listLabel.visible = length > 2;
    boxTag.visible = length === 2;
    if (length === 2) {
      [uiTagLeft, uiTagRight].forEach((tag, index) => {
        tag.setData(index, this.shops[index].name);
        tag.on(NodeEvent.Tap, this, () => this.choose(index));
      });
    }
    // Shares the width that remains after the gaps: with 3 tabs, a list 620 wide and gaps of 10,
    // each tab is (620 - 20) / 3 = 200 wide. `Math.max` prevents a division by zero if there are
    // no shops.
    const width = (listLabel.width - (length - 1) * listLabel.spaceX) / Math.max(1, length);
    listLabel.repeatX = length;
    listLabel.itemRender = ShopLabelItem;
    listLabel.renderHandler = (tab: ShopLabelItem, index: number) => {
      tab.setShop(width, this.shops[index], index);
      tab.select(this.shops[index].id === this.shopId);
    };
    hearTaps(listLabel, (index) => this.choose(index));
    listLabel.array = this.shops;
    this.drawTabs();
  }

  /**
   * Doesn't change which shop is selected, but shows the selection and the badge again. Call it
   * after `shopId` has changed.
   */
  private drawTabs() {
    const { listLabel, boxTag, uiTagLeft, uiTagRight } = this.view;
    const index = this.shops.findIndex(({ id }) => id === this.shopId);
    uiTagLeft.isSelect = index === 0;
    uiTagRight.isSelect = index !== 0;
    listLabel.refresh();
    const hasNew = this.shopId === eShopId.TalentFixShop && ShopProxy.re.checkHasNewMark(eShopId.TalentRandomShop);
    // Two shops use the separate tags, and other numbers use the list. The list may have no first
    // cell, so the badge is set only if there is one.
    const first = boxTag.visible ? uiTagLeft : listLabel.getCell(0);
    if (first) RPMgr.setIcon(hasNew, first, { skinType: eRpSkinType.newType }, { right: 10, top: -6 });
  }

  /** Opens another shop. If it isn't open to the player yet, shows why. */
  private choose(index: number) {
    const shop = this.shops[index];
    if (!shop || shop.id === this.shopId) return;
    if (shop.isOpen !== 1) return UIHelper.showTips(Lang.p4);
    if (!isFuncOpen(shop))
      return UIHelper.showTips(FunctionOpenRefMgr.it.getFunctionOpenRefById(shop.funcOpenId)?.desc);
    // Both calls below read `shopId`, so it has to change first.
    this.shopId = shop.id;
    this.drawTabs();
    this.showShop();
  }

  // ---- the selected shop

  private showShop() {
    const { shop } = this;
    const { imgTips, boxRefreshInfo, viewRes, viewRes1, viewRes2, txtTitle } = this.view;
    if (!shop) return;
    imgTips.visible = shop.systemDescId > 0;
    // Hidden until `rebuild` knows whether this shop has a refresh box, so that the box of the
    // previous shop doesn't stay visible meanwhile.
    boxRefreshInfo.visible = false;
    [viewRes, viewRes1, viewRes2].forEach((counter, index) => {
      const refId = shop.consumeResources[index];
      if (refId) counter.dataSource = refId;
    });
    txtTitle.text = shop.name;
    // If the request fails, shows the items that the client already knows.
    ShopProxy.re.requestShopInfo(shop.id).catch(() => this.view && this.rebuild());
  }

  /**
   * Draws the shop that is selected now, whichever request led here. A late reply for a tab that
   * the player has left therefore can't bring its items back.
   */
  private rebuild() {
    const { shop } = this;
    if (!shop) return;
    const items = ShopProxy.re.getShopExchangeVO(this.shopId).getItems().filter(rowOf);
    // Shops with fixed items are sorted here. Others keep the order they came in, except that the
    // item with `fixedRefId` moves to the front.
    this.curShopItems = shop.type === eShopRefreshType.Fix ? inShelfOrder(items) : withFirst(items, shop.fixedRefId);
    this.showRefresh();
    this.showList(true);
  }

  private showRefresh() {
    const { boxSquareItem, boxListContent } = this.view;
    const isShown = this.refresher.show(this.shopId);
    // Both lists get the same distance from the bottom: 40 without the refresh box, and 40 + 124 =
    // 164 with it.
    boxSquareItem.bottom = boxListContent.bottom = MARGIN + (isShown ? REFRESH_BOX : 0);
  }

  /**
   * With `isNew`, gives the list its cell class and items again. Otherwise it redraws the existing
   * cells, which is enough when a record has changed in place.
   */
  private showList(isNew = false) {
    const { boxSquareItem, boxListContent } = this.view;
    const { list, shop } = this;
    if (!shop) return;
    boxSquareItem.visible = shop.showType === eShopShowType.Square;
    boxListContent.visible = !boxSquareItem.visible;
    if (!isNew) return void list.refresh();
    // Set for each shop, because line and pack entries share `listContent` but need different cell
    // classes.
    list.itemRender = cells[shop.showType];
    list.renderHandler = (cell: GoodsCell, index: number) => {
      cell.fromPage = ShopView.NAME;
      cell.setData(this.curShopItems[index], index);
    };
    list.array = this.curShopItems;
  }

  private onBought({ shopId, item }: CmdShopPurchaseItemRspMsg) {
    if (shopId !== this.shopId || !item) return;
    const shown = this.curShopItems.find(({ shopItemRefId }) => shopItemRefId === item.shopItemRefId);
    // Changes the record that the list already holds, and doesn't sort again. A pack that has just
    // sold out therefore keeps its place until the next `rebuild`.
    if (shown) Object.assign(shown, { purchaseTimes: item.purchaseTimes, discount: item.discount });
    this.showList();
    this.drawTabs();
  }

  /**
   * If a link opened the shop to show an item, scrolls to this item. Links from `MakeMoneyView` lead to the money bags,
   * which contain coins.
   */
  private showWanted() {
    const [, , from, , itemId = 0] = this.getArgs<'ShopView'>() ?? [];
    const wanted = from === MAKE_MONEY ? moneyBags : [itemId];
    if (this.listTween || this.shop?.showType === eShopShowType.Square) return;
    // Set even if the search below finds nothing, so there is one attempt for each opened screen.
    // Shops with square cells return earlier and don't use it up.
    this.listTween = true;
    const index = this.curShopItems.findIndex((record) => {
      // Compares the first item that an entry contains, so a pack isn't found by its other
      // contents.
      const [goods] = ItemUtils.design2itemList(rowOf(record)?.item);
      return wanted.includes(goods?.itemRefId);
    });
    if (index >= 0) this.view.listContent.tweenTo(index);
  }

  private onHelp({ target }: PointerEvent) {
    BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(target));
    UIHelper.showSysDescView(this.shop?.systemDescId ?? 0);
  }

  // ---- controls for the new-player guide

  getShopItemByIndex(index: number) {
    return this.list.getCell(index) as GoodsCell | null;
  }

  getShopLabelItemByIndex(index: number) {
    return this.view.listLabel.getCell(index);
  }

  getShopItemBuyByIndex(index: number) {
    return this.getShopItemByIndex(index)?.btnBuy ?? null;
  }
}

/** Sorts the items: free ones first, then those that cost something. In both groups, sold-out items are last. */
function inShelfOrder(items: readonly CmdShopItemVO[]) {
  // The keys are compared from left to right: has a price, isn't available, `sort`. A free item
  // that is sold out, [0, 1, 5], thus comes before an available one with a price, [1, 0, 1]. The
  // cast relies on `rebuild` having dropped items without a data row.
  const keyed = items.map((record) => {
    const row = rowOf(record) as ShopItemRef;
    return { record, key: [Number(!!row.price), Number(!isAvailable(row, record)), row.sort] };
  });
  keyed.sort((a, b) => a.key[0] - b.key[0] || a.key[1] - b.key[1] || a.key[2] - b.key[2]);
  return keyed.map(({ record }) => record);
}

/**
 * Moves one record to the front, and keeps the order of the others. If the id occurs twice, the
 * last one moves: 4, 7, 9, 7 with id 7 becomes 7, 4, 7, 9. Without a match, returns a copy in the
 * same order.
 */
function withFirst(items: readonly CmdShopItemVO[], shopItemId: number) {
  const first = items.findLast(({ shopItemRefId }) => shopItemRefId === shopItemId);
  return first ? [first, ...items.filter((record) => record !== first)] : [...items];
}
