/**
 * Opens the screen with rewards for a player's total payments (累充豪礼) from a button on the city screen, and from links
 * on other screens. Players can claim a reward when the sum of their payments during the activity is high enough.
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
