/**
 * Opens the screen of the daily payment goal (今日豪礼) from a button on the city screen, and from links on other screens.
 * In this activity, players get a reward if they pay the day's sum. The button disappears after they have claimed it.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, isRunning, open } from '../jump/ways';
import { StochasticRechargeProxy } from './StochasticRechargeProxy';
import { StochasticRechargeRefMgr } from './StochasticRechargeRefMgr';

function hasReward() {
  const { re } = StochasticRechargeProxy;
  const row = StochasticRechargeRefMgr.it.getRef();
  return !re.isRecharge() || (!!row && re.isCanReward(row.refId));
}

export const stochasticRechargeEntry = new ActivityEntry({
  kind: Kind.StochasticRechargeActivity,
  functions: [eFnId.StochasticRecharge],
  isShown: () => isRunning(Kind.StochasticRechargeActivity) && hasReward(),
  ways: {
    [eGetWay.StochasticRecharge]: during(Kind.StochasticRechargeActivity, open('StochasticRechargeMain')),
  },
});
