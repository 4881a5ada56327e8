/**
 * Opens the screen of the seven-day festival (七日庆典) from a button on the city screen, and from links on other screens.
 * In this activity, players do each day's tasks for rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, fromSource, isRunning, push } from '../jump/ways';
import { SevenDayActivityDyProxy } from './SevenDayActivityDyProxy';

export const sevenDayActivityEntry = new ActivityEntry({
  kind: Kind.SevenDayActivity,
  functions: [eFnId.sevenDayActivity],
  isShown: () => isRunning(Kind.SevenDayActivity) && !!SevenDayActivityDyProxy.re.getSevenDayVO()?.activityOpen(),
  ways: { [eGetWay.SEVEN_DAY_ACTIVITY]: during(Kind.SevenDayActivity, push('SevenDayActivityView', fromSource)) },
});
