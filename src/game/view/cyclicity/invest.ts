/** The investment of the lantern fair (走马灯会): the player pays once, and gets a reward on each day of the activity. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../model/cyclicity/CyclicityActivityProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
export const constantOf = (key: 'InvestmentProductId' | 'InvestmentReward') =>
  CyclicityActivityProxy.re.getRef('cyclicityActivityConstantRef').find(({ refId }) => refId === key)?.value;

export function investmentProduct() {
  const productId = Number.parseInt(constantOf('InvestmentProductId') ?? '', 10) || 0;
  return productId > 0 ? RechargeProxy.re.getRechargeVOByProductId(productId) : null;
}

/** Buys the investment after the player has confirmed the price. */
export function invest() {
  const { activity, buyInvestment } = CyclicityActivityProxy.re;
  if ((activity?.getSurplusTime ?? 0) <= 0) return UIHelper.showTips(Lang.p510);
  if (buyInvestment) return UIHelper.showTips(Lang.y42);
  const product = investmentProduct();
  if (!product) return UIHelper.showTips(Lang.p356);
  const question = StringUtil.format(Lang.Lang.lb74, product.payConfig.price, Lang.y48, product.name);
  UIHelper.showConfirmView(question, () => RechargeProxy.re.requestGetGameOrderId(product));
}
