/**
 * Opens the total payment rewards (累充豪礼) from a button on the city screen, and from links on other screens. Players get
 * these rewards for all payments during the activity.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open } from '../jump/ways';

export const cumulativeChargeEntry = new ActivityEntry({
  kind: Kind.DyCumulativeCharge,
  functions: [eFnId.DyCumulativeCharge],
  face: 'first',
  ways: { [eGetWay.DyCumulativeCharge]: during(Kind.DyCumulativeCharge, open('DyCumulativeChargeView')) },
});
