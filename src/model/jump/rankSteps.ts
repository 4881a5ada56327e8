/** The jumps to ranks of what players spend, which first have to find out which of them is meant. */
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { proxyOf } from './steps';
import { isRunning, type Jump, open, push, type Way, when } from './ways';

interface RankType {
  refId: number;
  /** Above 0 while it counts. */
  open: number;
}

const RANK = 'LimitTimeConsumeRankView';
const SERVERS_RANK = 'KfLimitTimeConsumeRankView';

/** The jump names the activity, or an item that its shop holds. */
function consumeActivity({ extra }: Jump) {
  if (typeof extra !== 'number') return extra;
  return callByName('LimitTimeConsumeProxy', 'getActivityIdByItem', extra) as string | null | undefined;
}

export const openConsumeRank: Way = when(
  (jump) => callByName('LimitTimeConsumeProxy', 'getInfo', consumeActivity(jump)),
  open(RANK, (jump) => [consumeActivity(jump), null, jump.id]),
);

/** Across servers: the activity that the jump names, else the first kind of rank that counts now. */
export const openServersRank =
  (type: number): Way =>
  (jump) => {
    const activity = jump.extra && callByName('DynamicActivityProxy', 'getActivityVOById', String(jump.extra));
    if (activity) return push(SERVERS_RANK, () => [type, activity])(jump);
    return when(() => isRunning(CmdEnumActivityType.kfLimitRankActivity), openFirst(type))(jump);
  };

const openFirst =
  (type: number): Way =>
  (jump) => {
    const table = proxyOf<{ kfLimitRankTypeRef: string }>('KfLimitRankProxy')?.kfLimitRankTypeRef;
    const rows = (callByName('KfLimitRankProxy', 'getRef', table, type) as RankType[] | undefined) ?? [];
    const counting = rows.find((row) => row.open > 0);
    return !counting || open(SERVERS_RANK, () => [counting.refId])(jump);
  };
