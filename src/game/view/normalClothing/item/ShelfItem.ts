/** Base class of list entries that show an item on a shelf, with its price and how many can still be bought. */
import { ShopItemBuyTypeLang } from '../../../../core/defs/Labels';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { NormalClothingShopItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingShopItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showStack } from '../../common/component/showStack';
import { dressButton } from '../../common/dressButton';

/** How many items are on each shelf. */
const PER_PLANK = 3;

export interface ShelfGoods {
  index: number;
  reward: ItemVO;
  cost: ItemVO;
  /** Period of the purchase limit, for example a day. */
  limitType: number;
  /** How many the player can still buy in this period. */
  canBuyMax: number;
  /** Purchase limit for each period. */
  limit: number;
  noLimit?: boolean;
  sellout: boolean;
}

/** Buy button of an item on the shelf: its label, its badge, and the request that it sends. */
interface Sale {
  label: string;
  hasBadge?: boolean;
  /** True if the offer has ended with its activity. */
  isOver?: boolean;
  buy(count: number): unknown;
}

export const limitText = (type: number, left: number, limit: number) =>
  `${ShopItemBuyTypeLang[type] ?? Lang.zz40}${left}/${limit}`;

export abstract class ShelfItem extends NormalClothingShopItemUI {
  private goods: ShelfGoods | null = null;
  private sale!: Sale;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
  }

  protected show(goods: ShelfGoods, sale: Sale) {
    this.goods = goods;
    this.sale = sale;
    const { reward, cost, sellout, noLimit, limitType, canBuyMax, limit } = goods;
    this.imgShelf.visible = goods.index % PER_PLANK === 0;
    this.lbName.text = reward.itemName;
    this.lbName.color = reward.orderColor;
    this.item.setData(reward);
    showStack(this.imgCost, this.lbCost, cost);
    this.lbLimit.text = noLimit ? '' : limitText(limitType, canBuyMax, limit);
    const isOff = sellout || !!sale.isOver;
    dressButton(this.btnBuy, isOff ? 'off' : 'main', sellout ? Lang.zz35 : isOff ? Lang.p362 : sale.label);
    this.btnBuy.gray = isOff;
    RPMgr.setIcon(!!sale.hasBadge && !sellout, this.btnBuy);
  }

  private onBuy(event: PointerEvent) {
    const { goods, sale } = this;
    if (!goods) return;
    if (goods.sellout) return UIHelper.showTips(Lang.p344);
    if (sale.isOver) return UIHelper.showTips(Lang.p510);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([goods.cost], event)) return;
    const buy = (count: number) => {
      if (!ItemUtils.checkAndShowConsumeEnough([goods.cost], count)) return;
      sale.buy(count);
    };
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [goods.reward, goods.cost, buy, null, goods.canBuyMax]);
  }
}
