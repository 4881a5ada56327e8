/**
 * Opens the climbing tower (凌云塔) from a button on the city screen, and from links on other screens. In the tower,
 * players beat guards and take treasures. The button disappears when all stages are passed.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { isRunning, open } from '../jump/ways';
import { ClimbingProxy } from './ClimbingProxy';

export const climbingEntry = new ActivityEntry({
  kind: Kind.Climbing,
  functions: [eFnId.Climbing],
  isShown: () => isRunning(Kind.Climbing) && ClimbingProxy.re.getClimbingVO()?.isClearance() === false,
  ways: { [eGetWay.Climbing]: open('ClimbingMainView') },
});
