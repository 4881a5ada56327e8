/** Goods for money, as the buttons of offers name their price and order them. */
import { Lang } from '../../../core/text/Lang';
import type { Button } from '../../../engine';
import type { WxAndIosScript } from '../../../mg/view/common/WxAndIosScript';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import type { CmdPayType } from '../../../runtime/net/protocol/enums';

/** Empty while the list of products isn't in, and for what isn't on it. */
export function moneyPrice(productId: number) {
  const config = RechargeProxy.re.getRechargeVOByProductId(productId)?.payConfig;
  return config ? `${Lang.local_money_signal}${config.price}` : '';
}

/** Without a pay type, the product's own goes with the order. */
export function orderProduct(productId: number, payType?: CmdPayType) {
  const product = RechargeProxy.re.getRechargeVOByProductId(productId);
  if (!product) return UIHelper.showTips(Lang.p356);
  RechargeProxy.re.requestGetGameOrderId(product, payType);
}

/** A pack's button: its price with the currency's mark, or that she has it. */
export function showPrice(button: Button, mark: WxAndIosScript, productId: number, isBought: boolean) {
  const price = moneyPrice(productId);
  mark.setImgZh(!isBought && !!price);
  button.label = isBought ? Lang.y42 : price;
  button.gray = isBought;
}
