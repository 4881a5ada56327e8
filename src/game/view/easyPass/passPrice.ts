/** Price of the advanced battle pass, and the VIP experience that the player gets for buying it. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Label } from '../../../engine';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';

/** Returns the product that players buy to get the advanced pass, or null if the operator's product list lacks it. */
export const passProduct = () =>
  RechargeProxy.re.getRechargeVOByProductId(EasyPassProxy.re.getTypeRef()?.productId ?? 0);

export function showPassPrice(price: Label, vip: Label) {
  const config = passProduct()?.payConfig;
  price.text = `${Lang.local_money_signal}${config?.price ?? 0}`;
  vip.text = StringUtil.format(Lang.xf71, config?.vipExp ?? 0);
}
