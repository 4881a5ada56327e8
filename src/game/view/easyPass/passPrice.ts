/** What the advanced pass costs, and the VIP experience that it brings. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Label } from '../../../engine';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';

/** Null while the operator's list lacks it. */
export const passProduct = () =>
  RechargeProxy.re.getRechargeVOByProductId(EasyPassProxy.re.getTypeRef()?.productId ?? 0);

export function showPassPrice(price: Label, vip: Label) {
  const config = passProduct()?.payConfig;
  price.text = `${Lang.local_money_signal}${config?.price ?? 0}`;
  vip.text = StringUtil.format(Lang.xf71, config?.vipExp ?? 0);
}
