/** Where players find the consumption ranks of one server, in four slots. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, asRunning } from '../activity/ActivityEntry';
import { type Jump, open, same, through, when } from '../jump/ways';

const slots = through(eFnId.limitTimeConsume1, eFnId.limitTimeConsume4);
const slotOf = (fnId: number) => slots.indexOf(fnId) + 1;

/** The jump names the activity, or an item that its shop holds. */
function meant({ extra }: Jump) {
  if (typeof extra !== 'number') return extra;
  return callByName('LimitTimeConsumeProxy', 'getActivityIdByItem', extra) as string | null | undefined;
}

export const consumeRankEntry = new ActivityEntry({
  kind: Kind.LimitRankActivity,
  functions: slots,
  find: (fnId) => asRunning(callByName('LimitTimeConsumeProxy', 'getActivityId', slotOf(fnId))),
  isShown: ({ refId }) => !!callByName('LimitTimeConsumeProxy', 'isOpen', slotOf(refId)),
  face: 'own',
  ways: same(
    [
      eGetWay.LIMIT_TIME_CONSUME_1,
      eGetWay.LIMIT_TIME_CONSUME_2,
      eGetWay.LIMIT_TIME_CONSUME_3,
      eGetWay.LIMIT_TIME_CONSUME_4,
    ],
    when(
      (jump) => callByName('LimitTimeConsumeProxy', 'getInfo', meant(jump)),
      open('LimitTimeConsumeRankView', (jump) => [meant(jump), null, jump.id]),
    ),
  ),
});
