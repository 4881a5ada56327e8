/**
 * Server side of cross-server contests (跨服冲榜), in which players of several game servers compete: leaderboards, packs,
 * and rewards for the ranks of players and servers.
 */
import { Day, Hour } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdKfRankType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { contestNames } from '../../tables/support/contestNames';
import { priced } from '../../tables/support/priced';
import { acrossServers, checkLimit, claimPlace, hand, listed, sell } from '../acrossServers';
import { checkRound, phaseOf } from '../activities';
import type { Call, Handlers } from '../Call';
import { type ContestRound, contestRounds, placesIn, takenIn } from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { type Place, placeAmong } from '../ranking';
import { mostOf } from '../records';
import { USED_UP } from '../refusals';
import { roughly } from '../standing';
import { entry } from './rank';

/**
 * Defines two contests that rank players by growth, and answers requests about their rounds.
 * Requests that read data go through `kfRounds`, which can cover both contests at once, while
 * claims and purchases go through `check`, which ties them to one round and phase. Claims and
 * bought packs are read from the record that `takenIn` returns. Packs for real money take another
 * path: `offers` receives just a product id, from which `soldBy` finds the round and the pack,
 * first to check the order and later to deliver it.
 */
const { kfRankActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/**
 * These product ids are used both in the contests and in `offers`. They must stay the same in both
 * places, because `soldBy` finds a pack by its product id.
 */
const [INCOME_PACK, POWER_PACK] = [2410, 2411];

/**
 * Both contests have 20 hours of play and 4 hours for claiming, a full day together. The second
 * one adds a day's pause, so its cycle takes 48 hours.
 */
export const activities: Feature['activities'] = {
  serversIncome: acrossServers({
    board: CmdKfRankType.kfActivityMakeMoney,
    name: contestNames.kfRank101,
    resources: 'kfRank101',
    sort: 1,
    title: '赚速增长',
    desc: '活动期间提升每分钟的收入即可冲榜：给铺子升级、雇伙计、派门客，样样都算数。',
    by: { gains: ['income'] },
    pace: 4000,
    stages: [100, 500, 2000, 6000],
    played: 20 * Hour,
    awarded: 4 * Hour,
    ways: [eGetWay.BUILDING_RECRUIT, eGetWay.BUILDING_EXTENSION, eGetWay.TALENT].join(),
    product: INCOME_PACK,
  }),
  /** Ranks players by how much their power has grown. This contest takes place every other day. */
  serversPower: acrossServers({
    board: CmdKfRankType.kfActivityPower,
    name: contestNames.kfRank102,
    resources: 'kfRank102',
    sort: 2,
    title: '势力增长',
    desc: '三城同台，活动期间提升门客势力即可冲榜。',
    by: { gains: ['power'] },
    pace: 720,
    stages: [80, 240, 480, 960],
    played: 20 * Hour,
    awarded: 4 * Hour,
    pause: Day,
    ways: '1',
    product: POWER_PACK,
  }),
};

/**
 * Without an `activityId`, this returns the rounds of both contests, which `soldBy` and the base
 * info request rely on.
 */
const kfRounds = (server: GameServer, activityId?: string) =>
  contestRounds(server).filter(
    (round) => round.activity.type === kfRankActivity && (!activityId || round.activityId === activityId),
  );

const check = ({ server }: Call, activityId: string | undefined, phase: DynamicActivityState) =>
  checkRound(server, kfRankActivity, activityId, [phase]) as ContestRound;

/**
 * `hasServerReward` can be absent from the record, so `!!` turns it into a plain `false` for the
 * client.
 */
const claimedIn = (server: GameServer, player: Player, round: ContestRound) => {
  const { hasReward, hasServerReward } = takenIn(server, player, round);
  return { activityId: round.activityId, rankReward: hasReward, serverRankReward: !!hasServerReward };
};

export const handlers: Handlers = {
  [CmdCode.KfRankActivityBaseInfo]: (_, { server, player }) => ({
    infos: kfRounds(server).map((round) => claimedIn(server, player, round)),
  }),

  [CmdCode.KfRankActivityInfo]: ({ activityId }, { server, player }) => ({
    infos: kfRounds(server, activityId).map((round) => {
      // The list can be empty. Then `first` is undefined, and `top1` stays undefined because
      // `entry` isn't called.
      const [first] = placesIn(server, round, player.serverId);
      const { board } = round.activity.contest;
      return { ...claimedIn(server, player, round), refId: board, top1: first && entry(server, first) };
    }),
  }),

  // `refId` is a list of boards, not of rounds. If it is empty or missing, no leaderboard is
  // returned.
  [CmdCode.KfRankActivityRankList]: ({ activityId, refId = [] }, { server, player }) => ({
    rspInfo: kfRounds(server, activityId)
      .filter((round) => refId.includes(round.activity.contest.board))
      .map((round) => boardOf(server, player, round)),
  }),

  [CmdCode.KfRankActivityRankReward]({ activityId, serverReward = false }, call) {
    // The round is needed twice: to claim the reward, and to tell the client which board the claim
    // belongs to.
    const round = check(call, activityId, rewarding);
    return { refId: round.activity.contest.board, reward: claimPlace(call, round, serverReward) };
  },

  [CmdCode.KfRankActivityGiftList]({ activityId = '', refId }, { server, player }) {
    const [round] = kfRounds(server, activityId);
    // `bought` maps pack ids to counts. Object keys are strings, so the ids are converted back to
    // numbers below. The requested `refId` doesn't select the round, it is just sent back.
    const bought = round ? Object.entries(takenIn(server, player, round).bought) : [];
    return { refId, gifts: bought.map(([giftId, buyCount]) => ({ giftId: Number(giftId), buyCount })) };
  },

  [CmdCode.KfRankActivityGiftBuy]({ activityId, giftId = 0, count = 1 }, call) {
    const round = check(call, activityId, ongoing);
    return { giftId, reward: sell(call, round, giftsOf(round), giftId, count) };
  },
};

/**
 * Builds the leaderboard of one round as this player sees it. The player's own rank is looked up
 * in the full list of places rather than in the listed entries.
 */
function boardOf(server: GameServer, player: Player, round: ContestRound) {
  const { board } = round.activity.contest;
  const places = placesIn(server, round, player.serverId);
  const place = placeAmong(places, player);
  // Ranks count from 1, so rank 1 reads `places[0]`. If there is no entry for the player, the
  // score is 0, and `mostEver` below still gets a usable place.
  const score = places[place - 1]?.score ?? 0;
  return {
    activityId: round.activityId,
    refId: board,
    rankType: board,
    serverIds: [...SERVERS],
    rankInfos: listed(places).map((place) => ({ ...entry(server, place), extInfo: mostEver(server, place, round) })),
    myRank: { myRank: place, myScore: BigInt(score), extInfo: mostEver(server, { player, score }, round) },
  };
}

/**
 * Returns the highest income (or other value by which the contest ranks players) that the player has ever reached. For
 * simulated players, this is an estimate.
 */
function mostEver(server: GameServer, { player, score }: Place, round: ContestRound) {
  const { by } = round.activity.contest;
  // Only contests that rank by growth have such a figure. For the others, the text stays empty.
  if (!('gains' in by)) return '';
  const [figure] = by.gains;
  // Players with an `openId` have a stored record. For the others, the growth in this contest is
  // added to a rough base: a base of 5000 and a score of 800 give '5800'. The sum belongs to the
  // second branch only, so a stored record is never raised by the score.
  return String(player.openId ? mostOf(server, player, figure) : roughly(player, figure) + score);
}

// ---- packs for real money

const giftsOf = (round: ContestRound) => round.activity.tables.kfRankActivityGiftRef ?? [];

/**
 * Looks through the rounds in any phase, since an order names a product but no round. Callers that
 * need a certain phase must test it themselves, as `check` in `offers` does.
 */
function soldBy(server: GameServer, productId: number) {
  for (const round of kfRounds(server)) {
    const gift = giftsOf(round).find((gift) => gift.productId === productId);
    if (gift) return { round, gift };
  }
  return null;
}

export const offers: Feature['offers'] = {
  [CmdPayType.kfRankActivityType]: {
    products: [INCOME_PACK, POWER_PACK].map((id) => priced(id, '三城助力金包', 1200)),
    // Refuses an order if no current round sells the product, if the round isn't in its playing
    // phase, or if one more pack would exceed the limit.
    check(server, player, { id }) {
      const sold = soldBy(server, id);
      if (!sold || phaseOf(server, sold.round) !== ongoing) throw error(USED_UP);
      checkLimit(server, player, sold.round, sold.gift, 1);
    },
    // Doesn't test the phase, so a pack ordered near the end of play can still be delivered during
    // the rewarding phase, as long as `kfRounds` lists the round.
    deliver(server, player, { id }) {
      const sold = soldBy(server, id);
      if (!sold) return;
      const reward = hand(server, player, sold.round, sold.gift, 1);
      const { activityId } = sold.round;
      // Sends the reward that `hand` returned. The client gets the pack's own `refId` here, not
      // the product id from the order.
      server.tell(player, CmdCode.KfRankActivityGiftChargeBc, { activityId, giftId: sold.gift.refId, reward });
    },
  },
};
