/** Button on the city screen for the payment puzzle (良辰拼图), and links from other screens to it. */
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
