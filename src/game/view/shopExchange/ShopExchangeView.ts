/**
 * Main screen of the item shop (商城), with a tab for each shop. Many features have a shop with a currency of its own.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eShopId } from '../../../core/defs/eShopId';
import { eShopShowType } from '../../../core/defs/eShopShowType';
import { hearChoices } from '../../../core/util/listBinding';
import type { List, Node } from '../../../engine';
import { callNamed, type NamedCall } from '../../../framework/callByName';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdShopItemVO } from '../../../gen/proto/shop_pb';
import { ShopExchangeViewUI } from '../../../gen/ui/ui/shopExchange/ShopExchangeViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { type ShopRef, ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { isSoldOut } from '../../../model/shop/stock';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdKfRankType, CmdRankType } from '../../../runtime/net/protocol/enums';
import { BagViewItem } from '../bag/item/BagViewItem';
import { checkTipsUnlocked } from '../shop/buying';
import { ShopRefresher } from '../shop/ShopRefresher';
import { shopCtrl } from '../shop/shopCtrl';
import { ShopExchangeFixedItem } from './item/ShopExchangeFixedItem';
import { ShopExchangeGiftItem } from './item/ShopExchangeGiftItem';
import { ShopExchangeRefreshItem } from './item/ShopExchangeRefreshItem';

/** If an item is given, the screen scrolls to it and asks how many the player wants to buy. */
type Args = [shopId?: number, itemId?: number] | undefined;

declare global {
  interface ScreenArgs {
    ShopExchangeView: Args;
  }
}

interface GoodsCell extends Node {
  fromPage: string;
  setData(record: CmdShopItemVO, index: number): void;
}

/** Id of an item that is always the first one in shops with square cells. */
const FIRST = 29_009;
const REFRESH_BOX = 124;
const DESC = 52;
const MARGIN = 40;

export class ShopExchangeView extends BaseMediator<ShopExchangeViewUI> {
  static override readonly NAME = 'ShopExchangeView';
  static override readonly fnId = eFnId.shop;
  override readonly layout = ShopExchangeViewUI;

  override isAdustBg = false;
  private tabs: ShopRef[] = [];
  private index = 0;
  private refresher!: ShopRefresher;
  /** Id of the item to which the list has to scroll, because a link opened the shop to show it. Otherwise 0. */
  private wantedItem = 0;

  private get shop() {
    return this.tabs[this.index];
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTop];
    const [shopId = eShopId.HundredGoodsShop, itemId = 0] = this.getArgs<'ShopExchangeView'>() ?? [];
    this.wantedItem = itemId;
    this.tabs = ShopRefMgr.it.getExchange(1).filter(({ id }) => ShopProxy.re.shopIsOpen(id));
    this.refresher = new ShopRefresher({
      box: view.boxRefresh,
      btnRefresh: view.btnRefresh,
      txtRefreshTips: view.txtRefreshTips,
      boxFreeRefresh: view.boxFreeRefresh,
      boxItemRefresh: view.boxItemRefresh,
      imgRefreshItem: view.imgRefreshItem,
      txtRefreshNeed: view.txtRefreshNeed,
      boxRefreshCount: view.boxRefreshCount,
      count: view.labNum,
      time: view.labTime,
    });
    const first = Math.max(
      0,
      this.tabs.findIndex(({ id }) => id === shopId),
    );
    this.fillTabs();
    this.choose(first);
    view.listTitle.scrollTo(first);
    askForRanks();
  }

  /** Returns true if a link leads to the shop that is already open, so that the screen doesn't open again. */
  override shows([shopId, itemId]: NonNullable<ScreenArgs['ShopExchangeView']>) {
    return !itemId && shopId === this.shop?.id;
  }

  override collectGuideNode() {
    const button = () => (this.view.listFixed.getCell(0) as ShopExchangeFixedItem | null)?.btnExchange ?? null;
    this.setGuideUI(CGuideUid.uid77, button);
    this.setGuideUI(CGuideUid.uid119, button);
    this.setGuideUI(CGuideUid.uid120, this.view.btnClose);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: (changed) => {
      this.showCurrencies();
      // Updates the colours of the prices, because the player may now have enough to pay them, or too little.
      if (this.shop?.consumeResources.some((refId) => changed.includes(refId))) this.refreshGoods();
    },
    ...onAny(
      [
        CmdCode.ShopInfo,
        CmdCode.ShopPurchaseItem,
        CmdCode.ShopRefresh,
        CmdCode.RankInfo,
        CmdCode.KfStallRankInfo,
        CmdCode.GetDynamicActivityInfo,
      ],
      () => this.showGoods(),
    ),
  };

  override onClose() {
    this.refresher.stop();
    super.onClose();
  }

  // ---- tabs and currencies

  private fillTabs() {
    const { listTitle } = this.view;
    listTitle.itemRender = BagViewItem;
    listTitle.renderHandler = (tab: BagViewItem, index: number) => {
      tab.setData(index, this.tabs[index].name);
      tab.isSelect = index === this.index;
      RPMgr.rebind(tab, shopCtrl.tabPath(this.tabs[index].id));
    };
    hearChoices(listTitle, (index) => index !== this.index && this.choose(index));
    listTitle.array = this.tabs;
  }

  private choose(index: number) {
    const { listTitle, labDesc, imgDesc } = this.view;
    this.index = index;
    listTitle.refresh();
    if (!this.shop) return;
    labDesc.text = this.shop.desc;
    imgDesc.visible = !!this.shop.desc;
    this.showCurrencies();
    this.hideGoods();
    // If the request fails, shows the items that the client already knows.
    ShopProxy.re.requestShopInfo(this.shop.id).catch(() => this.view && this.showGoods());
  }

  private showCurrencies() {
    const { viewRes, viewRes1, viewRes2 } = this.view;
    [viewRes, viewRes1, viewRes2].forEach((counter, index) => {
      counter.dataSource = this.shop?.consumeResources[index] ?? 0;
    });
  }

  // ---- items for sale

  private hideGoods() {
    const { listRefresh, listFixed, listGift, boxRefresh } = this.view;
    listRefresh.visible = listFixed.visible = listGift.visible = boxRefresh.visible = false;
    this.refresher.stop();
  }

  /** Updates the visible list, but doesn't sort it again. */
  private refreshGoods() {
    const { listRefresh, listFixed, listGift } = this.view;
    for (const list of [listRefresh, listFixed, listGift]) if (list.visible) list.refresh();
  }

  private showGoods() {
    const { shop, view } = this;
    if (!shop) return;
    this.hideGoods();
    const records = ShopProxy.re.getShopExchangeVO(shop.id).getCmdShopItemVOs();
    const isSquare = shop.showType === eShopShowType.Square;
    const hasRefresh = isSquare && this.refresher.show(shop.id);
    const below = MARGIN + (hasRefresh ? REFRESH_BOX : 0);
    view.boxDesc.visible = !!shop.desc;
    view.boxDesc.bottom = below;
    view.boxGoods.bottom = below + (shop.desc ? DESC : 0);
    if (shop.showType === eShopShowType.Package) this.fill(view.listGift, ShopExchangeGiftItem, inPackOrder(records));
    else if (!isSquare) this.fill(view.listFixed, ShopExchangeFixedItem, records);
    else if (shop.id === eShopId.ManorShop) this.fill(view.listFixed, ShopExchangeFixedItem, withFirst(records));
    else this.fill(view.listRefresh, ShopExchangeRefreshItem, withFirst(records));
  }

  private fill(list: List, cellClass: new () => GoodsCell, records: CmdShopItemVO[]) {
    list.visible = true;
    list.itemRender = cellClass;
    list.renderHandler = (cell: GoodsCell, index: number) => {
      cell.fromPage = ShopExchangeView.NAME;
      cell.setData(records[index], index);
    };
    list.array = records;
    if (this.wantedItem && records.length) this.showWanted(list, records);
  }

  private showWanted(list: List, records: CmdShopItemVO[]) {
    const offers = records
      .map((record, index) => ({ record, index, row: ShopItemRefMgr.it.getShopItemRefById(record.shopItemRefId) }))
      .filter(({ row }) => ItemUtils.design2itemList(row?.item)[0]?.itemRefId === this.wantedItem);
    this.wantedItem = 0;
    const offer = offers.find(({ row, record }) => row && !isSoldOut(row, record));
    const { index } = offer ?? offers[0] ?? {};
    if (index !== undefined) list.scrollTo(index);
    if (!offer?.row || list === this.view.listGift || !checkTipsUnlocked(offer.row)) return;
    ViewMgr.it.pushByName('ShopConfirmBuySingleView', [offer.record, offer.row.shopId]);
  }
}

/**
 * Some items require a good rank on last season's leaderboards for stalls. These requests load the player's ranks. The
 * key is the item's `purchaseAuthority`.
 */
const ranks: Record<number, NamedCall> = {
  6: ['KFStallProxy', 'sendKFStallRankInfo', CmdKfRankType.kfStallLastRank],
  7: ['KFStallProxy', 'sendKFStallRankInfo', CmdKfRankType.kfStallGuildLastRank],
  8: ['RankProxy', 'send2203', CmdRankType.stallLastRank],
  9: ['RankProxy', 'send2203', CmdRankType.stallGuildLastRank],
};

/** Loads the player's ranks on last season's leaderboards for stalls if any items require such a rank. */
function askForRanks() {
  const kinds = new Set(ShopItemRefMgr.it.shopItemRefDict.values().map((row) => row.purchaseAuthority));
  // If a rank can't be loaded, the player sees an error message, and items that require this rank stay locked.
  for (const kind of kinds) if (ranks[kind]) callNamed(...ranks[kind]);
}

function withFirst(records: CmdShopItemVO[]) {
  const isFirst = ({ shopItemRefId }: CmdShopItemVO) => shopItemRefId === FIRST;
  return [...records.filter(isFirst), ...records.filter((record) => !isFirst(record))];
}

/** Sorts the packs: free ones first, then those that cost something, then sold-out ones. */
function inPackOrder(records: CmdShopItemVO[]) {
  const keyed = records.map((record) => {
    const row = ShopItemRefMgr.it.getShopItemRefById(record.shopItemRefId);
    return { record, key: row && isSoldOut(row, record) ? 3 : row?.price ? 2 : 1 };
  });
  return keyed.sort((a, b) => a.key - b.key).map(({ record }) => record);
}
