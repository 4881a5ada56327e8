/**
 * Sample data with which `npm run shot` draws the screens of the growth funds. Players buy a fund once, and then claim
 * a reward for each goal that they reach.
 */
import { GrowFundProxy } from '../../src/model/growFund/GrowFundProxy';

/** Claims the first free reward of a growth fund, and buys the fund if `isBought` is true. */
function invest(isBought: boolean) {
  const { re } = GrowFundProxy;
  re.init();
  const [activityId] = re.getActivityIdsByType(1);
  const info = re.getFundInfo(activityId);
  if (info) Object.assign(info, { buy: isBought, freeReceivedId: [101], receivedId: isBought ? [101] : [] });
  return activityId;
}

export const GrowFundView = () => void invest(false);
export const GrowFundView$bought = () => void invest(true);
export const GrowFundView$clothes = () => {
  const { re } = GrowFundProxy;
  re.init();
  re.getTypes = () => [3, 1];
};
export const GrowFundInvestView = () => [invest(false), () => {}] as const;
