/** Shows prices in real money, and orders products that cost real money. */
import { Lang } from '../../../core/text/Lang';
import type { Button } from '../../../engine';
import type { WxAndIosScript } from '../../../mg/view/common/WxAndIosScript';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import type { CmdPayType } from '../../../runtime/net/protocol/enums';

/** Returns a product's price with the currency sign. Empty if the product is unknown or hasn't loaded yet. */
export function moneyPrice(productId: number) {
  const config = RechargeProxy.re.getRechargeVOByProductId(productId)?.payConfig;
  return config ? `${Lang.local_money_signal}${config.price}` : '';
}

/** Orders a product. If `payType` is missing, the product's own type is used. */
export function orderProduct(productId: number, payType?: CmdPayType) {
  const product = RechargeProxy.re.getRechargeVOByProductId(productId);
  if (!product) return UIHelper.showTips(Lang.p356);
  RechargeProxy.re.requestGetGameOrderId(product, payType);
}

/**
 * Shows the price of a pack on its button, or that the player has already bought it.
 * `mark` is a small sign beside prices in real money.
 */
export function showPrice(button: Button, mark: WxAndIosScript, productId: number, isBought: boolean) {
  const price = moneyPrice(productId);
  mark.setImgZh(!isBought && !!price);
  button.label = isBought ? Lang.y42 : price;
  button.gray = isBought;
}
