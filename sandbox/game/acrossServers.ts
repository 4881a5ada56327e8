/**
 * Makes cross-server contests, in which players of several game servers compete for ranks. Features export them like
 * this: `activities: { petRace: acrossServers({ … }) }`. `features/kfRankActivity.ts` answers the requests of the
 * client's contest screens.
 */
import type {
  KfRankActivityGiftRef,
  KfRankActivityRewardRef,
  KfRankActivityServerRewardRef,
} from '../../src/model/kfRankActivity/kfRankActivityTables';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import type { Activity, Round } from './activities';
import type { Call } from './Call';
import {
  type Contest,
  type ContestRound,
  counted,
  findContest,
  placesIn,
  scoreIn,
  stagesOf,
  takenIn,
  takeStages,
} from './contests';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import { SERVERS } from './Neighbours';
import type { Player } from './Player';
import { type Place, placeAmong } from './ranking';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from './refusals';

export interface ContestAcross extends Omit<Contest, 'tiers'>, Pick<Activity, 'played' | 'awarded' | 'pause'> {
  name: string;
  /** Label that the client shows for the score, such as "Income growth". */
  title: string;
  desc: string;
  /** Ids of links to the screens where players can raise their score, separated by commas. */
  ways?: string;
  /**
   * File name that two pictures share: the one in the list of contests, and the banner in the main city. Left out if
   * another feature's screen shows the contest.
   */
  resources?: string;
  /** Position in the list of contests. */
  sort?: number;
  stages: readonly number[];
  /** Product id of the pack that the contest sells for real money. Left out if there is no such pack. */
  product?: number;
}

const GROUP = 1;
const group = GROUP;

export const rewards: KfRankActivityRewardRef[] = [
  { group, refId: 1, rank: '1_1', reward: '1_100002_400,1_200118_12', designation: '1_1900003_1' },
  { group, refId: 2, rank: '2_2', reward: '1_100002_320,1_200118_10', designation: '' },
  { group, refId: 3, rank: '3_3', reward: '1_100002_260,1_200118_8', designation: '' },
  { group, refId: 4, rank: '4_10', reward: '1_100002_160,1_200118_5', designation: '' },
  { group, refId: 5, rank: '11_50', reward: '1_100002_80,1_200118_2', designation: '' },
  { group, refId: 6, rank: '51_200', reward: '1_100002_40', designation: '' },
];

export const serverRewards: KfRankActivityServerRewardRef[] = [
  { group, refId: 1, rank: '1_1', reward: '1_100002_100,1_100005_3000' },
  { group, refId: 2, rank: '2_2', reward: '1_100002_60,1_100005_2000' },
  { group, refId: 3, rank: '3_3', reward: '1_100002_30,1_100005_1000' },
];

const [SUPPLIES, TREASURES] = [1, 2];

export function giftsOf(product = 0): KfRankActivityGiftRef[] {
  const supplies = { group, type: SUPPLIES, typename: '助力补给', productId: 0 };
  const treasures = { group, type: TREASURES, typename: '珍品礼包', productId: 0 };
  const gifts = [
    { ...supplies, refId: 1, name: '助力小包', buyLimit: 1, reward: '1_100005_500', price: '' },
    { ...supplies, refId: 2, name: '助力银包', buyLimit: 5, reward: '1_100005_1500,1_200118_1', price: '1_100002_80' },
    { ...treasures, refId: 3, name: '珍品锦盒', buyLimit: 3, reward: '1_200011_5,1_200118_3', price: '1_100002_240' },
  ];
  if (!product) return gifts;
  const paid = { name: '助力金包', buyLimit: 3, reward: '1_100005_5000,1_200118_5', price: '', productId: product };
  return [...gifts, { ...treasures, refId: 4, ...paid }];
}

export function acrossServers(contest: ContestAcross): Activity {
  const { board, by, detail, pace, name, title, desc, ways = '', resources = '', sort = 0, stages, product } = contest;
  const { played, awarded, pause } = contest;
  return {
    type: CmdEnumActivityType.kfRankActivity,
    shown: { activityName: name, order: sort },
    played,
    awarded,
    pause,
    ...by,
    contest: { board, by, detail, pace, tiers: rewards.map(({ rank }) => Number(rank.split('_')[1])) },
    counted,
    unclaimed: leftIn,
    tables: {
      kfRankActivityConfigRef: [
        { refId: board, type: board, open: 1, rewardGroup: GROUP, serverRewardGroup: GROUP, giftGroup: GROUP },
      ],
      kfRankActivityRef: [
        {
          refId: 1,
          type: board,
          title,
          name,
          desc,
          getAway: ways,
          resources,
          sort,
          showHistory: 'gains' in by ? 1 : 0,
        },
      ],
      kfRankActivityRewardRef: rewards,
      kfRankActivityServerRewardRef: serverRewards,
      kfRankActivityGiftRef: giftsOf(product),
      rankStageRef: stagesOf(title, stages),
    },
  };
}

// ---- packs

/** Refuses the request if the player would buy more of a pack than its limit allows. */
export function checkLimit(
  server: GameServer,
  player: Player,
  round: Round,
  { refId, buyLimit }: KfRankActivityGiftRef,
  count: number,
) {
  if ((takenIn(server, player, round).bought[refId] ?? 0) + count > buyLimit) throw error(USED_UP);
}

/** Gives the player the contents of `count` packs, and counts the packs as bought. */
export function hand(server: GameServer, player: Player, round: Round, gift: KfRankActivityGiftRef, count: number) {
  const { bought } = takenIn(server, player, round);
  bought[gift.refId] = (bought[gift.refId] ?? 0) + count;
  return server.give(player, gift.reward, count);
}

/** Sells packs that are free or paid for with items, not with real money. Returns their contents. */
export function sell(call: Call, round: Round, gifts: readonly KfRankActivityGiftRef[], giftId: number, count: number) {
  const gift = gifts.find(({ refId }) => refId === giftId);
  if (!gift || gift.productId) throw error(BAD_REQUEST);
  checkLimit(call.server, call.player, round, gift, count);
  if (gift.price) call.take(gift.price, count);
  return hand(call.server, call.player, round, gift, count);
}

// ---- rewards of a contest

/** Number of players on the leaderboard. Only their scores count for the rank of their server. */
const LISTED = 100;
export const listed = (places: readonly Place[]) => places.slice(0, LISTED);

/** Returns a server's rank, by the total score of its players on the leaderboard. */
function placeOfServer(places: readonly Place[], own: number) {
  const sums = SERVERS.map((serverId) => ({
    serverId,
    sum: listed(places).reduce((sum, { player, score }) => sum + (player.serverId === serverId ? score : 0), 0),
  }));
  sums.sort((a, b) => b.sum - a.sum || a.serverId - b.serverId);
  return sums.findIndex(({ serverId }) => serverId === own) + 1;
}

/** Returns the reward for the player's rank or, with `isServers`, their server's rank. Undefined if there is none. */
export function rewardIn(server: GameServer, player: Player, round: ContestRound, isServers: boolean) {
  const places = placesIn(server, round, player.serverId);
  const place = isServers ? placeOfServer(places, player.serverId) : placeAmong(places, player);
  const row = (isServers ? serverRewards : rewards).find(({ rank }) => {
    const [first, last] = rank.split('_').map(Number);
    return first <= place && place <= last;
  });
  return row && [row.reward, 'designation' in row && row.designation].filter(Boolean).join(',');
}

/**
 * Gives the player the reward for their own rank or, with `isServers`, for their server's rank. Refuses the request if
 * the player has claimed it already.
 */
export function claimPlace(call: Call, round: ContestRound, isServers: boolean) {
  const { server, player } = call;
  const reward = rewardIn(server, player, round, isServers);
  if (!reward) throw error(NOT_DONE);
  const taken = takenIn(server, player, round);
  const mark = isServers ? 'hasServerReward' : 'hasReward';
  if (taken[mark]) throw error(CLAIMED);
  taken[mark] = true;
  return call.give(reward);
}

/**
 * Returns the rewards that the player hasn't claimed when the contest closes, and marks them as claimed. Players
 * without a score get nothing, not even for their server's rank.
 */
export function leftIn(server: GameServer, player: Player, { activityId }: Round) {
  const round = findContest(server, activityId);
  if (!round || !scoreIn(server, player, round)) return undefined;
  const taken = takenIn(server, player, round);
  const left = [!taken.hasReward && rewardIn(server, player, round, false)];
  left.push(!taken.hasServerReward && rewardIn(server, player, round, true));
  taken.hasReward = taken.hasServerReward = true;
  left.push(takeStages(server, player, round));
  return left.filter(Boolean).join(',');
}
