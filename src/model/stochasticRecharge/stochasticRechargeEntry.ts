/**
 * Opens the daily payment goal (今日豪礼), where players get a reward if they pay the day's sum. Players tap a button on
 * the city screen, or a link on another screen. The button disappears after the player has claimed the day's reward.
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
