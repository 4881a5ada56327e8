/**
 * List entry for trade goods that the player's caravan can sell in the current city: price, profit, and the cities that
 * pay most.
 */
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdSilkRoadItem } from '../../../../gen/proto/silkRoad_pb';
import { SaleItemUI } from '../../../../gen/ui/ui/silkRoad/item/SaleItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemVO } from '../../../../model/item/ItemVO';
import { SilkRoadProxy } from '../../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadUtil } from '../../../../model/silkRoad/SilkRoadUtil';
import { showBestCities } from './bestCities';

/**
 * Fills an entry from one parcel and sells it piece by piece. `setData` has to come before a tap,
 * because `sell` reads the parcel stored there. Both ask SilkRoadUtil for the profit, and `sell`
 * asks again on the tap, so a sale depends on the profit at that moment.
 */
const [GAIN, LOSS] = ['#3c8a4a', '#e13e3e'];

export class SaleItem extends SaleItemUI {
  override $varName = 'SaleItem';
  private parcel!: CmdSilkRoadItem;

  constructor() {
    super();
    this.uiItem.isSilkRoadItem = true;
    ClickEffect.onTap(this.btnSale, this, this.sell);
  }

  setData(parcel: CmdSilkRoadItem) {
    this.parcel = parcel;
    const { itemRefId, count, price } = parcel;
    const item = new ItemVO(itemRefId, count);
    this.uiItem.setData(item);
    this.lbName.text = item.itemName;
    this.lbName.color = item.orderColor;
    this.imgPrice.skin = this.imgProfit.skin = new ItemVO(eItem.SILK_ROAD_COIN1).getItemIcon();
    const isKnown = SilkRoadUtil.isPriceKnown(itemRefId);
    const profit = SilkRoadUtil.getProfit(parcel);
    // The parcel's price plus the profit is what a sale brings: 120 and a profit of 30 show 150.
    // Without a known price, both labels show an ellipsis.
    this.lbPrice.text = isKnown ? MathUtil.brief(Math.floor(price + profit)) : '…';
    this.lbProfit.text = isKnown ? `${profit > 0 ? '+' : ''}${profit}` : '…';
    this.lbProfit.color = profit > 0 ? GAIN : LOSS;
    this.btnSale.visible = isKnown;
    // A gray button still takes taps: `sell` then shows a tip instead of sending. A profit of 0
    // can be sold, though its label has the LOSS color.
    this.btnSale.gray = profit < 0;
    showBestCities(this.listCity, this.lbPlaces, itemRefId);
  }

  private sell() {
    const { itemRefId, price, index } = this.parcel;
    if (SilkRoadUtil.getProfit(this.parcel) < 0) return UIHelper.showTips(Lang.w267);
    SilkRoadProxy.re.send7019([{ itemRefId, price, index, count: 1 }]);
  }
}
