/**
 * Sample data with which `npm run shot` draws the screen of the benefit packs. Players can buy some of these packs only
 * after others.
 */
import { LimitBeneProxy } from '../../src/model/limitBenefits/LimitBeneProxy';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';

export const LimitBeneView = async () => void (await RechargeProxy.re.requestRechargeProducts());
export const LimitBeneView$bought = async () => {
  await RechargeProxy.re.requestRechargeProducts();
  const bought = [
    [1, 1],
    [2, 3],
    [3, 1],
  ];
  const infos = bought.map(([refId, count]) => ({ refId, count }));
  LimitBeneProxy.re.getLimitBeneVO().setCmdLimitBenefitsVOs(infos as never);
};
