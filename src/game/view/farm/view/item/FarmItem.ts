/** List entry for a seedling or a fertiliser on the farm, with a button to use it, buy it, or see where to get it. */
import { eItem } from '../../../../../core/defs/eItem';
import { eShopId } from '../../../../../core/defs/eShopId';
import { Lang } from '../../../../../core/text/Lang';
import { MathUtil } from '../../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../../engine';
import { RPMgr } from '../../../../../framework/RPMgr';
import type { CmdShopItemVO } from '../../../../../gen/proto/shop_pb';
import { FarmItemUI } from '../../../../../gen/ui/ui/farm/item/FarmItemUI';
import { ClickEffect } from '../../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../../mg/view/tips/UIHelper';
import { FarmProxy } from '../../../../../model/farm/FarmProxy';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../../model/item/ItemVO';
import { ShopItemPriceRefMgr } from '../../../../../model/shop/ShopItemPriceRefMgr';
import { ShopItemRefMgr } from '../../../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../../../model/shop/ShopProxy';
import { isAvailable } from '../../../../../model/shop/stock';
import { showStack } from '../../../common/component/showStack';

const [OWNED, NONE] = ['#8a6a4a', '#eb2f2f'];

/** Actions of the button: get the item for free, buy it, use it on the selected plot, or see where to get it. */
type Offer = 'free' | 'buy' | 'use' | 'find';

export class FarmItem extends FarmItemUI {
  override $varName = 'FarmItem';

  private item!: ItemVO;
  /** Offer of the item shop for this item, or null. */
  private goods: CmdShopItemVO | null = null;
  private offer: Offer = 'find';

  constructor() {
    super();
    this.boxItem.showTipsEnable = false;
    for (const button of [this.btnAction, this.btnWay]) ClickEffect.register(button);
    this.btnAction.on(NodeEvent.Tap, this, this.act);
    this.btnWay.on(NodeEvent.Tap, this, this.showDetail);
    for (const part of [this.boxItem, this.lbName]) part.on(NodeEvent.Tap, this, this.take);
  }

  /**
   * Runs when the player taps the item's picture or name, not its button. Uses the item on the selected plot if the
   * player owns it, otherwise shows the item's details.
   */
  private take() {
    if (this.item.count > 0 && FarmProxy.re.select) this.use();
    else this.showDetail();
  }

  setData(item: ItemVO) {
    this.item = item;
    this.goods = ShopProxy.re.getShopExchangeVO(eShopId.HundredGoodsShop).getShopItemVOByItemId(item.itemRefId);
    const price = this.price();
    this.offer = this.offerOf(price);
    this.boxItem.setData(item);
    this.boxItem.setLabNum('');
    this.lbName.text = item.itemName;
    this.lbCount.text = MathUtil.brief(item.count);
    this.lbCount.color = item.count > 0 ? OWNED : NONE;
    this.lblFree.visible = this.offer === 'free';
    this.boxBuy.visible = this.offer === 'buy';
    this.lblPlant.visible = this.offer === 'use';
    this.lblPlant.text = this.isFood ? Lang.m279 : Lang.m280;
    showStack(this.imgBuy, this.lblBuy, price);
    this.btnWay.visible = this.offer === 'find';
    this.btnAction.visible = this.offer !== 'find';
    this.btnAction.gray = this.offer === 'use' && !FarmProxy.re.select;
    RPMgr.setIcon(this.offer === 'free', this.btnAction);
  }

  private get isFood() {
    return this.item.itemRefId === eItem.Fertilizer;
  }

  private get row() {
    return this.goods ? ShopItemRefMgr.it.getShopItemRefById(this.goods.shopItemRefId) : null;
  }

  private price() {
    if (!this.row) return undefined;
    return ShopItemPriceRefMgr.it.calcBuyShopItemCost(this.row, this.goods?.purchaseTimes ?? 0, 1)[0];
  }

  /** Chooses the button's action: get a free item from the shop, otherwise use an owned one, otherwise buy one. */
  private offerOf(price: ItemVO | undefined): Offer {
    const isLeft = !!this.row && isAvailable(this.row, this.goods);
    if (isLeft && !price?.count) return 'free';
    if (this.item.count > 0) return 'use';
    return isLeft ? 'buy' : 'find';
  }

  // ---- taps

  private act(event: PointerEvent) {
    if (this.btnAction.gray) return UIHelper.showTips(this.isFood ? Lang.p377 : Lang.p376);
    if (this.offer === 'use') return this.use();
    if (!this.goods) return;
    ViewMgr.it.pushFrom(event.target, 'ShopConfirmBuySingleView', [this.goods, eShopId.HundredGoodsShop]);
  }

  private use() {
    const { re } = FarmProxy;
    if (this.isFood) re.cmdFarmUseFoodReqMsg(re.select, this.item.itemRefId);
    else re.cmdFarmPlantTreeReqMsg(re.select, this.item.itemRefId);
  }

  private showDetail() {
    ItemUtils.showCommonItemDetail(this.item);
  }
}
