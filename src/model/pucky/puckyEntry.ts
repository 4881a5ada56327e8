/**
 * Opens the screen with mystery boxes (奇趣盲盒), which contain random rewards. Players tap a button on the city screen, or
 * a link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open } from '../jump/ways';

export const puckyEntry = new ActivityEntry({
  kind: Kind.Pucky,
  functions: [eFnId.Pucky],
  ways: { [eGetWay.PUCKY]: during(Kind.Pucky, open('PuckyView')) },
});
