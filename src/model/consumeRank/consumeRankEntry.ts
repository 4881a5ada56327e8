/**
 * Opens the item contests (烟花盛会) from buttons on the city screen, and from links on other screens. Players use special
 * items there to reach a better rank. Up to four contests can take place at once.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, asRunning } from '../activity/ActivityEntry';
import { type Jump, open, same, through, when } from '../jump/ways';
import { LimitTimeConsumeProxy } from './LimitTimeConsumeProxy';

const slots = through(eFnId.limitTimeConsume1, eFnId.limitTimeConsume4);
/** The city screen has four contest buttons. Returns which of them belongs to the feature `fnId`, from 1 to 4. */
const slotOf = (fnId: number) => slots.indexOf(fnId) + 1;

const jumps = [
  eGetWay.LIMIT_TIME_CONSUME_1,
  eGetWay.LIMIT_TIME_CONSUME_2,
  eGetWay.LIMIT_TIME_CONSUME_3,
  eGetWay.LIMIT_TIME_CONSUME_4,
];

/**
 * Returns the activity ID of the contest that a link opens. The link may contain that ID, or the ID of an item that the
 * contest sells.
 */
function meant({ id, extra }: Jump) {
  if (typeof extra !== 'number') return extra;
  const { re } = LimitTimeConsumeProxy;
  return re.getActivityIdByItem(extra) ?? re.getActivityId(jumps.indexOf(id) + 1);
}

export const consumeRankEntry = new ActivityEntry({
  kind: Kind.LimitRankActivity,
  functions: slots,
  find: (fnId) => asRunning(LimitTimeConsumeProxy.re.getActivityId(slotOf(fnId))),
  isShown: ({ refId }) => LimitTimeConsumeProxy.re.isOpen(slotOf(refId)),
  face: 'own',
  ways: same(
    jumps,
    when(
      (jump) => LimitTimeConsumeProxy.re.getInfo(String(meant(jump) ?? '')),
      open('LimitTimeConsumeRankView', (jump) => [meant(jump), null, jump.id]),
    ),
  ),
});
