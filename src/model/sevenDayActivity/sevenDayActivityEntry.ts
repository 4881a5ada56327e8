/**
 * Opens the seven-day festival (七日庆典), where players do each day's tasks for rewards. Players tap a button on the city
 * screen, or a link on another screen.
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
