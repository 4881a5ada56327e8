/**
 * Two offers for real money that aren't built yet. Their buttons on the city screen are hidden, and links to the offers
 * only show a message.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { Lang } from '../../core/text/Lang';
import { callNamed } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, asRunning } from '../activity/ActivityEntry';
import { same, tell } from '../jump/ways';

const slots = [eFnId.DirectBuy, eFnId.DirectBuy1];
const slotOf = (fnId: number) => slots.indexOf(fnId) + 1;

export const directBuyEntry = new ActivityEntry({
  kind: Kind.DirectPurchaseNew,
  functions: slots,
  find: (fnId) => asRunning(callNamed('DirectBuyProxy', 'getActivityId', slotOf(fnId))),
  isShown: ({ refId }) => !!callNamed('DirectBuyProxy', 'isOpen', slotOf(refId)),
  ways: same(
    [eGetWay.DirectBuy, eGetWay.DirectBuy1],
    tell(() => Lang.p4),
  ),
});
