/** List entry for an item in the shop of the welcome feast. It costs coins or other items. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { GoodsItemUI } from '../../../../gen/ui/ui/feast/item/GoodsItemUI';
import { FeastProxy } from '../../../../model/feast/FeastProxy';
import type { ReceptionShopRef } from '../../../../model/feast/receptionTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { askPrice } from '../askPrice';
import { isForCoins } from '../RPFeastCtrl';

/** Value of `resetType` for items that have a daily purchase limit. */
const DAILY = 1;

/**
 * Draws a shop row and buys one piece per tap. setData() keeps the row for buy(), which reads it
 * again when the player taps. The number already bought comes from FeastProxy, not from the row,
 * so the entry has to be drawn again to show a purchase.
 */
export class GoodsItem extends GoodsItemUI {
  override $varName = 'GoodsItem';
  private row!: ReceptionShopRef;

  constructor() {
    super();
    this.btn.on(NodeEvent.Tap, this, this.buy);
  }

  setData(row: ReceptionShopRef) {
    this.row = row;
    const { refId, name, reward, feastScore, cost, resetType, count } = row;
    const bought = FeastProxy.re.getShopInfoCount(refId);
    // Only the first item of the cost is shown. With no cost there is no price, so the icon is
    // hidden and a fixed text replaces the number.
    const [price] = ItemUtils.design2itemList(cost);
    this.item.setData(ItemUtils.design2itemList(reward)[0] ?? null);
    this.lblName.text = name;
    this.lblScore.text = `+${feastScore}`;
    this.imgCost.skin = price?.getItemIcon() ?? '';
    this.imgCost.visible = !!price;
    this.lblCost.text = price ? MathUtil.brief(price.count) : Lang.p992;
    this.lblDesc.text = resetType === DAILY ? Lang.p991 : Lang.p872;
    this.lblLimit.text = `${bought}/${count}`;
    // With a limit of 3, the button is there at 2/3; at 3/3 it gives way to the sold-out picture.
    this.btn.visible = bought < count;
    this.imgOver.visible = bought >= count;
    RPMgr.setIcon(bought < count && isForCoins(cost), this.btn);
  }

  private buy() {
    const { refId, cost, name } = this.row;
    // Holds the id read at the tap, so confirming the price later buys this item even if the entry
    // shows another one by then.
    const send = () => FeastProxy.re.sendReceptionShopBuy(refId, 1);
    if (cost) askPrice(cost, `${Lang.p118}${name}`, send);
    else send();
  }
}
