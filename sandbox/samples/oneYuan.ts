/** Sample data with which `npm run shot` draws the screens where players get rewards for a payment of one yuan. */
import { Day } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { OneYuanDisappearProxy } from '../../src/model/oneYuan/OneYuanDisappearProxy';
import { OneYuanNobleProxy } from '../../src/model/oneYuan/OneYuanNobleProxy';
import type { OneYuanOfferProxy } from '../../src/model/oneYuan/OneYuanOfferProxy';
import { OneYuanProxy } from '../../src/model/oneYuan/OneYuanProxy';

/**
 * Takes the first key of the map as the activity id. If the map is empty, the result is undefined.
 */
const first = ({ activityMap }: OneYuanOfferProxy) => [...activityMap.keys()][0];

export const OneYuanMainView = () => first(OneYuanProxy.re);
export const OneYuanMainView$bought = () => {
  // Needs at least one activity in the map, because `state.take` would throw on undefined. The
  // first value belongs to the first key, so this is the same activity that `first` picks for the
  // unbought screen.
  const [state] = OneYuanProxy.re.activityMap.values();
  const buyTime = BigInt(TimerUtils.serverTime - Day);
  state.take({ activityId: state.activityId, hasPurchased: true, buyTime, claimedRefIds: [1] });
  return state.activityId;
};
export const OneYuanNobleMainView = () => first(OneYuanNobleProxy.re);
export const OneYuanDisappearMainView = () => first(OneYuanDisappearProxy.re);
