/**
 * Opens the payment puzzle (良辰拼图), where players pay on several days to uncover pictures. Players tap a button on the
 * city screen, or a link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open } from '../jump/ways';

export const payPuzzleEntry = new ActivityEntry({
  kind: Kind.PayPuzzle,
  functions: [eFnId.PayPuzzle],
  face: 'first',
  ways: { [eGetWay.PayPuzzle]: during(Kind.PayPuzzle, open('PayPuzzleMain')) },
});
