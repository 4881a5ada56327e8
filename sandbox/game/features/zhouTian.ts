/** Server side of the treasure tasks: players do tasks, and claim the reward of each task once. */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type { ZhouTianJinBaoRef } from '../../../src/model/zhouTian/zhouTianTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { type Stack, stacks } from '../../tables/support/stacks';
import { checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { claimIn, kindsOf, leftOf, taskIn } from '../roundTasks';

/**
 * Runs a recurring activity in which players complete tasks and claim a reward for each. The task
 * list is defined here and serves both as the activity's data table and as the input for the
 * shared helpers that track progress. Claims are stored per round, and `infoOf` combines them with
 * the progress for replies and for messages to the player.
 */
const { ZhouTianJinBao } = CmdEnumActivityType;
const { ZhaoMuQuan, DIAMONDS, GOLD, SILVER_SURFACE, GOLD_SURFACE, CLOTH } = eItem;

/**
 * Builds one table row from short arguments. The condition is stored as JSON text, so `['visitor',
 * 20]` becomes `{"type":"visitor","target":20}`.
 */
const task = (
  refId: number,
  desc: string,
  [type, target]: readonly [string, number],
  targetLocation: eGetWay,
  ...reward: Stack[]
): ZhouTianJinBaoRef => ({
  refId,
  desc,
  targetLocation,
  finishCondition: JSON.stringify({ type, target }),
  reward: stacks(...reward),
});

/**
 * `refId` is what a claim request sends as `taskId`, so each row needs its own.
 */
const rows = [
  task(1, '接待20位访客', ['visitor', 20], eGetWay.LeafEvent, [DIAMONDS, 20], [GOLD, 1_000]),
  task(2, '接待60位访客', ['visitor', 60], eGetWay.LeafEvent, [DIAMONDS, 40], [SILVER_SURFACE, 2]),
  task(3, '为店铺招募100位伙计', ['hire', 100], eGetWay.BUILDING_RECRUIT, [DIAMONDS, 30], [GOLD, 2_000]),
  task(4, '提升门客50级', ['train', 50], eGetWay.TALENT, [DIAMONDS, 30], [GOLD_SURFACE, 1]),
  task(5, '招募门客15次', ['recruit', 15], eGetWay.TalentRecruit, [DIAMONDS, 40], [ZhaoMuQuan, 2]),
  task(6, '在商店购物10次', ['purchase', 10], eGetWay.Diamond_Shop, [DIAMONDS, 30], [CLOTH, 2]),
  task(7, '在许愿树下许愿20次', ['wish', 20], eGetWay.DIAMOND_WISH, [DIAMONDS, 40], [CLOTH, 3]),
];
/**
 * Repeats the finish condition under the name `condition` for the task helpers, in copies, so that
 * `rows` keeps the shape of the published table.
 */
const tasks = rows.map((row) => ({ ...row, condition: row.finishCondition }));

/**
 * Starts as an empty list for a round in which the player has no state yet.
 */
const claimedIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<number[]>(server, player, round, () => []);

const infoOf = (server: GameServer, player: Player, round: Round) => ({
  activityId: round.activityId,
  zhouTianTaskInfos: tasks.map((task) => taskIn(server, player, round, task, claimedIn(server, player, round))),
});

export const activities: Feature['activities'] = {
  treasureTasks: {
    type: ZhouTianJinBao,
    shown: { activityName: '周天进宝' },
    played: 5 * Day,
    pause: 2 * Day,
    counts: kindsOf(tasks),
    // Sends the whole task list of the round rather than only the task that moved, so the client
    // can replace what it shows.
    counted(server, player, round) {
      server.tell(player, CmdCode.ZhouTianTaskBc, { zhouTianActivityTaskInfo: infoOf(server, player, round) });
    },
    // Works from the same tasks and claims as the claim request, so a reward that was already
    // claimed is not left over here.
    unclaimed: (server, player, round) => leftOf(server, player, round, tasks, claimedIn(server, player, round)),
    tables: {
      zhouTianJinBaoRef: rows,
      zhouTianJinBaoConfigRef: [
        { refId: 1, desc1: '周天运转，财宝自来', desc2: '完成任务即可领取，领尽为止', fnRefId: eFnId.ZhouTian },
      ],
    },
  },
};

export const handlers: Handlers = {
  // Without an activity id, or with 0, the reply covers every round that `roundsOf` returns;
  // otherwise only the matching one. An unknown id gives an empty list, not an error.
  [CmdCode.ZhouTianJinBaoInfo]: ({ activityId }, { server, player }) => ({
    zhouTianActivityTaskInfos: roundsOf(server, ZhouTianJinBao)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => infoOf(server, player, round)),
  }),

  [CmdCode.ZhouTianJinBaoTaskReward]({ activityId, taskId = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, ZhouTianJinBao, activityId);
    const claimed = claimedIn(server, player, round);
    // An unknown task id gives `undefined` here, which is passed on to `claimIn` without a check
    // of its own.
    const task = tasks.find(({ refId }) => refId === taskId);
    // The claim has to come before `infoOf` in the next step, so that the reply describes the task
    // as it is afterwards.
    const rewards = call.give(claimIn(server, player, round, task, claimed));
    // Builds the information for all tasks of the round and picks out the requested one, which
    // keeps its form identical to that in the full list.
    const zhouTianTaskInfo = infoOf(server, player, round).zhouTianTaskInfos.find((info) => info.taskId === taskId);
    return { activityId, zhouTianTaskInfo, rewards };
  },
};
