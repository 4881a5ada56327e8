/** Server side of the item contest (烟花盛会): players buy fireworks and set them off to reach a better rank. */
import { Day, Hour } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import type { LimitRankPointsRef, LimitRankTierRef } from '../../../src/model/consumeRank/consumeRankTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRankType, CmdRedPointType } from '../../../src/runtime/net/protocol/enums';
import { FIREWORK_POINTS, FIREWORK_SCORE, fireworks } from '../../tables/support/consumeRanks';
import { stack } from '../../tables/support/stacks';
import { checkRound, phaseOf, type Round, roundsOf } from '../activities';
import type { Handlers } from '../Call';
import { buy, exchange, exchangeInfo, find, hasBargain, shopInfo, use } from '../consumeRanks';
import { type ContestRound, contestRounds, findContest, placesIn, takenIn } from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { placeAmong } from '../ranking';
import { CLAIMED, NOT_DONE } from '../refusals';
import { entry } from './rank';

/**
 * The round checks, badges and lookups below use this type to tell the contest's rounds from those
 * of other activities.
 */
const { LimitRankActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/** Id of the contest's button on the city screen. */
const ICON = 1;
/** How many ranks the leaderboard shows. */
const LISTED = 50;

/**
 * The inclusive ranges join without gaps, so a rank from 1 to 50 matches exactly one row, and
 * lower ranks get nothing. Rewards list items as kind, id and amount: '1_100002_300,1_200118_10'
 * is 300 diamonds plus ten of item 200118. The contest's own tiers are taken from maxRank here, so
 * both change together.
 */
const tiers: LimitRankTierRef[] = [
  { refId: 1, minRank: 1, maxRank: 1, reward: '1_100002_300,1_200118_10' },
  { refId: 2, minRank: 2, maxRank: 2, reward: '1_100002_240,1_200118_8' },
  { refId: 3, minRank: 3, maxRank: 3, reward: '1_100002_200,1_200118_6' },
  { refId: 4, minRank: 4, maxRank: 10, reward: '1_100002_120,1_200118_3' },
  { refId: 5, minRank: 11, maxRank: 50, reward: '1_100002_60,1_200118_1' },
];

/**
 * The tuples hold reward, price in firework points, and count. The second row becomes sort 2, cost
 * 10 points, count 20. String() and Number() are needed because TypeScript infers mixed tuples as
 * arrays of string or number.
 */
const prizes: LimitRankPointsRef[] = [
  ['1_200118_1', 30, 5],
  ['1_200011_2', 10, 20],
  ['1_100005_1000', 20, 20],
  ['1_200127_1', 15, 10],
].map(([reward, cost, count], index) => ({
  type: 1,
  sort: index + 1,
  reward: String(reward),
  count: Number(count),
  cost: stack(FIREWORK_POINTS, Number(cost)),
}));

/**
 * The three time spans add up to 72 hours: 44 to play, 4 to hand out rewards and 24 of pause.
 * Scoring, the contest and its leaderboard all rest on the same 'rankScore' count.
 */
export const activities: Feature['activities'] = {
  fireworks: {
    type: LimitRankActivity,
    shown: { activityName: '烟花盛会' },
    played: 44 * Hour,
    awarded: 4 * Hour,
    pause: Day,
    counts: ['rankScore'],
    contest: {
      board: CmdRankType.limitRank1,
      isOfOne: true,
      by: { counts: ['rankScore'] },
      detail: 'fireworks',
      pace: 160,
      tiers: tiers.map(({ maxRank }) => maxRank),
    },
    // Sets the same flag as the reward handler before it returns the reward, so a reward is handed
    // out either by claim or here, not twice. A missing round or a claimed reward yields
    // undefined.
    unclaimed(server, player, { activityId }) {
      const round = findContest(server, activityId);
      const taken = round && takenIn(server, player, round);
      if (!taken || taken.hasReward) return undefined;
      taken.hasReward = true;
      return rewardOf(server, player, round);
    },
    currency: [FIREWORK_POINTS, ...fireworks.map(({ refId }) => refId)],
    tables: {
      limitRankActivityTypeRef: [
        {
          refId: ICON,
          bg: 'fireworks',
          title: 'fireworks',
          exchangeItem: FIREWORK_POINTS,
          desc: '燃放烟花，赢得热闹冲榜；所得烟火券可兑换好物。',
        },
      ],
      limitRankActivityShopRef: fireworks.map(({ refId, price, amount }) => ({ refId, price, amount })),
      limitRankActivityPointsRef: prizes,
      limitRankActivityRankRef: tiers,
    },
  },
};

/**
 * The player is ranked against the places of their own server, and the place is worked out anew at
 * every call.
 */
const placeIn = (server: GameServer, player: Player, round: ContestRound) =>
  placeAmong(placesIn(server, round, player.serverId), player);

/**
 * Place 7 falls into the row from 4 to 10 and yields 120 diamonds and three of item 200118. Place
 * 51 matches no row and yields undefined, which callers treat as "no reward".
 */
function rewardOf(server: GameServer, player: Player, round: ContestRound) {
  const place = placeIn(server, player, round);
  return tiers.find(({ minRank, maxRank }) => minRank <= place && place <= maxRank)?.reward;
}

/**
 * Returns undefined for an unknown id, so that the two info handlers can answer with an empty
 * record. Handlers that change something use checkRound instead.
 */
const findOwn = (server: GameServer, activityId: string | undefined) =>
  contestRounds(server).find((round) => round.activity.type === LimitRankActivity && round.activityId === activityId);

export const handlers: Handlers = {
  [CmdCode.LimitRankActivityInfo]({ activityId }, { server, player }) {
    const round = findOwn(server, activityId);
    if (!round) return {};
    return { shopInfo: shopInfo(server, player, round), exchangeInfo: exchangeInfo(server, player, round) };
  },

  [CmdCode.LimitRankActivityBuy]({ activityId, shopRefId = 0, count = 1 }, call) {
    return buy(call, checkRound(call.server, LimitRankActivity, activityId), find(fireworks, shopRefId), count);
  },

  // The score comes from use(), while the points are the row's points times the count. The score
  // is put into the reply as an item record and isn't passed to call.give, unlike the points.
  [CmdCode.LimitRankActivityUse]({ activityId, shopRefId = 0, count = 1 }, call) {
    const row = find(fireworks, shopRefId);
    const score = use(call, checkRound(call.server, LimitRankActivity, activityId), row, count);
    const points = call.give([[FIREWORK_POINTS, row.points * count]]);
    return { reward: [itemRecord(FIREWORK_SCORE, score), ...points] };
  },

  [CmdCode.LimitRankActivityExchange]({ activityId, refId = '', count = 1 }, call) {
    // Exchange is also open in the rewarding phase, so players can still spend points after the
    // contest itself has ended.
    const round = checkRound(call.server, LimitRankActivity, activityId, [ongoing, rewarding]);
    const { row, exchangeInfo } = exchange(call, round, prizes, refId, count);
    // The row's cost is for one unit: three units of a prize that costs 10 points take 30 points,
    // and the reward below is multiplied by the same count.
    call.take(row.cost, count);
    return { exchangeInfo, reward: call.give(row.reward, count) };
  },

  [CmdCode.LimitRankActivityReward]({ activityId }, call) {
    const { server, player } = call;
    // The cast is needed because checkRound returns a plain Round, while the ranking functions
    // expect a ContestRound.
    const round = checkRound(server, LimitRankActivity, activityId, [rewarding]) as ContestRound;
    const taken = takenIn(server, player, round);
    const reward = rewardOf(server, player, round);
    // This test comes first, so a player without a winning rank gets NOT_DONE whatever the flag
    // says.
    if (!reward) throw error(NOT_DONE);
    if (taken.hasReward) throw error(CLAIMED);
    taken.hasReward = true;
    return { reward: call.give(reward) };
  },

  [CmdCode.LimitRankActivityRankInfo]({ activityId }, { server, player }) {
    const round = findOwn(server, activityId);
    if (!round) return {};
    const places = placesIn(server, round, player.serverId);
    // Places count from 1, hence places[place - 1] below; a player without an entry there gets
    // score 0. The own rank comes from the full list, so it can lie beyond the 50 listed ones.
    const place = placeAmong(places, player);
    const extInfo = JSON.stringify({ alreadyReceived: takenIn(server, player, round).hasReward });
    return {
      rank: places.slice(0, LISTED).map((one) => entry(server, one)),
      myRank: { myRank: place, myScore: BigInt(places[place - 1]?.score ?? 0), extInfo },
    };
  },
};

/**
 * Outside the rewarding phase, the badge depends on the bargains among the fireworks. In the
 * rewarding phase, it is lit while a winning rank's reward is unclaimed. Reading it doesn't change
 * the flag.
 */
function isLit(server: GameServer, player: Player, round: Round) {
  if (phaseOf(server, round) !== rewarding) return hasBargain(server, player, round, fireworks);
  return !takenIn(server, player, round).hasReward && !!rewardOf(server, player, round as ContestRound);
}

export const badges: Feature['badges'] = {
  [CmdRedPointType.LimitRankRed]: (server, player) => ({
    [ICON]: roundsOf(server, LimitRankActivity).some((round) => isLit(server, player, round)),
  }),
};
