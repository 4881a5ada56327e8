/**
 * Server side of the token contest (进取榜): players use tokens to score points. They can also buy spins of a prize wheel,
 * and claim rewards for payments and for spent diamonds.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type { ForwardSaleRef, ForwardSlotRef, ForwardTierRef } from '../../../src/model/forwardRank/forwardRankTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRankType, DynamicLotteryTimes } from '../../../src/runtime/net/protocol/enums';
import { FORWARD_TOKEN, TOKEN_SCORE } from '../../tables/support/forwardToken';
import { stack, stackOf } from '../../tables/support/stacks';
import { checkRound, doneIn, isPlayed, type Round, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import { type ContestRound, contestRounds, placesIn } from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { type Place, placeAmong, ranking } from '../ranking';
import { BAD_REQUEST, CLAIMED, LOW_VIP, NOT_DONE, USED_UP } from '../refusals';
import { weighted } from '../weighted';
import { entry } from './rank';

/**
 * Builds the token contest around a round that is looked up anew for each request. Player actions
 * pass through `check`, then change either the object from `ownIn` (points from spins, claims,
 * purchases) or the server's counters, which `doneIn` reads back for the round. Milestones compare
 * these totals with the tier lists, and a claimed milestone is noted by its ID. `activities` hands
 * the schedule, the display tables and the callbacks for changed totals and unclaimed rewards to
 * the activity system. Prizes from spins also go to a list shared by the whole world.
 */
const { ForwardRank } = CmdEnumActivityType;
const NAME = 'forward';
/**
 * A spin is worth 10 points, so ten spins give 100. Leaderboard replies hold up to `RANKED * 5` =
 * 50 entries, and the public prize list keeps the newest 20.
 */
const [SCORE_PER_DRAW, RANKED, RECORDS] = [10, 10, 20];
const token = (count: number) => stack(FORWARD_TOKEN, count);
const gems = (count: number) => stack(eItem.DIAMONDS, count);

/**
 * The weights add up to 100. A weight below 4 marks a slot as a big reward, which here gives the
 * slots 1, 6 and 7. `refId` comes from the position in the list, so inserting a row renumbers all
 * slots after it.
 */
const slots: ForwardSlotRef[] = [
  [gems(500), 1],
  [token(5), 10],
  ['1_200118_2', 10],
  ['1_100005_2000', 14],
  ['1_200011_5', 10],
  [token(20), 3],
  ['1_200118_10', 2],
  [token(3), 14],
  ['1_200127_2', 8],
  ['1_100005_5000', 8],
  [gems(100), 6],
  ['1_200011_2', 14],
].map(([reward, weight], index) => ({
  refId: index + 1,
  reward: String(reward),
  weight: Number(weight),
  bigReward: Number(weight) < 4 ? 1 : 0,
}));

/**
 * Milestones with their rewards, in four lists: for points, for spins of the prize wheel, for payments, and for spent
 * diamonds.
 */
const scoreTiers = [100, 300, 800, 2_000].map((needScore, index) => ({
  refId: index + 1,
  needScore,
  reward: `1_200118_${(index + 1) * 2},${gems((index + 1) * 30)}`,
}));
/**
 * `needScore` is compared with points, not with the number of spins: at 10 points per spin, 50
 * points take five spins and 600 points take sixty.
 */
const drawTiers = [50, 150, 300, 600].map((needScore, index) => ({
  refId: index + 1,
  needScore,
  reward: `${token((index + 1) * 3)},1_200011_${(index + 1) * 2}`,
}));
/**
 * `needVipExp` is compared with the result of `paidIn`. The first tier, 60, is reached by payments
 * of 600 hundredths of a yuan, since 600 / 10 = 60.
 */
const payTiers = [60, 300, 980, 1_980].map((needVipExp, index) => ({
  refId: index + 1,
  needVipExp,
  desc: '累计充值#点VIP经验',
  reward: `${token((index + 1) * 5)},1_200118_${index + 2}`,
}));
const costTiers = [200, 1_000, 3_000, 8_000].map((needCount, index) => ({
  refId: index + 1,
  needCount,
  reward: `${token((index + 1) * 3)},1_200118_${index + 1}`,
}));

/**
 * `own` is spread last, so it replaces defaults such as `buyLimit: 3`. Both prices are numbers of
 * diamonds, turned into stacks that `buy` can take from the player.
 */
const sale = (
  refId: number,
  name: string,
  reward: string,
  from: number,
  to: number,
  own: Partial<ForwardSaleRef> = {},
) => ({ refId, name, reward, buyLimit: 3, vipLevel: 0, originPrice: gems(from), nowPrice: gems(to), ...own });
const sales = [
  sale(1, '进取小礼', `${token(3)},1_100005_1000`, 60, 30),
  sale(2, '招贤礼', `${token(5)},1_200118_3`, 200, 100),
  sale(3, 'VIP礼', `${token(20)},1_200118_10`, 800, 240, { vipLevel: 3, buyLimit: 1 }),
];
const flashSales = [sale(1, '限时抢购', `${token(10)},1_200118_5,1_200011_5`, 400, 120, { buyLimit: 2 })];
/**
 * The original price is 100 diamonds, so the ratios 9, 8, 6, 5 and 3 give prices of 90, 80, 60, 50
 * and 30. The required VIP level is the index, 0 to 4. Because `buy` demands that all earlier
 * packs are bought out, the fifth pack opens after 4 × 5 = 20 purchases.
 */
const benefits = [9, 8, 6, 5, 3].map((ratio, index) => ({
  ...sale(index + 1, '进取钜惠礼包', `${token(4)},1_200011_3`, 100, ratio * 10, { buyLimit: 5, vipLevel: index }),
  ratio,
}));

/** Rewards for the best ranks, sent by mail when the contest is over. `last` is the last rank that gets the reward. */
const rewards: readonly (readonly [last: number, reward: string])[] = [
  [1, `${gems(400)},1_200118_12`],
  [3, `${gems(240)},1_200118_8`],
  [10, `${gems(120)},1_200118_4`],
  [50, gems(40)],
];
/**
 * Takes the first row whose `last` isn't below the place, so `rewards` must stay sorted from best
 * to worst. Place 2 skips the row for 1 and gets the row for 3; place 51 matches no row. Place 0
 * stands for no rank and gives no reward, though it would otherwise match the first row.
 */
const rewardOf = (place: number) => (place ? rewards.find(([last]) => place <= last)?.[1] : undefined);

export const activities: Feature['activities'] = {
  [NAME]: {
    type: ForwardRank,
    shown: { activityName: '进取榜', title: '进取榜' },
    played: 3 * Day,
    counts: ['spend', 'pay', 'rankScore'],
    // Sends a total only if it differs from the one in `told`, then stores both, so that the next
    // call stays silent until something changes. Points aren't sent from here: using a token
    // already reports the new rank.
    counted(server, player, round) {
      const { told } = ownIn(server, player, round);
      const [cost, pay] = [spentIn(server, player, round), paidIn(server, player, round)];
      if (cost !== told.cost) server.tell(player, CmdCode.ForwardRankCostItemBc, { totalCount: BigInt(cost) });
      if (pay !== told.pay) server.tell(player, CmdCode.ForwardRankPayBc, { totalCount: BigInt(pay) });
      Object.assign(told, { cost, pay });
    },
    contest: {
      board: CmdRankType.limitRank2,
      isOfOne: true,
      by: { counts: ['rankScore'] },
      detail: NAME,
      pace: 600,
      tiers: rewards.map(([last]) => last),
    },
    unclaimed: (server, player, round) => leftIn(server, player, round as ContestRound),
    currency: [FORWARD_TOKEN],
    tables: {
      forwardRankConfigRef: [
        {
          refId: 1,
          oneLotteryCost: gems(50),
          tenLotteryCost: gems(450),
          lotteryScore: SCORE_PER_DRAW,
          costItemScore: `${FORWARD_TOKEN}_${TOKEN_SCORE}`,
          costItem: eItem.DIAMONDS,
          costFnId: eGetWay.RANK_ACTIVITY_GIFT,
          lotteryRankCount: RANKED,
          probability: slots.map(({ weight }) => weight).join(),
          desc: '使用进取令得进取分，按分数排名；夺宝另有排名。两榜奖励在活动结束后随信寄到。',
        },
      ],
      forwardRankScoreRef: scoreTiers,
      forwardRankLotteryRef: slots,
      forwardRankLotteryProcessRef: drawTiers,
      forwardRankSpecialBuyRef: sales,
      forwardRankFlashSaleRef: flashSales,
      forwardRankAccPayRef: payTiers,
      forwardRankAccCostRef: costTiers,
      forwardRankBenefitRef: benefits,
    },
  },
};

// ---- a player's state in the contest

type Shop = 'special' | 'flash' | 'benefit';
type Total = 'score' | 'draws' | 'pay' | 'cost';

interface Own {
  /**
   * Holds points rather than the number of spins. After ten spins it has grown by 100.
   */
  draws: number;
  /** Values that the client was told last, so that unchanged values aren't sent again. */
  told: { cost: number; pay: number };
  /**
   * IDs of claimed milestones. Each of the four lists numbers its tiers from 1, so the IDs must be
   * kept apart by list.
   */
  claimed: Record<Total, number[]>;
  /**
   * Number of purchases by shop and pack. The shops also number their packs from 1, so one common
   * record would mix them up.
   */
  bought: Record<Shop, Record<number, number>>;
}

/**
 * Callers change the returned object in place, for example by pushing to `claimed` or adding to
 * `draws`. The function as the last argument supplies the starting state.
 */
const ownIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Own>(server, player, round, () => ({
    draws: 0,
    told: { cost: 0, pay: 0 },
    claimed: { score: [], draws: [], pay: [], cost: [] },
    bought: { special: {}, flash: {}, benefit: {} },
  }));

const spentIn = (server: GameServer, player: Player, round: Round) =>
  doneIn(server, player, round, 'spend', eItem.DIAMONDS);
/**
 * Returns the VIP experience for the player's payments during the contest. Payments are counted in hundredths of a
 * yuan; ten of these give one point of VIP experience.
 */
const paidIn = (server: GameServer, player: Player, round: Round) =>
  Math.floor(doneIn(server, player, round, 'pay') / 10);

/**
 * Returns undefined while no contest is being played. Handlers that only read then reply with an
 * empty object, whereas actions go through `check`.
 */
const roundNow = (server: GameServer) =>
  contestRounds(server).find((round) => round.activity.type === ForwardRank && isPlayed(server, round));

/**
 * Passes the ID of the current round, or undefined if there is none, and leaves the decision to
 * `checkRound`. Using tokens, spinning, buying and claiming call this before they take or give
 * anything.
 */
function check(call: Call): ContestRound {
  const round = roundNow(call.server);
  return checkRound(call.server, ForwardRank, round?.activityId) as ContestRound;
}

/**
 * Returns the rewards that the player hasn't received yet: for their ranks, and for milestones such as 100 points.
 * Marks these milestones as claimed.
 */
function leftIn(server: GameServer, player: Player, round: ContestRound) {
  const score = placeAmong(placesIn(server, round, player.serverId), player);
  const draws = placeAmong(drawPlaces(server, player, round), player);
  // Each list is read before its IDs are pushed, because `openIn` leaves out claimed milestones. A
  // second call therefore finds none of the same milestones again.
  const tiers = (['score', 'draws', 'pay', 'cost'] as const).flatMap((total) => {
    const open = openIn(server, player, round, total);
    ownIn(server, player, round).claimed[total].push(...open.map(({ refId }) => refId));
    return open.map(({ reward }) => reward);
  });
  // `rewardOf` returns undefined for a player without a rewarded rank. Filtering removes such
  // gaps, so the joined text has no stray commas, and is empty if nothing is left.
  return [rewardOf(score), rewardOf(draws), ...tiers].filter(Boolean).join(',');
}

// ---- leaderboards

/** Ranks players by their points from the prize wheel. */
function drawPlaces(server: GameServer, { serverId }: Player, round: Round): Place[] {
  // Share of the contest that has passed: 0 at the start, 0.5 halfway, 1 at the end.
  const part = (server.now() - round.startTime) / (round.endTime - round.startTime);
  // Real players, who have an `openId`, rank by their stored points. Simulated ones get a score
  // computed from ID, level and elapsed time, so it grows during the contest without being stored.
  // With ID 10 and level 20 halfway through, 310 % 47 = 28, then 28 × 20 × 0.5 = 280, times 10 is
  // 2,800. Multiplying after rounding keeps scores in steps of one spin.
  return ranking(server, [serverId], (_, one) =>
    one.openId
      ? ownIn(server, one, round).draws
      : Math.floor(((one.playerId * 31) % 47) * one.level * part) * SCORE_PER_DRAW,
  );
}

function boardOf(server: GameServer, player: Player, places: readonly Place[]) {
  // The place is looked up in the complete list, so a player in place 73 still sees it although
  // only 50 entries are sent. For place 0, the index -1 finds nothing and the score becomes 0.
  const place = placeAmong(places, player);
  return {
    rankInfos: places.slice(0, RANKED * 5).map((one) => entry(server, one)),
    myRank: { myRank: place, myScore: BigInt(places[place - 1]?.score ?? 0) },
  };
}

export const uses: Feature['uses'] = {
  [FORWARD_TOKEN](call, refId, count) {
    // Checks the contest first, so that no tokens are lost when it refuses.
    const round = check(call);
    call.take([[refId, count]]);
    // The label `NAME` must match the one that `openIn` reads, or the points wouldn't count
    // towards milestones.
    call.server.count(call.player, 'rankScore', count * TOKEN_SCORE, NAME);
    // Must follow the count above, so that the rank sent to the client includes the new points.
    const { myRank } = boardOf(call.server, call.player, placesIn(call.server, round, call.player.serverId));
    call.tell(CmdCode.ForwardRankScoreBc, { myRank });
    return [];
  },
};

// ---- public list of won prizes

interface Won {
  playerId: number;
  reward: string;
  time: number;
}

/**
 * One list for all servers and rounds, oldest first. `ForwardRankInfo` filters it by time, so
 * prizes from before the current round aren't shown.
 */
const recordsOf = (server: GameServer) => server.world.state<Won[]>('forwardRecords', () => []);

const recordRow = (server: GameServer, { playerId, reward, time }: Won) => {
  // If the winner can't be found any more, the record is still shown, with server 0 and no name.
  const { serverId, nickname } = server.world.byId(playerId) ?? { serverId: 0, nickname: '' };
  // Reads the reward as a single stack, so a wheel slot must not hold several stacks joined by
  // commas.
  const [itemRefId, count] = stackOf(reward);
  return {
    playerId,
    serverId,
    playerName: nickname,
    time: BigInt(time),
    reward: [{ itemRefId, count: BigInt(count) }],
  };
};

/** Adds won prizes to the public list, and tells all players on the same server. */
function note(server: GameServer, player: Player, won: readonly ForwardSlotRef[]) {
  const records = recordsOf(server);
  const added = won.map(({ reward }) => ({ playerId: player.playerId, reward, time: server.now() }));
  records.push(...added);
  // Removes the oldest records in place. If ten prizes join 15 records, 25 - 20 = 5 go from the
  // front.
  records.splice(0, Math.max(0, records.length - RECORDS));
  for (const one of server.world.players)
    if (one.openId && one.serverId === player.serverId)
      server.tell(one, CmdCode.ForwardRankServerRecordBc, {
        records: added.map((record) => recordRow(server, record)),
      });
}

export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  // Returning false means that the simulated player did nothing here: no contest is on, or it has
  // already had its spin.
  if (!roundNow(server) || server.used(neighbour, 'forwardDraw')) return false;
  server.use(neighbour, 'forwardDraw', 1);
  // The prize only appears on the public list. The simulated player gets no items and no points,
  // as `drawPlaces` computes its score by formula.
  note(server, neighbour, [weighted(slots)]);
  return true;
};

// ---- milestones and discounted packs

const tiersOf: Record<Total, readonly (ForwardTierRef & { need: number })[]> = {
  score: scoreTiers.map((tier) => ({ ...tier, need: tier.needScore })),
  draws: drawTiers.map((tier) => ({ ...tier, need: tier.needScore })),
  pay: payTiers.map((tier) => ({ ...tier, need: tier.needVipExp })),
  cost: costTiers.map((tier) => ({ ...tier, need: tier.needCount })),
};

/** Returns the milestones that the player has reached but not claimed. */
function openIn(server: GameServer, player: Player, round: Round, total: Total) {
  const { draws, claimed } = ownIn(server, player, round);
  // The totals are wrapped in functions, so that only the requested one is computed.
  const reached = {
    score: () => doneIn(server, player, round, 'rankScore', NAME),
    draws: () => draws,
    pay: () => paidIn(server, player, round),
    cost: () => spentIn(server, player, round),
  }[total]();
  // Returns the very objects of `tiersOf`, not copies. `claim` relies on this when it looks for
  // its tier with `includes`.
  return tiersOf[total].filter(({ refId, need }) => need <= reached && !claimed[total].includes(refId));
}

function claim(call: Call, total: Total, refId: number) {
  const { server, player } = call;
  const round = check(call);
  const claimed = ownIn(server, player, round).claimed[total];
  const tier = tiersOf[total].find((one) => one.refId === refId);
  if (!tier) throw error(BAD_REQUEST);
  // Must come before the next check: `openIn` omits claimed milestones, so a repeated claim would
  // otherwise be reported as not reached.
  if (claimed.includes(refId)) throw error(CLAIMED);
  if (!openIn(server, player, round, total).includes(tier)) throw error(NOT_DONE);
  claimed.push(refId);
  return { refId, reward: call.give(tier.reward) };
}

function buy(call: Call, shop: Shop, rows: readonly ForwardSaleRef[], refId: number) {
  const { server, player } = call;
  // `check` runs inside this line, before the pack is even looked up. `bought` is the stored
  // record itself, so raising a count below changes the player's state.
  const bought = ownIn(server, player, check(call)).bought[shop];
  const row = rows.find((one) => one.refId === refId);
  if (!row) throw error(BAD_REQUEST);
  if (player.vipLevel < row.vipLevel) throw error(LOW_VIP);
  if ((bought[refId] ?? 0) >= row.buyLimit) throw error(USED_UP);
  // Packs in the shop `benefit` unlock one after another: the player must buy each pack `buyLimit` times to unlock the
  // next one.
  const isNext = shop !== 'benefit' || rows.every((one) => one.refId >= refId || bought[one.refId] === one.buyLimit);
  // For example, pack 3 of `benefit` needs packs 1 and 2 at exactly 5 purchases each. Packs of the
  // other shops pass without this condition.
  if (!isNext) throw error(BAD_REQUEST);
  // Comes after all checks, so a refused purchase costs nothing and isn't counted.
  call.take(row.nowPrice);
  bought[refId] = (bought[refId] ?? 0) + 1;
  return { info: { refId, buyCount: bought[refId] }, reward: call.give(row.reward) };
}

/**
 * Object keys are text, hence the conversion. A pack that was never bought has no entry and is
 * left out of the reply.
 */
const buyInfos = (bought: Record<number, number>) =>
  Object.entries(bought).map(([refId, buyCount]) => ({ refId: Number(refId), buyCount }));

export const handlers: Handlers = {
  [CmdCode.ForwardRankInfo](_, { server, player }) {
    const round = roundNow(server);
    if (!round) return {};
    const { draws, claimed, bought } = ownIn(server, player, round);
    return {
      activityId: round.activityId,
      title: round.activity.shown.title,
      endTime: BigInt(round.endTime),
      lottery: { totalCount: BigInt(draws), processIds: claimed.draws },
      pay: { totalCount: BigInt(paidIn(server, player, round)), processIds: claimed.pay },
      cost: { totalCount: BigInt(spentIn(server, player, round)), processIds: claimed.cost },
      specialBuy: buyInfos(bought.special),
      flashSale: buyInfos(bought.flash),
      benefitBuy: buyInfos(bought.benefit),
      records: recordsOf(server)
        .filter(({ time }) => time >= round.startTime)
        .map((record) => recordRow(server, record)),
    };
  },

  [CmdCode.ForwardRank](_, { server, player }) {
    const round = roundNow(server);
    if (!round) return {};
    const processIds = ownIn(server, player, round).claimed.score;
    return { ...boardOf(server, player, placesIn(server, round, player.serverId)), processIds };
  },

  [CmdCode.ForwardRankLottery]({ times = 1 }, call) {
    const { server, player } = call;
    const round = check(call);
    // Looks the number up in the enum, so other numbers of spins are refused. This has to happen
    // before payment, because the next line charges the price of one spin for everything but ten.
    if (!DynamicLotteryTimes[times]) throw error(BAD_REQUEST);
    // Ten spins cost 450 diamonds instead of 500. The same prices stand in `forwardRankConfigRef`
    // for the client, so change both together.
    call.take(gems(times === DynamicLotteryTimes.TEN_TIMES ? 450 : 50));
    const won = Array.from({ length: times }, () => weighted(slots));
    const own = ownIn(server, player, round);
    own.draws += times * SCORE_PER_DRAW;
    note(server, player, won);
    // Gives the prizes one by one, in the same order as `refIds`.
    const reward = won.flatMap((slot) => call.give(slot.reward));
    return { reward, refIds: won.map(({ refId }) => refId), totalCount: BigInt(own.draws) };
  },

  [CmdCode.ForwardRankLotteryRank](_, { server, player }) {
    const round = roundNow(server);
    return round ? boardOf(server, player, drawPlaces(server, player, round)) : {};
  },

  // A missing `refId` becomes 0. As tiers are numbered from 1, `claim` then refuses it as a bad
  // request.
  [CmdCode.ForwardRankLotteryProcessReward]: ({ refId = 0 }, call) => claim(call, 'draws', refId),
  [CmdCode.ForwardRankScoreProcessReward]: ({ refId = 0 }, call) => claim(call, 'score', refId),
  [CmdCode.ForwardRankAccPayReward]: ({ refId = 0 }, call) => claim(call, 'pay', refId),
  [CmdCode.ForwardRankAccCostReward]: ({ refId = 0 }, call) => claim(call, 'cost', refId),

  [CmdCode.ForwardRankSpecialBuy]: ({ refId = 0 }, call) => buy(call, 'special', sales, refId),
  [CmdCode.ForwardRankFlashSale]: ({ refId = 0 }, call) => buy(call, 'flash', flashSales, refId),
  [CmdCode.ForwardRankBenefitBuy]: ({ refId = 0 }, call) => buy(call, 'benefit', benefits, refId),
};
