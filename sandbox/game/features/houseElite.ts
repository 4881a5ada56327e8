/** Server side of the club for paying players (贵客雅集): rewards for the payments of a day and of the whole activity. */
import { Day } from '../../../src/core/defs/Constants';
import { eHouseElite } from '../../../src/core/defs/eHouseElite';
import type { HouseEliteTaskRef } from '../../../src/model/houseElite/HouseEliteActivityVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../../src/runtime/net/protocol/enums';
import { houseEliteTasks as tasks } from '../../tables/support/houseEliteTasks';
import { checkRound, doneIn, findRound, type Round, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE } from '../refusals';
import { paidToday } from './recharge';

/**
 * Rewards payments made during an activity round: daily tasks look at today's payments, the others
 * at the round's total. stateOf alone decides how far a task is, and the client's info, the claim
 * handler and the lists of unclaimed rewards all build on it. Daily claims are kept in the
 * server's counter and the others in a list that belongs to the round.
 */
const { HouseElite } = CmdEnumActivityType;
const isDaily = ({ label }: HouseEliteTaskRef) => label === eHouseElite.HouseElite1;

/** Key under which the server counts claims of a daily reward. The count starts again each day. */
const dailyKey = ({ refId }: HouseEliteTaskRef) => `house elite ${refId}`;
const claimedIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<number[]>(server, player, round, () => []);

/**
 * Claims are checked before payments, because a claimed task still meets its payment target and
 * would otherwise look claimable again.
 */
function stateOf(server: GameServer, player: Player, round: Round, task: HouseEliteTaskRef) {
  const isClaimed = isDaily(task)
    ? server.used(player, dailyKey(task)) > 0
    : claimedIn(server, player, round).includes(task.refId);
  if (isClaimed) return TaskState.Finished;
  const paid = isDaily(task) ? paidToday(server, player) : doneIn(server, player, round, 'pay');
  // needCount is scaled by 100 before the comparison: a task with needCount 6 is achieved at 600,
  // while 599 leaves it accepted.
  return paid >= 100 * task.needCount ? TaskState.Achieved : TaskState.Accepted;
}

const infoOf = (server: GameServer, player: Player, round: Round) => ({
  tasks: tasks.map((task) => ({ refId: task.refId, state: stateOf(server, player, round, task) })),
  dailyProgress: BigInt(paidToday(server, player)),
  totalProgress: BigInt(doneIn(server, player, round, 'pay')),
});

function leftOf(server: GameServer, player: Player, round: Round, daily: boolean) {
  const left = tasks.filter(
    (task) => isDaily(task) === daily && stateOf(server, player, round, task) === TaskState.Achieved,
  );
  // Joins the reward texts into one, separated by commas. Without any rewards the empty text
  // becomes undefined.
  return left.map(({ reward }) => reward).join(',') || undefined;
}

export const activities: Feature['activities'] = {
  houseElite: {
    type: HouseElite,
    shown: { activityName: '贵客雅集' },
    played: 7 * Day,
    counts: ['pay'],
    counted(server, player, round) {
      // Each counted payment can move both totals and several tasks, so the whole info is sent
      // again.
      server.tell(player, CmdCode.HouseEliteBc, { info: infoOf(server, player, round) });
    },
    unclaimed: (server, player, round) => leftOf(server, player, round, false),
    unclaimedToday: (server, player, round) => leftOf(server, player, round, true),
    tables: { houseEliteTaskRef: tasks },
  },
};

export const handlers: Handlers = {
  [CmdCode.HouseEliteInfo]({ activityId }, { server, player }) {
    const round = findRound(server, HouseElite, activityId);
    // If no round is found, the reply has no info instead of an error.
    return { info: round && infoOf(server, player, round) };
  },

  [CmdCode.HouseEliteReward]({ activityId, refId }, call) {
    const { server, player } = call;
    const round = checkRound(server, HouseElite, activityId);
    const task = tasks.find((row) => row.refId === refId);
    if (!task) throw error(BAD_REQUEST);
    // The state separates the two refusals below: already claimed, or not paid enough.
    const state = stateOf(server, player, round, task);
    if (state === TaskState.Finished) throw error(CLAIMED);
    if (state !== TaskState.Achieved) throw error(NOT_DONE);
    // The claim must be recorded where stateOf looks for it, and before infoOf builds the reply,
    // so that the client sees the task as finished.
    if (isDaily(task)) call.use(dailyKey(task), 1);
    else claimedIn(server, player, round).push(task.refId);
    const reward = call.give(task.reward);
    return { info: infoOf(server, player, round), reward };
  },
};
