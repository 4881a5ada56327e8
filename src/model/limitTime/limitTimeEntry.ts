/**
 * Opens the limited-time goals (限时活动) from a button on the city screen, and from links on other screens. Players get
 * rewards if they reach these goals within some days.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open } from '../jump/ways';
import { DyLimitTimeActivityProxy } from './DyLimitTimeActivityProxy';

export const limitTimeEntry = new ActivityEntry({
  kind: Kind.DyLimitRewardActivity,
  functions: [eFnId.limitActivity],
  isShown: () => DyLimitTimeActivityProxy.re.checkIsShowUI(),
  face: 'first',
  ways: { [eGetWay.LIMIT_TIME_ACTIVTY]: open('DyLimitTimeActivityDialog') },
});
