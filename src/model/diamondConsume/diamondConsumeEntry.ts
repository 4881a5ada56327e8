/**
 * Opens the diamond spending rewards (千金散尽) from a button on the city screen, and from links on other screens. Players
 * get these rewards for the diamonds that they spend.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open } from '../jump/ways';

export const diamondConsumeEntry = new ActivityEntry({
  kind: Kind.DiamondConsume,
  functions: [eFnId.DiamondConsume],
  face: 'first',
  ways: { [eGetWay.DiamondConsume]: during(Kind.DiamondConsume, open('DiamondConsumeMain')) },
});
