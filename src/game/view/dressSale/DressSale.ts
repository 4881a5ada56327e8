/** Screen of the clothing sale (霓裳特卖), a timed activity that sells single garments for tickets or real money. */
import { ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { ClothingTypeRefMgr } from '../../../core/config/ClothingTypeRefMgr';
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { DressSaleUI } from '../../../gen/ui/ui/dressSale/DressSaleUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { DressSaleProxy } from '../../../model/dressSale/DressSaleProxy';
import type { GarmentShopRef } from '../../../model/dressSale/garmentSaleTables';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { dressButton } from '../common/dressButton';
import { DressLabelItem } from '../dress/item/DressLabelItem';
import { FittingRoom } from '../dress/sub/FittingRoom';
import { DressSaleItem } from './item/DressSaleItem';
import { DressSaleTabItem } from './item/DressSaleTabItem';
import { offerOf } from './offerOf';

/**
 * A selected tab leads to showTab, which fills the garment list and selects its first row. That
 * selection leads to showChosen, which draws the details and the price and dresses the figure.
 * Messages about items, products or the sale go through update, which draws the same tab and row
 * again without moving the selection.
 */
export class DressSale extends BaseMediator<DressSaleUI> {
  static override readonly NAME = 'DressSale';
  override readonly layout = DressSaleUI;

  /** Sorted offers of each tab that was opened. They keep their order while the screen is open. */
  private readonly orders = new Map<number, readonly GarmentShopRef[]>();
  /**
   * Offers of the open tab, in the order shown. The list's render handler and `chosen` use the
   * list's index to look up a row here, so this must be replaced before the list gets its new
   * array.
   */
  private rows: readonly GarmentShopRef[] = [];
  private fittingRoom!: FittingRoom;

  /**
   * Undefined while no row is selected or the tab has no offers, so the methods that use it check
   * for that first.
   */
  private get chosen(): GarmentShopRef | undefined {
    return this.rows[this.view.list.selectedIndex];
  }

  override onInitUI() {
    const { view } = this;
    const tabs = DressSaleProxy.re.getTabRefs();
    view.viewRes1.dataSource = eItem.DressSaleCost;
    view.viewRes2.dataSource = eItem.DIAMONDS;
    // Looks up the index of boxPage on each call, because it can shift when children are added or
    // removed.
    const showBackground = (clothes: readonly number[]) => this.setFemaleBg(clothes, view.getChildIndex(view.boxPage));
    this.fittingRoom = new FittingRoom(view.boxAvatar, view.imgFrame, showBackground, 0);
    view.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
    view.imgCost.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ItemUtils.showCustomItemDetailWithLog(new ItemVO(eItem.DressSaleCost), event),
    );
    view.boxFigure.on(NodeEvent.Tap, this, this.onDetails);
    view.listTab.selectEnable = view.list.selectEnable = true;
    view.listTab.itemRender = DressSaleTabItem;
    view.listTab.renderHandler = (cell: DressSaleTabItem, index: number) => {
      cell.setData(tabs[index]);
      cell.update(index === view.listTab.selectedIndex);
    };
    // Both select handlers must be set before update() runs below, because selecting the first tab
    // there is what fills the screen.
    view.listTab.selectHandler = () => this.showTab(true);
    view.list.itemRender = DressSaleItem;
    view.list.renderHandler = (cell: DressSaleItem, index: number) => {
      cell.setData(this.rows[index]);
      cell.update(index === view.list.selectedIndex);
    };
    view.list.selectHandler = () => this.showChosen();
    view.listTab.array = [...tabs];
    // Read anew on each call, so a change of the sale's info is taken into account. Without a sale
    // the end is 0, which lies in the past.
    const end = () => DressSaleProxy.re.info?.endTime ?? 0;
    countDown(view.lbTime, end, () => this.autoClose(0), TimerUtils.leftTime1);
    this.update();
    // Takes away the first of the two reasons for the badge, which stays lit until the sale has
    // been seen. Enough tickets for a garment can still keep it lit.
    DressSaleProxy.re.markSeen();
    // Prices in real money are known once the products have arrived, so the screen is drawn a
    // second time then. It may have been closed in the meantime, hence the check.
    RechargeProxy.re.requestRechargeProducts().then(() => this._isClose || this.update());
  }

  /**
   * The first call finds no selected tab and selects tab 0, whose handler calls showTab(true).
   * Later calls keep the tab and the row, so a message from the server doesn't throw the player
   * back to the top.
   */
  private update() {
    const { listTab, lbCount } = this.view;
    lbCount.text = String(DressSaleProxy.re.left);
    if (listTab.selectedIndex < 0) listTab.selectedIndex = 0;
    else this.showTab(false);
  }

  /**
   * Shows the selected tab. Garments that the player doesn't own come first. When the player buys one, it stays where
   * it is.
   */
  private showTab(isNew: boolean) {
    const { listTab, list } = this.view;
    const tab = DressSaleProxy.re.getTabRefs()[listTab.selectedIndex];
    if (!tab) return;
    // As a number, owned is 1 and not owned is 0, so the sort puts owned garments last. Equal ones
    // keep their order: A (owned), B, C becomes B, C, A.
    const isOwned = (row: GarmentShopRef) => Number(ItemProxy.re.hasItem(offerOf(row).garmentId));
    // A stored order wins over a new sort, which is why a garment stays in place when it is
    // bought. The copy keeps the sort from changing the proxy's own array.
    const rows =
      this.orders.get(tab.refId) ??
      [...DressSaleProxy.re.getShopRefs(tab.refId)].sort((a, b) => isOwned(a) - isOwned(b));
    this.orders.set(tab.refId, rows);
    this.rows = rows;
    listTab.refresh();
    if (!isNew) return this.showChosen();
    // Clears the selection so that selecting row 0 below is a change even if row 0 was selected in
    // the previous tab. In between, `chosen` is undefined, and showChosen returns early.
    list.selectedIndex = -1;
    list.array = [...rows];
    list.selectedIndex = 0;
    list.scrollTo(0);
  }

  // ---- selected garment

  private showChosen() {
    const { view, chosen } = this;
    view.list.refresh();
    if (!chosen) return;
    const { garmentId } = offerOf(chosen);
    const garment = ClothingRefMgr.it.getClothingRefById(garmentId);
    if (!garment) return;
    const styles = DressUtil.getSortedStyleRatedList(garment);
    for (const [index, cell] of [view.uiType0, view.uiType1, view.uiType2, view.uiType3].entries())
      cell.update(styles[index]);
    // Destructuring a string gives its characters, so the first two characters of the type's name
    // go into separate labels. For "上衣" these are "上" and "衣". A shorter name leaves a label
    // empty.
    const [first = '', second = ''] = ClothingTypeRefMgr.it.getClothingTypeRefById(garment.typeRefId)?.name ?? '';
    view.lbType1.text = first;
    view.lbType2.text = second;
    view.lbName.text = garment.name;
    DressUtil.setStar(view.viewStar, garment, true);
    const labels = DressUtil.getLabelList(garment).slice(0, 1);
    view.listLabel.visible = labels.length > 0;
    GameUtil.setList(view.listLabel, labels, DressLabelItem);
    view.lbDesc.text = ItemRefMgr.it.getItemRef(garmentId)?.desc ?? '';
    this.showPrice(chosen);
    this.fittingRoom.tryOn(garment);
  }

  /**
   * Shows the price in real money, or in tickets if the player has enough of them or the garment isn't sold for money.
   */
  private showPrice(row: GarmentShopRef) {
    // Example: a garment costs 2 tickets and is also sold for money. With no tickets, the button
    // shows the money price and the ticket price is hidden. With 5 tickets it is redeemable, so
    // the 2 appears in green. A garment without a product shows its ticket price in red until it
    // can be redeemed.
    const { lbVip, imgCost, lbCost, btnBuy, marker } = this.view;
    const { price, isRedeemable, config } = offerOf(row);
    const isForMoney = !!config && !isRedeemable;
    lbVip.text = isForMoney ? StringUtil.format(Lang.p970, config.vipExp) : '';
    imgCost.visible = lbCost.visible = !!price && !isForMoney;
    imgCost.skin = price?.getItemIcon() ?? '';
    lbCost.text = String(price?.count ?? '');
    lbCost.color = isRedeemable ? '#3f8a38' : '#b23a22';
    btnBuy.gray = !DressSaleProxy.re.left;
    marker.setImgZh(isForMoney);
    if (isForMoney) dressButton(btnBuy, 'way', Lang.local_money_signal + config.price);
    else dressButton(btnBuy, 'main', isRedeemable ? Lang.p612 : Lang.p298);
  }

  private onDetails({ target }: PointerEvent) {
    if (!this.chosen) return;
    // The binding is made before the detail view opens, so that it is in place when the view
    // appears.
    BeMgr.it.bindView('DressDetailView', BeTransVO.create(target));
    DressUtil.openDressDetailView(offerOf(this.chosen).garmentId);
  }

  /**
   * The order of the checks decides how the player pays. An owned garment is refused first, then
   * tickets go before real money, as in showPrice. The last case is a garment that can't be
   * redeemed and has no product, where the check of its cost informs the player.
   */
  private onBuy(event: PointerEvent) {
    const { chosen } = this;
    if (!chosen) return;
    const { garmentId, isRedeemable, product } = offerOf(chosen);
    if (ItemProxy.re.hasItem(garmentId)) UIHelper.showTips(Lang.y53);
    else if (isRedeemable) DressSaleProxy.re.sendGarmentShopItemBuy(chosen.refId);
    else if (product) RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.garmentShopType);
    else if (chosen.cost) ItemUtils.checkAndShowConsumeEnoughWithLog(chosen.cost, event);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // Closes the screen when the sale is removed. The notifications below redraw it instead,
    // because they can change the tickets, the owned garments, the purchases left or the products.
    [NotifyName.DressSaleRemove]: () => this.autoClose(0),
    ...drawsAt(
      [
        NotifyName.ItemRefresh,
        CmdCode.GarmentShopInfo,
        CmdCode.GarmentShopItemBuy,
        CmdCode.GarmentShopBuyBc,
        CmdCode.ProductInfo,
      ],
      () => this.update(),
    ),
  };
}
