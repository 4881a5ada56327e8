/**
 * Opens the payment multiplier (充值扭蛋), where players draw a ball that multiplies the diamonds of their next payment.
 * Players tap a button on the city screen, or a link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open } from '../jump/ways';

export const rechargeEggEntry = new ActivityEntry({
  kind: Kind.rechargeEgg,
  functions: [eFnId.rechargeEgg],
  face: 'first',
  ways: { [eGetWay.RECHARGE_EGG]: during(Kind.rechargeEgg, open('WelfareRechargeEggView')) },
});
