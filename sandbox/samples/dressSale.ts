/** The garment sale. */
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';

export const DressSale = () => {
  // Pictures have no back office to ask for prices.
  RechargeProxy.re.requestRechargeProducts = () => Promise.resolve();
};
