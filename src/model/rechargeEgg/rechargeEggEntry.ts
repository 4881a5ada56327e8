/** Button on the city screen for the payment multiplier (充值扭蛋), and links from other screens to it. */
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
