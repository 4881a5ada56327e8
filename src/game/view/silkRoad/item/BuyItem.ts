/**
 * List entry for trade goods that the player's caravan can buy in the current city: price, stock, and the cities that
 * pay most.
 */
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { BuyItemUI } from '../../../../gen/ui/ui/silkRoad/item/BuyItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { SilkRoadProxy } from '../../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRoadUtil } from '../../../../model/silkRoad/SilkRoadUtil';
import { showBestCities } from './bestCities';

/**
 * Shows one kind of goods and buys a single unit per tap. `setData` stores the id that `stock` and
 * `buy` rely on, then derives the labels and the state of the button. `buy` checks space and money
 * again, because both may have changed since the entry was drawn.
 */
const { SILK_ROAD_COIN1: MONEY } = eItem;

export class BuyItem extends BuyItemUI {
  override $varName = 'BuyItem';
  private itemRefId = 0;

  constructor() {
    super();
    this.uiItem.isSilkRoadItem = true;
    ClickEffect.onTap(this.btnBuy, this, this.buy);
  }

  setData(itemRefId: number) {
    this.itemRefId = itemRefId;
    const item = new ItemVO(itemRefId);
    this.uiItem.setData(item);
    this.lbName.text = item.itemName;
    this.lbName.color = item.orderColor;
    const isKnown = SilkRoadUtil.isPriceKnown(itemRefId);
    const price = SilkRoadUtil.getPrice(itemRefId);
    const money = new ItemVO(MONEY, price);
    this.imgPrice.skin = money.getItemIcon();
    this.lbPrice.text = isKnown ? MathUtil.brief(price) : '…';
    // Needs `itemRefId` to be set already, because `stock` reads the field.
    const left = this.stock();
    this.lbStock.text = `存货 ${left}`;
    this.imgSold.visible = !left;
    // Goods with an unknown price can't be bought, even if they are in stock.
    this.btnBuy.visible = left > 0 && isKnown;
    this.btnBuy.gray = !money.isEnough;
    this.btnBuy.label = money.isEnough ? Lang.p118 : Lang.w262;
    showBestCities(this.listCity, this.lbPlaces, itemRefId);
  }

  /**
   * Subtracts what was already bought in the current city from the configured amount: 20 minus 5
   * leaves 15. A missing record counts as 0.
   */
  private stock() {
    const { re } = SilkRoadProxy;
    const bought = re.getCityInfo(re.getCurCity())?.itemRepertory.find(({ itemId }) => itemId === this.itemRefId);
    return (SilkRoadRefMgr.it.getItemRef(this.itemRefId)?.repertory ?? 0) - (bought?.buyCount ?? 0);
  }

  private async buy() {
    // Keeps the id for the time after the request, when `setData` may have given this entry other
    // goods.
    const { itemRefId } = this;
    if (SilkRoadProxy.re.getItemCount() >= SilkRoadUtil.getTotal()) return UIHelper.showTips(Lang.w105);
    const price = SilkRoadUtil.getPrice(itemRefId);
    if (!ItemUtils.checkAndShowConsumeEnough([new ItemVO(MONEY, price)])) return;
    try {
      await SilkRoadProxy.re.send7003({ itemRefId, price, count: 1 });
      UIHelper.showTips(Lang.p305);
    } catch {
      // The server may have refused the purchase because the price has changed. Requests the new price.
      SilkRoadProxy.re.send7013(itemRefId);
    }
  }
}
