/**
 * Server side of the battle pass (通行证): daily and weekly tasks raise its level. Each level gives rewards, among
 * them tokens to exchange for items.
 */
import { Day } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdDynamicEasyPassInfo } from '../../../src/gen/proto/easyPass_pb';
import type { CmdTaskVO } from '../../../src/gen/proto/task_pb';
import type { EasyPassTaskRef } from '../../../src/model/easyPass/easyPassTables';
import type { FinishCondition } from '../../../src/model/task/MainTaskRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import {
  CmdEasyPassBuyType,
  CmdEnumActivityType,
  CmdPayType,
  CmdTaskType,
  TaskState,
} from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import {
  easyPassDailyTaskRef,
  easyPassExchangeRef,
  easyPassLevelRewardRef,
  easyPassTypeRef,
  easyPassWeeklyTaskRef,
  PASS_PRODUCT,
} from '../../tables/support/easyPassRound';
import { priced } from '../../tables/support/priced';
import { checkRound, findRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import { isMeant } from '../conditions';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NO_TASK, NOT_DONE, USED_UP } from '../refusals';
import { dayOf, weekOf } from '../serverZone';
import { isOpen } from './funcOpen';

/**
 * Turns counted player actions into task progress, claimed tasks into experience, and experience
 * into levels whose rewards can be claimed. `onCount` feeds the tasks, `claimTasks` and `raise`
 * move the level, and `claimLevels` hands out what a level gives. All of this works on one `Pass`
 * object per player and round, which the methods change in place. Buying the advanced pass only
 * sets a flag there, which opens a second reward on each level that has one. The leaderboard
 * compares these levels with calculated ones for simulated players.
 */
const { EasyPassActivity } = CmdEnumActivityType;
const { dynamicEasyPassDaily, dynamicEasyPassWeekly } = CmdTaskType;
const { ongoing, rewarding } = DynamicActivityState;

/**
 * The row at index `level - 1` belongs to a level, so the number of rows is also the highest
 * level.
 */
const MOST = easyPassLevelRewardRef.length;
/** Number of simulated players who are created for the leaderboard. */
const TOWN = 60;
const PAGE = 20;

interface Done {
  /** Number of the day or week to which this progress belongs. */
  period: number;
  /**
   * Can exceed the target of the task, because `onCount` keeps adding. `recordOf` cuts it down for
   * the client.
   */
  count: number;
  isClaimed: boolean;
}

interface Pass {
  level: number;
  /**
   * Experience within the current level only: `raise` subtracts what each level needs.
   */
  exp: number;
  isBought: boolean;
  /**
   * Levels whose base reward has been claimed. `plus` is the same for advanced rewards, so the two
   * can be claimed at different times.
   */
  base: number[];
  plus: number[];
  /**
   * How often each exchange was made, by the `sort` number of its row.
   */
  exchanged: Record<number, number>;
  /**
   * The key is the task's `refId` without its type, so daily and weekly tasks need different IDs.
   */
  tasks: Record<number, Done>;
}

export const activities: Feature['activities'] = {
  easyPass: {
    type: EasyPassActivity,
    shown: { activityName: '锦程通行证' },
    played: 28 * Day,
    awarded: 2 * Day,
    currency: [eItem.EASY_PASS_EXCHANGE],
    unclaimed(server, player, round) {
      const pass = passIn(server, player, round);
      // Tasks come first, because their experience can raise the level up to which rewards are
      // claimed in the next step.
      claimTasks(pass, finishedOf(server, pass, round));
      return claimLevels(pass, upTo(pass.level));
    },
    tables: {
      easyPassTypeRef,
      easyPassLevelRewardRef,
      easyPassDailyTaskRef,
      easyPassWeeklyTaskRef,
      easyPassExchangeRef,
    },
  },
};

const passIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Pass>(server, player, round, () => ({
    level: 1,
    exp: 0,
    isBought: false,
    base: [],
    plus: [],
    exchanged: {},
    tasks: {},
  }));

/** Returns an activity round and the player's battle pass in it. Refuses the request if the battle pass isn't open. */
function check({ server, player }: Call, activityId: string | undefined, phases = [ongoing]) {
  if (!isOpen(server, player, eFnId.easyPass)) throw error(CLOSED);
  const round = checkRound(server, EasyPassActivity, activityId, phases);
  return { round, pass: passIn(server, player, round) };
}

export const handlers: Handlers = {
  [CmdCode.DynamicEasyPassInfo]: ({ activityId }, { server, player }) => ({
    infos: roundsOf(server, EasyPassActivity)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => infoOf(round, passIn(server, player, round))),
  }),

  [CmdCode.DynamicEasyPassTakeLevelReward]({ activityId, level }, call) {
    const { pass } = check(call, activityId, [ongoing, rewarding]);
    // A missing level or 0 skips this test and stands for all levels reached so far.
    if (level && (level < 1 || level > pass.level)) throw error(NOT_DONE);
    const reward = claimLevels(pass, level ? [level] : upTo(pass.level));
    if (!reward) throw error(level ? CLAIMED : NOT_DONE);
    return { ...claimedOf(pass), reward: call.give(reward) };
  },

  [CmdCode.DynamicEasyPassBuyLevel]({ activityId, addLevel = 0 }, call) {
    const { pass } = check(call, activityId);
    if (addLevel < 1 || !pass.isBought) throw error(BAD_REQUEST);
    if (pass.level + addLevel > MOST) throw error(USED_UP);
    call.take(easyPassTypeRef[0].levelCost, addLevel);
    // Claims the rewards of the added levels only: from level 5 with 3 more, `upTo(8).slice(5)`
    // gives 6, 7 and 8. This must happen before the level changes, because the slice starts at the
    // old one. Rewards of earlier levels stay unclaimed.
    const reward = claimLevels(pass, upTo(pass.level + addLevel).slice(pass.level));
    pass.level += addLevel;
    return { level: pass.level, ...claimedOf(pass), reward: call.give(reward) };
  },

  [CmdCode.DynamicEasyPassExchange]({ activityId, refId = 0, count = 1 }, call) {
    const { pass } = check(call, activityId, [ongoing, rewarding]);
    // The `refId` in the request is compared with the column `sort`.
    const row = easyPassExchangeRef.find(({ sort }) => sort === refId);
    if (!row) throw error(BAD_REQUEST);
    const exchanged = (pass.exchanged[refId] ?? 0) + count;
    if (exchanged > row.count) throw error(USED_UP);
    call.take(row.cost, count);
    pass.exchanged[refId] = exchanged;
    return { exchangeInfos: exchangesOf(pass), reward: call.give(row.reward, count) };
  },

  [CmdCode.DynamicEasyPassRankListInfo]({ activityId, index = 1 }, call) {
    const { round } = check(call, activityId, [ongoing, rewarding]);
    const places = placesIn(call.server, call.player, round);
    const own = places.findIndex(({ player }) => player === call.player);
    // Pages start at 1: page 2 begins at index 20 and shows places 21 to 40. Page 0 or less gives
    // the first page.
    const start = PAGE * Math.max(0, index - 1);
    const rankInfos = places.slice(start, start + PAGE).map(({ player, level }) => ({
      playerId: player.playerId,
      playerName: player.nickname,
      playerScore: BigInt(level),
    }));
    // A player at level 1 isn't in `places`, so the rank is -1, but the score is still sent.
    const myRank = { myRank: own < 0 ? -1 : own + 1, myScore: BigInt(passIn(call.server, call.player, round).level) };
    return { myRank, rankInfos, totalSize: places.length };
  },

  [CmdCode.DynamicTaskInfoList]({ activityId, type = [] }, { server, player }) {
    const round = findRound(server, EasyPassActivity, activityId);
    const asked = tasks.filter((task) => !type.length || type.includes(task.type));
    // Without a matching round the answer is an empty list, not an error.
    return { taskInfo: round ? asked.map((task) => recordOf(server, passIn(server, player, round), round, task)) : [] };
  },

  /**
   * Claims the reward of one task or, if the request names none, of all finished tasks. The reward is always experience
   * for the battle pass.
   */
  [CmdCode.DynamicTaskReward]({ activityId, type, taskRefId }, call) {
    const { round, pass } = check(call, activityId, [ongoing, rewarding]);
    const asked = taskRefId ? tasks.filter((task) => task.type === type && task.row.refId === taskRefId) : tasks;
    if (!asked.length) throw error(NO_TASK);
    const done = finishedOf(call.server, pass, round, asked);
    // Only a request for a single task can be told that it was already claimed. If none is named,
    // the refusal is `NOT_DONE`.
    const isClaimed = taskRefId && doneOf(call.server, pass, round, asked[0]).isClaimed;
    if (!done.length) throw error(isClaimed ? CLAIMED : NOT_DONE);
    claimTasks(pass, done);
    call.tell(CmdCode.DynamicEasyPassExpChangeBc, { level: pass.level, exp: pass.exp });
    const kinds = [...new Set(done.map((task) => task.type))];
    const of = (kind: CmdTaskType) => done.filter((task) => task.type === kind).map(({ row }) => row.refId);
    return { infos: kinds.map((kind) => ({ type: kind, taskRefId: of(kind) })) };
  },
};

export const offers: Feature['offers'] = {
  [CmdPayType.dynamicEasyPassAdvanced]: {
    products: [priced(PASS_PRODUCT, '专属通行证', 6_800)],
    check(server, player) {
      const round = roundsOf(server, EasyPassActivity).find((round) => isPlayed(server, round));
      if (!round || passIn(server, player, round).isBought) throw error(USED_UP);
    },
    deliver(server, player) {
      const [round] = roundsOf(server, EasyPassActivity);
      // Also opens the advanced rewards of levels reached earlier: `plus` doesn't contain them
      // yet, so the next claim of all levels includes them.
      passIn(server, player, round).isBought = true;
      const reward = server.give(player, easyPassTypeRef[0].reward);
      server.tell(player, CmdCode.DynamicEasyPassBuyBc, { type: CmdEasyPassBuyType.EasyPassAdvancedType, reward });
    },
  },
};

// ---- battle pass levels

const upTo = (level: number) => Array.from({ length: level }, (_, index) => index + 1);

/** Claims all rewards of these levels that the player can claim now, and returns them as an item string. */
function claimLevels(pass: Pass, levels: readonly number[]): string {
  // Marks rewards as claimed while it collects them, so a second call returns nothing for them. If
  // level 3 has both rewards, a player without the advanced pass gets the base one now and, after
  // buying the pass, only the advanced one. The levels must lie between 1 and `MOST`, and the
  // caller must check that the player may claim them.
  const rewards = levels.flatMap((level) => {
    const { baseReward, advancedReward } = easyPassLevelRewardRef[level - 1];
    const base = baseReward && !pass.base.includes(level) ? [baseReward] : [];
    const plus = advancedReward && pass.isBought && !pass.plus.includes(level) ? [advancedReward] : [];
    if (base.length) pass.base.push(level);
    if (plus.length) pass.plus.push(level);
    return [...base, ...plus];
  });
  return rewards.join(',');
}

function raise(pass: Pass, exp: number) {
  pass.exp += exp;
  // One gain can pass several levels. If levels 1 and 2 need 100 and 120, then 250 experience at
  // level 1 leads to level 3 with 30 left. At the highest level the loop stops and experience just
  // piles up.
  while (pass.level < MOST && pass.exp >= easyPassLevelRewardRef[pass.level - 1].needExp) {
    pass.exp -= easyPassLevelRewardRef[pass.level - 1].needExp;
    pass.level++;
  }
}

const claimedOf = ({ base, plus }: Pass) => ({ receivedBaseReward: base, receivedAdvancedReward: plus });
/**
 * Object keys are strings, so the IDs are turned back into numbers.
 */
const exchangesOf = ({ exchanged }: Pass) =>
  Object.entries(exchanged).map(([refId, exchangeCount]) => ({ refId: Number(refId), exchangeCount }));

function infoOf({ activityId }: Round, pass: Pass): Init<CmdDynamicEasyPassInfo> {
  const { level, exp, isBought } = pass;
  return {
    activityId,
    level,
    exp,
    buyAdvancedReward: isBought,
    ...claimedOf(pass),
    exchangeInfos: exchangesOf(pass),
  };
}

// ---- tasks

interface Task {
  type: CmdTaskType;
  row: EasyPassTaskRef;
  condition: FinishCondition;
}

const read = (type: CmdTaskType) => (row: EasyPassTaskRef) => ({
  type,
  row,
  condition: JSON.parse(row.finishCondition) as FinishCondition,
});
const tasks: readonly Task[] = [
  ...easyPassDailyTaskRef.map(read(dynamicEasyPassDaily)),
  ...easyPassWeeklyTaskRef.map(read(dynamicEasyPassWeekly)),
];

/**
 * Returns the player's progress in a task. Daily tasks begin again each day and weekly ones each week, until the battle
 * pass ends.
 */
function doneOf(server: GameServer, pass: Pass, { endTime }: Round, { type, row }: Task): Done {
  // After the round ends, time stands still at its last moment, so tasks finished on the last day
  // or in the last week stay claimable. The 1 is subtracted because an end at midnight would
  // already belong to the next day.
  const period = (type === dynamicEasyPassDaily ? dayOf : weekOf)(Math.min(server.now(), endTime - 1));
  // Progress is reset on first access in a new period, not by a timer. A finished task that wasn't
  // claimed by then is lost.
  if (pass.tasks[row.refId]?.period !== period) pass.tasks[row.refId] = { period, count: 0, isClaimed: false };
  return pass.tasks[row.refId];
}

/** Returns the tasks that the player has finished but not claimed. */
const finishedOf = (server: GameServer, pass: Pass, round: Round, asked = tasks) =>
  asked.filter((task) => recordOf(server, pass, round, task).state === TaskState.Achieved);

function claimTasks(pass: Pass, done: readonly Task[]) {
  // Expects tasks from `finishedOf`, which has already brought their entries up to date. Nothing
  // here checks whether a task is finished.
  for (const { row } of done) {
    pass.tasks[row.refId].isClaimed = true;
    raise(pass, row.reward);
  }
}

function recordOf(server: GameServer, pass: Pass, round: Round, task: Task): Init<CmdTaskVO> {
  const { count, isClaimed } = doneOf(server, pass, round, task);
  const { target } = task.condition;
  // With a target of 3, a count of 2 is `Accepted`, and a count of 5 is `Achieved` with progress
  // 3. Once claimed, the task is `Finished` whatever its count.
  const state = isClaimed ? TaskState.Finished : count < target ? TaskState.Accepted : TaskState.Achieved;
  return { type: task.type, taskRefId: task.row.refId, state, progress: BigInt(Math.min(count, target)) };
}

export const onCount: Feature['onCount'] = (server, player, kind, amount, detail) => {
  // Simulated players have no `openId`. Their level comes from `levelIn`, so they need no task
  // progress.
  if (!player.openId) return;
  const meant = tasks.filter(({ condition }) => isMeant(condition, kind, detail));
  for (const round of meant.length ? roundsOf(server, EasyPassActivity) : []) {
    if (!isPlayed(server, round)) continue;
    const pass = passIn(server, player, round);
    // Must be found before the counts grow. With a target of 3 and a count of 2, the step to 3 is
    // still reported, but later steps aren't, because the client would see no change.
    const nearer = meant.filter((task) => doneOf(server, pass, round, task).count < task.condition.target);
    for (const task of meant) doneOf(server, pass, round, task).count += amount;
    const taskInfo = nearer.map((task) => recordOf(server, pass, round, task));
    if (taskInfo.length) server.tell(player, CmdCode.DynamicTaskInfoVobc, { activityId: round.activityId, taskInfo });
  }
};

// ---- leaderboard

/** Returns all players on the player's server whose battle pass is above level 1, the best first. */
function placesIn(server: GameServer, { serverId }: Player, round: Round) {
  // Comes before the list of players is read, so that the simulated ones are in it.
  server.neighbours.strangers(TOWN);
  return server.world.players
    .filter((player) => player.serverId === serverId)
    .map((player) => ({ player, level: levelIn(server, player, round) }))
    .filter(({ level }) => level > 1)
    .sort((a, b) => b.level - a.level || a.player.registerTime - b.player.registerTime);
}

/** Returns the level of a player's battle pass. For simulated players, it grows with time. */
function levelIn(server: GameServer, player: Player, round: Round) {
  if (player.openId) return passIn(server, player, round).level;
  const days = (Math.min(server.now(), round.endTime) - round.startTime) / Day;
  // Between 0.3 and 1.5 levels a day. It depends only on the player ID, so a simulated player
  // keeps the same pace in every request.
  const pace = 0.3 + ((player.playerId * 29) % 61) / 50;
  // Player ID 10 gives 290 % 61 = 46 and a pace of 1.22. That means level 2 at the start and,
  // after 9 days, 1 + floor(12.2) = 13, unless `MOST` is lower.
  return Math.min(MOST, 1 + Math.floor((days + 1) * pace));
}
