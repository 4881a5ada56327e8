/** Server side of cross-server contests between guilds (跨服冲榜): guilds of several game servers compete for ranks. */
import { Hour } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import type {
  KfGuildRankActivityRewardRef,
  KfRankActivityServerRewardRef,
} from '../../../src/model/kfRankActivity/kfRankActivityTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdKfRankType } from '../../../src/runtime/net/protocol/enums';
import { contestNames } from '../../tables/support/contestNames';
import { giftsOf, sell } from '../acrossServers';
import { checkRound, type Round } from '../activities';
import type { Call, Handlers } from '../Call';
import { type ContestRound, contestRounds, counted, findContest, stagesOf, takenIn, takeStages } from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import {
  hersAmong,
  hersIn,
  keepLastStandings,
  membersIn,
  placedIn,
  placesOfHers,
  rowOf,
  standingsIn,
} from '../guildContests';
import { NO_GUILD } from '../guilds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { CLAIMED, NOT_DONE } from '../refusals';

/**
 * Selects the rounds of this kind of contest, in `rounds` as well as in `check`.
 */
const { kfGuildRankActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/**
 * The config row below refers to this group number, and the reward rows carry it. They must stay
 * equal for the rows to belong to the contest.
 */
const group = 1;

/**
 * Rewards for the guild's rank. `rank` holds the first and last place, both included, so guilds
 * after place 50 get nothing. The president gets `reward`, other members get `reward1`, which is
 * about half of it. The `map` call numbers the rows from 1 and adds the designation to the first
 * row alone, where `index` is 0.
 */
const rewards: KfGuildRankActivityRewardRef[] = [
  { rank: '1_1', reward: '1_100002_500,1_200118_12', reward1: '1_100002_250,1_200118_6' },
  { rank: '2_2', reward: '1_100002_400,1_200118_10', reward1: '1_100002_200,1_200118_5' },
  { rank: '3_3', reward: '1_100002_300,1_200118_8', reward1: '1_100002_150,1_200118_4' },
  { rank: '4_10', reward: '1_100002_200,1_200118_5', reward1: '1_100002_100,1_200118_2' },
  { rank: '11_50', reward: '1_100002_100', reward1: '1_100002_50' },
].map((row, index) => ({ group, refId: index + 1, ...row, designation: index ? '' : '1_1900003_1', designation1: '' }));

/**
 * Rewards for the player's rank within the guild, independent of how the guild itself is placed.
 */
const memberRewards: KfRankActivityServerRewardRef[] = [
  { group, refId: 1, rank: '1_1', reward: '1_100002_100,1_100005_3000' },
  { group, refId: 2, rank: '2_2', reward: '1_100002_80,1_100005_2500' },
  { group, refId: 3, rank: '3_3', reward: '1_100002_60,1_100005_2000' },
  { group, refId: 4, rank: '4_10', reward: '1_100002_40,1_100005_1000' },
  { group, refId: 5, rank: '11_999', reward: '1_100002_20' },
];

const title = '赚速增长';

/**
 * A round lasts 44 + 4 = 48 hours, the last 4 of them for claiming. `leftIn` can be used here
 * above its definition because function declarations are hoisted. The reward tables are constants
 * and must stay above this object.
 */
export const activities: Feature['activities'] = {
  guildsIncome: {
    type: kfGuildRankActivity,
    shown: { activityName: contestNames.kfRank118, order: 3 },
    played: 44 * Hour,
    awarded: 4 * Hour,
    gains: ['income'],
    contest: {
      board: CmdKfRankType.kfActivityGuildMakeMoney,
      by: { gains: ['income'] },
      pace: 3000,
      tiers: [],
      ofGuilds: true,
    },
    counted,
    unclaimed: leftIn,
    tables: {
      kfGuildRankActivityConfigRef: [
        { refId: 1, open: 1, rewardGroup: group, serverRewardGroup: group, giftGroup: group },
      ],
      kfGuildRankActivityRef: [
        {
          refId: 1,
          title,
          name: contestNames.kfRank118,
          resources: 'kfRank118',
          getAway: '1',
          showHistory: 1,
          sort: 3,
          desc: '会中众人的赚速增长合在一处，与三城商会一较高下。',
        },
      ],
      kfGuildRankActivityRewardRef: rewards,
      kfGuildRankActivityMemberRewardRef: memberRewards,
      kfGuildRankActivityGiftRef: giftsOf(),
      rankStageRef: stagesOf(title, [100, 500, 2000, 6000]),
    },
  },
};

/** Saves the final ranks when a contest between guilds has ended. Such contests always end at a full hour. */
export const hourly: Feature['hourly'] = keepLastStandings;

/**
 * Without an id this returns all rounds of this type. Handlers that need one certain round
 * therefore default to '-', which is compared like any other id, instead of getting the first
 * round by accident.
 */
const rounds = (server: GameServer, activityId?: string) =>
  contestRounds(server).filter(
    (round) => round.activity.type === kfGuildRankActivity && (!activityId || round.activityId === activityId),
  );

/**
 * The caller names the phase in which its action is allowed: `ongoing` for buying gifts,
 * `rewarding` for claiming ranks.
 */
const check = ({ server }: Call, activityId: string | undefined, phase: DynamicActivityState) =>
  checkRound(server, kfGuildRankActivity, activityId, [phase]) as ContestRound;

/**
 * Returns which rewards the player has claimed. The reward for members also counts as claimed if the player joined the
 * guild after the contest, because they can't get it.
 */
function claimedIn(server: GameServer, player: Player, round: ContestRound) {
  // The names differ between state and message: `hasReward` is the reward for the rank within the
  // guild, `hasServerReward` the one for the guild's rank.
  const { hasReward, hasServerReward } = takenIn(server, player, round);
  const isLate = server.now() >= round.endTime && !hersIn(server, player, round);
  const memberRankReward = hasReward || isLate;
  return { activityId: round.activityId, rankReward: !!hasServerReward, memberRankReward };
}

/**
 * Returns undefined if no row covers the place. Place 7 is in '4_10', since 4 <= 7 and 7 <= 10,
 * while place 51 is in none of the guild rows.
 */
const tierOf = <Row extends { rank: string }>(rows: readonly Row[], place: number) =>
  rows.find(({ rank }) => {
    const [first, last] = rank.split('_').map(Number);
    return first <= place && place <= last;
  });

/** Returns the reward for the player's rank within the guild if `isOwn` is true, otherwise for the guild's rank. */
function rewardIn(server: GameServer, player: Player, round: ContestRound, isOwn: boolean) {
  // No places means no reward of either kind, and the callers must handle undefined.
  const places = placesOfHers(server, player, round);
  if (!places) return undefined;
  if (isOwn) return tierOf(memberRewards, places.ofMember)?.reward;
  const tier = tierOf(rewards, places.ofGuild);
  // `filter(Boolean)` drops empty designations, and `join` puts commas between the rest. The
  // president of the first guild gets '1_100002_500,1_200118_12,1_1900003_1', a member of the
  // fourth guild '1_100002_100,1_200118_2'.
  const parts = places.isPresident ? [tier?.reward, tier?.designation] : [tier?.reward1, tier?.designation1];
  return tier && parts.filter(Boolean).join();
}

/**
 * Collects what the player hasn't claimed: both rank rewards and the milestones. The rewards are
 * worked out before the marks are set, because the marks decide whether they are included. Both
 * marks are set even if there was no reward, so a second call adds no rank rewards. The result is
 * an empty string if nothing is left.
 */
function leftIn(server: GameServer, player: Player, { activityId }: Round) {
  const round = findContest(server, activityId);
  if (!round) return undefined;
  const taken = takenIn(server, player, round);
  const left = [!taken.hasReward && rewardIn(server, player, round, true)];
  left.push(!taken.hasServerReward && rewardIn(server, player, round, false));
  taken.hasReward = taken.hasServerReward = true;
  left.push(takeStages(server, player, round));
  return left.filter(Boolean).join();
}

export const handlers: Handlers = {
  [CmdCode.KfGuildRankActivityInfo]: ({ activityId }, { server, player }) => ({
    rewardInfo: rounds(server, activityId).map((round) => claimedIn(server, player, round)),
  }),

  [CmdCode.KfGuildRankActivityRankList]({ activityId = '-' }, { server, player }) {
    const [round] = rounds(server, activityId);
    if (!round) return {};
    const standings = standingsIn(server, player, round);
    const placed = placedIn(standings);
    const guild = hersAmong(standings, player);
    // A rank of 0 means none. That is the result without a guild, and also for a guild that isn't
    // among the placed ones, because `indexOf` returns -1 then.
    return {
      serverIds: [...SERVERS],
      rankInfos: placed.map((standing) => rowOf(server, standing)),
      myRankInfo: { myRank: guild ? placed.indexOf(guild) + 1 : 0, myScore: BigInt(guild?.score ?? 0) },
    };
  },

  /** Players without a guild get no ranks here, but their score is sent, because they can still reach milestones. */
  [CmdCode.KfGuildRankActivityGuildMemberRank]({ activityId = '-' }, { server, player }) {
    const [round] = rounds(server, activityId);
    if (!round) return {};
    const { rankInfos, place, score, historyMax } = membersIn(server, player, round);
    return { rankInfos, myRankInfo: { myRank: place, myScore: score }, historyMax };
  },

  [CmdCode.KfGuildRankActivityRankReward]({ activityId, isSelfGuild = false }, call) {
    const { server, player } = call;
    const round = check(call, activityId, rewarding);
    const taken = takenIn(server, player, round);
    // The checks go from general to specific: no guild in this contest, no reward for the place,
    // reward already claimed. The mark is set just after all of them have passed, so a refused
    // request doesn't use up the claim.
    if (!hersIn(server, player, round)) throw error(NO_GUILD);
    const reward = rewardIn(server, player, round, isSelfGuild);
    if (!reward) throw error(NOT_DONE);
    const mark = isSelfGuild ? 'hasReward' : 'hasServerReward';
    if (taken[mark]) throw error(CLAIMED);
    taken[mark] = true;
    // `claimedIn` runs after the mark is set, so the answer already shows this reward as claimed.
    return { rewardInfo: claimedIn(server, player, round), reward: call.give(reward) };
  },

  [CmdCode.KfGuildRankActivityGiftList]({ activityId = '-' }, { server, player }) {
    const [round] = rounds(server, activityId);
    // An unknown round gives an empty list instead of an error. The gift ids are object keys, so
    // they are strings and are turned back into numbers below.
    const bought = round ? Object.entries(takenIn(server, player, round).bought) : [];
    return { activityId, gifts: bought.map(([giftId, buyCount]) => ({ giftId: Number(giftId), buyCount })) };
  },

  [CmdCode.KfGuildRankActivityGiftBuy]({ activityId, giftId = 0 }, call) {
    const round = check(call, activityId, ongoing);
    // `sell` must run before `bought` is read in the next line, so that the returned count
    // includes this purchase.
    const reward = sell(call, round, round.activity.tables.kfGuildRankActivityGiftRef ?? [], giftId, 1);
    return { activityId, gift: { giftId, buyCount: takenIn(call.server, call.player, round).bought[giftId] }, reward };
  },
};
