/** List entry for a pack in the shop of the welcome feast. It is free or costs real money. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { PackItemUI } from '../../../../gen/ui/ui/feast/item/PackItemUI';
import { FeastProxy } from '../../../../model/feast/FeastProxy';
import type { ReceptionShopRef } from '../../../../model/feast/receptionTables';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { showGoods } from '../rankFace';

/** Vertical positions of the button: for packs with a price, and for free ones. */
const [SOLD_AT, FREE_AT] = [229, 245];

export class PackItem extends PackItemUI {
  override $varName = 'PackItem';
  private row!: ReceptionShopRef;

  constructor() {
    super();
    this.btn.on(NodeEvent.Tap, this, this.buy);
  }

  private get product() {
    const { productId } = this.row;
    return productId ? RechargeProxy.re.getRechargeVOByProductId(productId) : null;
  }

  setData(row: ReceptionShopRef) {
    this.row = row;
    const { refId, name, count, feastScore, reward, productId } = row;
    const { product } = this;
    const bought = FeastProxy.re.getShopInfoCount(refId);
    const isLeft = bought < count;
    this.lblTitle.text = name;
    this.lblNum.text = `(${bought}/${count})`;
    this.lblScore.text = `+${feastScore}`;
    this.lblVip.text = product && isLeft ? StringUtil.format(Lang.m76, product.payConfig.vipExp) : '';
    showGoods(this.list, reward);
    this.btn.label = priceOf(productId, product?.payConfig.price);
    this.btn.y = product ? SOLD_AT : FREE_AT;
    this.btn.visible = isLeft;
    this.marker.setImgZh(!!product);
    this.imgOver.visible = !isLeft;
    RPMgr.setIcon(!productId && isLeft, this.btn);
  }

  private buy() {
    const { product, row } = this;
    if (!row.productId) {
      FeastProxy.re.sendReceptionShopBuy(row.refId, 1);
      return;
    }
    if (!product) return;
    RechargeProxy.re.requestGetGameOrderId(product);
  }
}

/** Returns the text of the button: the price, "free", or "buy" while the price in real money is loading. */
const priceOf = (productId: number, price: number | undefined) =>
  price === undefined ? (productId ? Lang.p118 : Lang.p992) : `${Lang.local_money_signal}${price}`;
