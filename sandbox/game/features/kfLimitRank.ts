/**
 * Server side of the cross-server item contest (三城品茗): players serve tea to score for themselves and their server.
 * They also get points, which can be exchanged for rewards.
 */
import { Hour } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdKfLimitInfoVO } from '../../../src/gen/proto/kfLimitRank_pb';
import type { KfLimitRankPointsRef } from '../../../src/model/consumeRank/consumeRankTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdKfRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { teas } from '../../tables/support/consumeRanks';
import { stack } from '../../tables/support/stacks';
import { claimPlace, leftIn, listed, rewards, serverRewards } from '../acrossServers';
import { checkRound, isPlayed, type Round } from '../activities';
import type { Call, Handlers } from '../Call';
import { buy, exchange, exchangeInfo, find, shopInfo, use } from '../consumeRanks';
import { type ContestRound, contestRounds, placesIn, takenIn } from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { type Place, placeAmong } from '../ranking';
import { NOT_DONE, NOT_ENOUGH } from '../refusals';
import { isOpen } from './funcOpen';
import { entry } from './rank';
import { diamondsToday } from './recharge';

/**
 * Runs a contest in which players buy teas, use them to gain score and points, and trade the
 * points for prizes. The same tea and prize rows fill the activity's tables and serve the request
 * handlers, so both work from the same data. Requests that change something get their round from
 * `check`, which ties them to a phase, while requests that just read use `rounds`. A player's
 * points and claims are in the record from `takenIn`, which is changed in place. Rankings come
 * from `placesIn` instead, so spending points here doesn't touch them.
 */
const { kfLimitRankActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/** Type of this contest. It is an index in the client's `serversRanks`, a list of buttons on the city screen. */
const TYPE = 1;

/**
 * Adds the contest type and a position counted from 1, so the first row gets `sort: 1`. The
 * exchange handler charges the costs in these rows.
 */
const prizes: KfLimitRankPointsRef[] = [
  { reward: '1_200118_1', cost: 30, count: 10 },
  { reward: '1_200011_2', cost: 10, count: 20 },
  { reward: '1_100005_1000', cost: 20, count: 20 },
  { reward: '1_200127_1', cost: 15, count: 10 },
].map((row, index) => ({ type: TYPE, sort: index + 1, ...row }));

/**
 * Splits the range of ranks into two numbers: '4_10' becomes `minRank` 4 and `maxRank` 10.
 * Designations aren't copied here, so the table of player rewards adds them itself.
 */
const tierOf = ({ refId, rank, reward }: { refId: number; rank: string; reward: string }) => {
  const [minRank, maxRank] = rank.split('_').map(Number);
  return { refId, type: TYPE, minRank, maxRank, reward };
};

/**
 * Players can compete for 44 hours and claim rewards for another 4, which makes 48 hours together.
 * The shop table leaves out the `points` of the teas, so the handler for using tea reads them from
 * `teas`.
 */
export const activities: Feature['activities'] = {
  teas: {
    type: kfLimitRankActivity,
    shown: { activityName: '三城品茗' },
    played: 44 * Hour,
    awarded: 4 * Hour,
    counts: ['rankScore', 'pay'],
    contest: { board: CmdKfRankType.kfLimitRank1, by: { counts: ['rankScore'] }, detail: 'teas', pace: 900, tiers: [] },
    unclaimed: leftIn,
    unclaimedToday: takeEarned,
    currency: teas.map(({ refId }) => refId),
    tables: {
      kfLimitRankTypeRef: [
        {
          refId: TYPE,
          open: 1,
          functionOpenId: eFnId.kfLimitRank2,
          bg: 'courtyard',
          title: 'teas',
          desc: '向三城的茶客奉茶，赢得茶名；自己上榜，也为本城添彩。',
        },
      ],
      kfLimitRankShopRef: teas.map(({ refId, price, amount, score, vipExp = 0 }) => ({
        refId,
        type: TYPE,
        price,
        amount,
        score,
        vipExp,
      })),
      kfLimitRankPointsRef: prizes,
      kfLimitRankRewardRef: rewards.map((row) => ({ ...tierOf(row), designation: row.designation })),
      kfLimitServerRankRewardRef: serverRewards.map(tierOf),
    },
  },
};

/**
 * Returns the free teas (items of this contest) that the player has earned with today's payments, but hasn't taken yet.
 * Marks them as taken.
 */
function takeEarned(server: GameServer, player: Player, round: Round) {
  // Leaves before anything is marked as taken, so the player loses no free teas by this call
  // outside the playing time or while the feature is closed to them.
  if (!isPlayed(server, round) || !isOpen(server, player, eFnId.kfLimitRank2)) return undefined;
  const paid = diamondsToday(server, player);
  // A tea without a price is earned once today's payments reach its `vipExp`. With a `vipExp` of
  // 60, paying 60 is enough and 59 is not. Without a `vipExp`, the tea is earned even if nothing
  // was paid.
  const earned = teas.filter(({ price, vipExp = 0 }) => !price && vipExp <= paid);
  const { bought } = takenIn(server, player, round);
  // Gives what is left and records the full amount in the same step. If the amount is 3 and 1 was
  // taken, this adds 2 and stores 3, so a second call finds 0 left and adds nothing.
  const goods = earned.flatMap(({ refId, amount }) => {
    const left = amount - (bought[refId] ?? 0);
    bought[refId] = amount;
    return left > 0 ? stack(refId, left) : [];
  });
  // An empty list joins to an empty string, which is turned into `undefined` to show that there is
  // nothing to hand out.
  return goods.join(',') || undefined;
}

/**
 * Without an `activityId`, this returns all current rounds of this activity type.
 */
const rounds = (server: GameServer, activityId?: string) =>
  contestRounds(server).filter(
    (round) => round.activity.type === kfLimitRankActivity && (!activityId || round.activityId === activityId),
  );

/**
 * `phases` lists the phases in which the request is allowed. The cast gives callers access to the
 * contest data of the round.
 */
const check = ({ server }: Call, activityId: string | undefined, ...phases: DynamicActivityState[]) =>
  checkRound(server, kfLimitRankActivity, activityId, phases) as ContestRound;

/**
 * Ranks count from 1, so rank 3 reads `places[2]`. If there is no entry at that position, the
 * score is 0. Scores must be whole numbers, because `BigInt` throws for fractions.
 */
function ownRank(places: readonly Place[], player: Player) {
  const place = placeAmong(places, player);
  return { myRank: place, myScore: BigInt(places[place - 1]?.score ?? 0) };
}

function infoOf(server: GameServer, player: Player, round: ContestRound): Init<CmdKfLimitInfoVO> {
  // `points` and `hasServerReward` can be absent from the record, for example before the player
  // has used any tea, so they get defaults here.
  const { points = 0, hasReward, hasServerReward = false } = takenIn(server, player, round);
  return {
    activityId: round.activityId,
    type: TYPE,
    points,
    serverId: [...SERVERS],
    rankReward: hasReward,
    serverRankReward: hasServerReward,
    shopInfo: shopInfo(server, player, round),
    exchangeInfo: exchangeInfo(server, player, round),
    rankInfo: ownRank(placesIn(server, round, player.serverId), player),
  };
}

export const handlers: Handlers = {
  [CmdCode.KfLimitRankInfo]: ({ activityId }, { server, player }) => ({
    vos: rounds(server, activityId).map((round) => infoOf(server, player, round)),
  }),

  [CmdCode.KfLimitRankBuy]({ activityId, shopRefId = 0, count = 1 }, call) {
    const round = check(call, activityId, ongoing);
    const row = find(teas, shopRefId);
    const recharged = diamondsToday(call.server, call.player);
    // Applies the same threshold as `takeEarned`, so a free tea can't be had earlier by asking for
    // it. Teas with a price skip this test.
    if (!row.price && recharged < (row.vipExp ?? 0)) throw error(NOT_DONE);
    return { activityId, ...buy(call, round, row, count) };
  },

  [CmdCode.KfLimitRankUse]({ activityId, shopRefId = 0, count = 1 }, call) {
    const round = check(call, activityId, ongoing);
    const row = find(teas, shopRefId);
    // Must run before the points are added: if it throws, the player's points stay as they were.
    const addScore = use(call, round, row, count);
    const taken = takenIn(call.server, call.player, round);
    // Points grow with the number of teas used: a tea worth 2 points, used 3 times, adds 6. They
    // are separate from `addScore`, which comes from `use`.
    taken.points = (taken.points ?? 0) + row.points * count;
    return { activityId, points: taken.points, addScore };
  },

  [CmdCode.KfLimitRankExchange]({ activityId, refId = '', count = 1 }, call) {
    // Unlike buying and using tea, exchanging is also allowed in the rewarding phase, so players
    // can spend leftover points after the competition has ended.
    const round = check(call, activityId, ongoing, rewarding);
    const { row, exchangeInfo } = exchange(call, round, prizes, refId, count);
    const taken = takenIn(call.server, call.player, round);
    // The new balance is stored only after the test below. With 50 points, two prizes at 30 would
    // leave -10, so the request is refused and the points stay at 50.
    const points = (taken.points ?? 0) - row.cost * count;
    if (points < 0) throw error(NOT_ENOUGH, '积分不足');
    taken.points = points;
    return { activityId, exchangeInfo, points, reward: call.give(row.reward, count) };
  },

  // The default '-' is there because `rounds` treats a missing id as a request for all rounds.
  // With it, a request without an id doesn't simply get the first round.
  [CmdCode.KfLimitScoreRank]({ activityId = '-' }, { server, player }) {
    const [round] = rounds(server, activityId);
    if (!round) return {};
    const places = placesIn(server, round, player.serverId);
    const { board } = round.activity.contest;
    return {
      rspInfo: {
        activityId,
        refId: board,
        rankType: board,
        serverIds: [...SERVERS],
        myRank: ownRank(places, player),
        rankInfos: listed(places).map((place) => entry(server, place)),
      },
    };
  },

  [CmdCode.KfLimitRankReward]({ activityId, serverReward = false }, call) {
    // `check` runs before `claimPlace`, so nothing is claimed outside the rewarding phase.
    // `serverReward` selects the reward for the server's rank instead of the player's own.
    return { activityId, serverReward, reward: claimPlace(call, check(call, activityId, rewarding), serverReward) };
  },
};
