/** Contests on boards of their own: what counts is done while they run, and the town runs as well. */
import { CHALLENGE_RANK_TYPE } from '../../../src/core/defs/CHALLENGE_RANK_TYPE';
import { Hour, Minute } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import type { RankGiftRef, RankRewardRef, RankStageRef } from '../../../src/model/rankActivity/rankActivityTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType, type CmdRankType } from '../../../src/runtime/net/protocol/enums';
import { contestNames } from '../../tables/support/contestNames';
import { type Activity, checkRound, doneIn, findRound, phaseOf, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Deed } from '../kinds';
import type { Player } from '../Player';
import { type GrowingFigure, mostOf } from '../records';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { placeOf } from './rank';

const { RankActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
const PRODUCTS = 2400;

interface Contest {
  /** What is ranked. */
  title: string;
  desc: string;
  /** As in `CHALLENGE_RANK_TYPE`. */
  type: number;
  /** What is done or gained. */
  by: { counts: readonly [Deed] } | { gains: readonly [GrowingFigure] };
  played: number;
  awarded: number;
  pause: number;
  /** What a townsman of level 10 gathers in the whole time. */
  pace: number;
  /** Where it can be done. */
  ways: string;
  stages: readonly number[];
}

const contests: Record<string, Contest> = {
  /** Through all its phases within the hour, every other hour. */
  powerRace: {
    title: '势力增长',
    desc: '活动期间提升门客势力即可冲榜：升级门客、配上好座驾、学技能，样样都算数。',
    type: 2,
    by: { gains: ['power'] },
    played: 40 * Minute,
    awarded: 15 * Minute,
    pause: 65 * Minute,
    pace: 160,
    ways: '1',
    stages: [20, 60, 120, 240],
  },
  recruitRace: {
    title: '招贤次数',
    desc: '活动期间每招募一次门客记一次。招贤令可从每日任务和冲榜礼包中获得。',
    type: 17,
    by: { counts: ['recruit'] },
    played: 20 * Hour,
    awarded: 4 * Hour,
    pause: 0,
    pace: 60,
    ways: '165',
    stages: [5, 10, 30, 60],
  },
};

const nameOf = ({ type }: Contest) => contestNames[`rank${type}`];

export const rewards: RankRewardRef[] = [
  { refId: 1, rank1: 1, rank2: 1, reward: '1_100002_300,1_200118_10', designation: '1_1900003_1' },
  { refId: 2, rank1: 2, rank2: 2, reward: '1_100002_240,1_200118_8' },
  { refId: 3, rank1: 3, rank2: 3, reward: '1_100002_200,1_200118_6' },
  { refId: 4, rank1: 4, rank2: 10, reward: '1_100002_120,1_200118_3' },
  { refId: 5, rank1: 11, rank2: 30, reward: '1_100002_60,1_200118_1' },
  { refId: 6, rank1: 31, rank2: 100, reward: '1_100002_30' },
];

const stagesOf = ({ stages, title }: Contest): RankStageRef[] =>
  stages.map((process, index) => ({
    refId: index + 1,
    process,
    type: 1,
    desc: `${title}达到${process}`,
    reward: `1_100005_${(index + 1) * 300},1_200011_${index + 1}`,
  }));

const giftsOf = (product: number): RankGiftRef[] => [
  { refId: 1, name: '助力小包', cost: '', productId: 0, count: 1, reward: '1_100005_300' },
  {
    refId: 2,
    name: '助力银包',
    cost: '1_100002_80',
    productId: 0,
    count: 5,
    reward: '1_100005_1500,1_200118_1',
  },
  {
    refId: 3,
    name: '助力金包',
    cost: '',
    productId: product,
    count: 3,
    reward: '1_100005_5000,1_200118_5',
  },
];

export const activities: Feature['activities'] = Object.fromEntries(
  Object.entries(contests).map(([key, contest], index) => [key, activityOf(contest, index)]),
);

function activityOf(contest: Contest, index: number): Activity {
  const { title, desc, type, by, played, awarded, pause, ways } = contest;
  const name = nameOf(contest);
  return {
    type: RankActivity,
    shown: { activityName: name, order: index },
    ...{ played, awarded, pause },
    ...by,
    counted(server, player, round) {
      server.tell(player, CmdCode.DynamicRankActivityBc, { activityId: round.activityId });
      // From now on she takes part.
      takenIn(server, player, round);
    },
    unclaimed(server, player, round) {
      const taken = takenIn(server, player, round);
      if (taken.hasReward) return undefined;
      taken.hasReward = true;
      return rewardOf(server, player, round);
    },
    tables: {
      rankActivityRef: [
        {
          ...{ refId: 1, type, name, title, desc, getAway: ways, resources: `rank${type}` },
          ...{ systemDesc: 0, rankActivitytitleRefId: 0 },
        },
      ],
      rankActivityRewardRef: rewards,
      rankStageRef: stagesOf(contest),
      rankActivityGiftRef: giftsOf(PRODUCTS + index),
    },
  };
}

const contestOf = ({ activityId }: Round) => contests[activityId.replace(/_\d+$/, '')];
export const boardOf = (round: Round): CmdRankType => CHALLENGE_RANK_TYPE[contestOf(round).type];

// ---- scores

function scoreIn(server: GameServer, player: Player, round: Round) {
  const { by, pace } = contestOf(round);
  const [kind] = 'gains' in by ? by.gains : by.counts;
  if (player.openId) return Math.max(0, doneIn(server, player, round, kind));
  // The town's people get on steadily, each at her own pace.
  const part = (Math.min(server.now(), round.endTime) - round.startTime) / (round.endTime - round.startTime);
  const luck = 0.4 + ((player.playerId * 53) % 61) / 50;
  return Math.floor(((pace * player.level) / 10) * part * luck);
}

export const boards: Feature['boards'] = Object.fromEntries(
  Object.values(contests).map(({ type }) => [
    CHALLENGE_RANK_TYPE[type],
    (server: GameServer, player: Player) => {
      const round = roundsOf(server, RankActivity).find((round) => contestOf(round).type === type);
      return round ? scoreIn(server, player, round) : 0;
    },
  ]),
);

/** What she could once claim, and the most she ever had of what is gained. */
export const ownPlace: Feature['ownPlace'] = Object.fromEntries(
  Object.values(contests).map(({ type, by }) => [
    CHALLENGE_RANK_TYPE[type],
    (server: GameServer, player: Player) => {
      const round = roundsOf(server, RankActivity).find((round) => contestOf(round).type === type);
      const most = 'gains' in by ? { dyExtInfo: String(mostOf(server, player, by.gains[0])) } : {};
      if (!round || phaseOf(server, round) !== rewarding) return most;
      const { canReceivedReward, alreadyReceived } = claimOf(server, player, round);
      return { ...most, dyCanReceivedReward: canReceivedReward, dyAlreadyReceived: alreadyReceived };
    },
  ]),
);

// ---- requests

interface Taken {
  bought: Record<number, number>;
  stages: number[];
  hasReward: boolean;
}

const takenIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Taken>(server, player, round, () => ({ bought: {}, stages: [], hasReward: false }));

const infosOf = (server: GameServer, player: Player, round: Round) =>
  Object.entries(takenIn(server, player, round).bought).map(([refId, buyCount]) => ({
    refId: Number(refId),
    buyCount,
  }));

/** What her place brings, once the contest is over. */
function rewardOf(server: GameServer, player: Player, round: Round) {
  const place = placeOf(server, player, boardOf(round));
  const row = rewards.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);
  return row && [row.reward, row.designation].filter(Boolean).join(',');
}

function claimOf(server: GameServer, player: Player, round: Round) {
  const alreadyReceived = takenIn(server, player, round).hasReward;
  return { canReceivedReward: !alreadyReceived && !!rewardOf(server, player, round), alreadyReceived };
}

export const handlers: Handlers = {
  [CmdCode.DynamicRankActivityBuyInfo]({ activityId }, { server, player }) {
    const round = findRound(server, RankActivity, activityId);
    return { activityId, infos: round ? infosOf(server, player, round) : [] };
  },

  /** No contest of guilds runs. */
  [CmdCode.DynamicGuildMemberRank]: () => ({}),

  [CmdCode.DynamicRankActivityInfo]: (_, { server, player }) => ({
    list: roundsOf(server, RankActivity)
      .filter((round) => phaseOf(server, round) === rewarding)
      .map((round) => ({ activityId: round.activityId, ...claimOf(server, player, round) })),
  }),

  [CmdCode.DynamicRankActivityReward]({ activityId, guildReward }, call) {
    const { server, player } = call;
    const round = checkRound(server, RankActivity, activityId, [rewarding]);
    const taken = takenIn(server, player, round);
    const reward = rewardOf(server, player, round);
    if (!reward || guildReward) throw error(NOT_DONE);
    if (taken.hasReward) throw error(CLAIMED);
    taken.hasReward = true;
    return { activityId, reward: call.give(reward) };
  },

  [CmdCode.DynamicRankActivityBuy]({ activityId, refId = 0, buyCount = 1 }, call) {
    const { server, player } = call;
    const round = checkRound(server, RankActivity, activityId);
    const gift = round.activity.tables.rankActivityGiftRef?.find((gift) => gift.refId === refId);
    if (!gift || gift.productId) throw error(BAD_REQUEST);
    checkLimit(server, player, round, gift, buyCount);
    if (gift.cost) call.take(gift.cost, buyCount);
    return hand(server, player, round, gift, buyCount);
  },

  [CmdCode.RankStageInfo]({ activityId }, { server, player }) {
    const round = findRound(server, RankActivity, activityId);
    return { activityId, rewardIds: round ? takenIn(server, player, round).stages : [] };
  },

  [CmdCode.RankStageReward]({ activityId, rewardId = 0 }, call) {
    const round = checkRound(call.server, RankActivity, activityId, [ongoing, rewarding]);
    const { stages } = takenIn(call.server, call.player, round);
    const stage = reached(call.server, call.player, round).find(({ refId }) => refId === rewardId);
    if (!stage) throw error(NOT_DONE);
    if (stages.includes(rewardId)) throw error(CLAIMED);
    stages.push(rewardId);
    return { activityId, rewardId, reward: call.give(stage.reward) };
  },

  [CmdCode.RankStageAllReward]({ activityId }, call) {
    const round = checkRound(call.server, RankActivity, activityId, [ongoing, rewarding]);
    const { stages } = takenIn(call.server, call.player, round);
    const open = reached(call.server, call.player, round).filter(({ refId }) => !stages.includes(refId));
    if (!open.length) throw error(NOT_DONE);
    stages.push(...open.map(({ refId }) => refId));
    return { activityId, rewardIds: stages, reward: call.give(open.map(({ reward }) => reward).join(',')) };
  },
};

const reached = (server: GameServer, player: Player, round: Round) =>
  stagesOf(contestOf(round)).filter(({ process }) => scoreIn(server, player, round) >= process);

function checkLimit(server: GameServer, player: Player, round: Round, gift: RankGiftRef, count: number) {
  if ((takenIn(server, player, round).bought[gift.refId] ?? 0) + count > gift.count) throw error(USED_UP);
}

function hand(server: GameServer, player: Player, round: Round, gift: RankGiftRef, count: number) {
  const { bought } = takenIn(server, player, round);
  bought[gift.refId] = (bought[gift.refId] ?? 0) + count;
  const reward = server.give(player, gift.reward, count);
  return { activityId: round.activityId, infos: infosOf(server, player, round), reward };
}

function soldBy(server: GameServer, productId: number) {
  const round = roundsOf(server, RankActivity).find(({ activity }) =>
    activity.tables.rankActivityGiftRef?.some((gift) => gift.productId === productId),
  );
  const gift = giftsOf(productId).find((gift) => gift.productId === productId) as RankGiftRef;
  return { round, gift };
}

export const offers: Feature['offers'] = {
  [CmdPayType.DynamicRankActivityType]: {
    products: Object.values(contests).map((contest, index) => ({
      id: PRODUCTS + index,
      name: `${nameOf(contest)}助力金包`,
      price: 1200,
      vipExp: 120,
    })),
    check(server, player, { id }) {
      const { round, gift } = soldBy(server, id);
      if (!round || phaseOf(server, round) !== ongoing) throw error(USED_UP);
      checkLimit(server, player, round, gift, 1);
    },
    deliver(server, player, { id }) {
      const { round, gift } = soldBy(server, id);
      if (round) server.tell(player, CmdCode.DynamicRankActivityBuyBc, hand(server, player, round, gift, 1));
    },
  },
};
