/** Button on the city screen for the total payment rewards (累充豪礼), and links from other screens to it. */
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
