/**
 * Server side of clothing activities (节气华裳): players do tasks to get tokens and fame. Tokens buy the pieces of a suit,
 * and fame counts for a leaderboard.
 */
import { Day } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eItem } from '../../../src/core/defs/eItem';
import {
  ClothingExchangePlace,
  type NormalClothingPackageRef,
} from '../../../src/model/normalClothing/normalClothingTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType, CmdRankType, TaskState } from '../../../src/runtime/net/protocol/enums';
import {
  autumn,
  autumnTables,
  clothingProducts,
  clothingTasks,
  clothingTiers,
  DAILY,
  season,
  seasonTables,
  winter,
  winterTables,
} from '../../tables/support/clothingRounds';
import { stack, stackOf } from '../../tables/support/stacks';
import { type Activity, checkRound, findRound, OVER, phaseOf, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import { contestRounds, scoreIn } from '../contests';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, kindsOf, leftOf, taskIn } from '../roundTasks';
import { placeOf } from './rank';

declare global {
  // Merges one more key into the global `Deeds`. The same string has to appear where fame is
  // counted in `goods`, and in `counts` and `contest.by` of the season's activity, or the
  // leaderboard score no longer follows the fame.
  interface Deeds {
    /** Counts the fame that the player has got in clothing activities. */
    clothingFame: true;
  }
}

const { normalClothing } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/**
 * Ties the contest, the score in `boards` and the place lookup in `rewardOf` to one leaderboard,
 * so all three have to use this constant.
 */
const BOARD = CmdRankType.normalClothingActivity;

/**
 * What one player has done in one round. `stateIn` gets the round as well as the player, and the
 * state starts with nothing bought or claimed. Daily purchases aren't in here: `countOf` and
 * `note` keep them in the server's usage counts.
 */
interface Wardrobe {
  /** How often the player has bought things that have no daily limit, by kind and id, for example `shop3`. */
  bought: Record<string, number>;
  /**
   * Claimed tasks. This code only hands the list on to `taskIn`, `claimIn` and `leftOf`, so they
   * have to get this very array and not a copy.
   */
  tasks: number[];
  /**
   * True once the leaderboard reward is settled, either by the player's own claim or by
   * `unclaimed` after the end. Both paths check and set it, which keeps the reward from being paid
   * twice.
   */
  hasReward: boolean;
}

const wardrobeOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Wardrobe>(server, player, round, () => ({ bought: {}, tasks: [], hasReward: false }));

/**
 * Sends the client the tasks of the round with their current progress. Those in state `Finished`
 * are left out.
 */
const counted: Activity['counted'] = (server, player, round) => {
  const taskInfo = tasksOf(server, player, round).filter(({ state }) => state !== TaskState.Finished);
  server.tell(player, CmdCode.NormalClothingTaskBc, { activityId: round.activityId, taskInfo });
};

/**
 * Returns unclaimed task rewards, which the player gets after the activity's end. They can include letters, an item
 * that the player can still use in the next clothing activity.
 */
const tasksLeft = (server: GameServer, player: Player, round: Round) =>
  leftOf(
    server,
    player,
    round,
    round.activity.tables.normalClothingTaskRef ?? [],
    wardrobeOf(server, player, round).tasks,
  );

/**
 * Shared by the three activities, which spread it first and then add their own fields. The
 * season's activity overrides `counts` and `unclaimed`, and therefore has to include the common
 * versions again itself.
 */
const common = { type: normalClothing, counted, counts: kindsOf(clothingTasks), unclaimed: tasksLeft };

/** The current season's activity must be the first one here, because screens show the first one by default. */
export const activities: Feature['activities'] = {
  seasonClothing: {
    ...common,
    shown: {
      activityName: '节气华裳',
      description: `谷雨时节，「${season.name}」一套逐件可换。`,
      extend: String(season.id),
    },
    played: 6 * Day,
    awarded: Day,
    counts: [...common.counts, 'clothingFame'],
    contest: {
      board: BOARD,
      isOfOne: true,
      by: { counts: ['clothingFame'] },
      pace: 300,
      tiers: clothingTiers.map(({ rank2 }) => rank2),
    },
    // Adds the leaderboard reward to the task rewards, as one comma-separated list.
    // `filter(Boolean)` drops a part that is missing or empty, so no stray comma is left. A player
    // without a place in the tiers gets just the task rewards.
    unclaimed: (server, player, round) => {
      const wardrobe = wardrobeOf(server, player, round);
      const reward = wardrobe.hasReward ? undefined : rewardOf(server, player);
      // Has to come after the line above, which still needs the old value. It is set even if the
      // player had no reward to get, so a second call can't add one.
      wardrobe.hasReward = true;
      return [reward, tasksLeft(server, player, round)].filter(Boolean).join(',');
    },
    currency: [eItem.NORMAL_CLOTHING_COIN, eItem.CLOTHING_LETTER, eItem.CLOTHING_CASKET, eItem.CLOTHING_FAME],
    tables: seasonTables,
  },
  autumnClothing: {
    ...common,
    shown: { activityName: '白露重逢', extend: String(autumn.id) },
    played: 3 * Day,
    pause: 4 * Day,
    tables: autumnTables,
  },
  winterClothing: {
    ...common,
    shown: { activityName: '冬至重逢', extend: String(winter.id) },
    played: 3 * Day,
    pause: 4 * Day,
    tables: winterTables,
  },
};

/** When a player gets fame, their score on the activity's leaderboard rises by the same number. */
export const goods: Feature['goods'] = {
  // Fame needs its own handler because it goes to two places: the player's items, and the
  // `clothingFame` count from which the contest takes its score. Getting 20 fame therefore adds 20
  // to both.
  [eItem.CLOTHING_FAME](server, player, refId, count) {
    server.stack(player, refId, count);
    server.count(player, 'clothingFame', count);
    return undefined;
  },
};

// ---- leaderboard

export const boards: Feature['boards'] = {
  [BOARD](server, player) {
    // Looks the round up by its leaderboard, as the caller passes no round. Without such a round
    // the score is 0.
    const round = contestRounds(server).find(({ activity }) => activity.contest.board === BOARD);
    return round ? scoreIn(server, player, round) : 0;
  },
};

/**
 * Finds the tier whose range includes the player's place, with both ends counted: a tier from 4 to
 * 10 covers places 4 and 10. The result joins reward and designation with a comma, or is undefined
 * outside all tiers. Callers treat an empty result like a missing one.
 */
function rewardOf(server: GameServer, player: Player) {
  const place = placeOf(server, player, BOARD);
  const row = clothingTiers.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);
  return row && [row.reward, row.designation].filter(Boolean).join(',');
}

/**
 * Tells the client whether to offer the claim. The conditions mirror those of
 * `NormalClothingTakeRankReward`, so change both together.
 */
const canTakeReward = (server: GameServer, player: Player, round: Round) =>
  !!round.activity.contest &&
  phaseOf(server, round) === rewarding &&
  !wardrobeOf(server, player, round).hasReward &&
  !!rewardOf(server, player);

// ---- purchase limits, tasks and tokens

type Kind = 'shop' | 'exchange' | 'pack';

/**
 * The part that rows of the shop, exchange and pack tables have in common, so that `countOf` and
 * `note` can handle all three.
 */
interface Limited {
  /** How many can be bought in one period, or 0 for no limit. */
  canBuyLimit: number;
  /** Period of the limit. Some data tables call it `resetType`. */
  buyType?: number;
  resetType?: number;
}

/**
 * `??` falls back to `resetType` only if `buyType` is null or undefined. A `buyType` of 0 still
 * counts as given.
 */
const isDaily = ({ buyType, resetType }: Limited) => (buyType ?? resetType) === DAILY;
/** Name under which daily purchases are counted. Each activity has its own counts. */
const nameOf = ({ activityId }: Round, kind: Kind, refId: number) => `${activityId} ${kind} ${refId}`;

/**
 * Reads how many the player has bought without changing anything. The row decides where the number
 * is kept, and `note` has to write to the same place under the same name.
 */
function countOf(server: GameServer, player: Player, round: Round, kind: Kind, refId: number, row: Limited) {
  const buyCount = isDaily(row)
    ? server.used(player, nameOf(round, kind, refId))
    : (wardrobeOf(server, player, round).bought[`${kind}${refId}`] ?? 0);
  return { refId, buyCount };
}

/**
 * Checks the limit and records the purchase in one step. With a limit of 5 and 3 bought, a count
 * of 2 gives 5 and passes, while a count of 3 gives 6 and throws `USED_UP`. The result is the new
 * total, ready for the reply.
 */
function note(
  server: GameServer,
  player: Player,
  round: Round,
  kind: Kind,
  refId: number,
  row: Limited,
  count: number,
) {
  const { buyCount } = countOf(server, player, round, kind, refId, row);
  // Must stay before the writes below, so that a refused purchase leaves the counts as they were.
  // A limit of 0 skips the check.
  if (row.canBuyLimit && buyCount + count > row.canBuyLimit) throw error(USED_UP);
  // Passes `Infinity` because the row's own limit has already been checked above.
  if (isDaily(row)) server.use(player, nameOf(round, kind, refId), Infinity, 'day', count);
  else wardrobeOf(server, player, round).bought[`${kind}${refId}`] = buyCount + count;
  return { refId, buyCount: buyCount + count };
}

const isForCoins = ({ cost }: { cost: string }) => stackOf(cost)[0] === eItem.NORMAL_CLOTHING_COIN;

/**
 * Builds the client's view of the tasks from the round's table and the player's claims. A round
 * without a task table gives an empty list.
 */
function tasksOf(server: GameServer, player: Player, round: Round) {
  const { tasks } = wardrobeOf(server, player, round);
  const rows = round.activity.tables.normalClothingTaskRef ?? [];
  return rows.map((row) => {
    const { state, progress } = taskIn(server, player, round, row, tasks);
    return { refId: row.refId, state, progress: Number(progress) };
  });
}

/**
 * Replaces items that can't be used any more after the activity's end. The player gets the tokens that these items
 * would have given.
 */
function inCoins({ activity }: Round, goods: string) {
  const itemOf = (entry: string) => stackOf(entry)[0];
  return goods
    .split(',')
    .map((entry) => {
      // Finds the row that says what using this item would give. Entries are compared by item id
      // alone, so their counts may differ.
      const use = activity.tables.normalClothingUseRef?.find(({ item }) => itemOf(item) === itemOf(entry));
      const coins = use?.useReward.split(',').find((one) => itemOf(one) === eItem.NORMAL_CLOTHING_COIN);
      // Items without a use, or whose use gives no tokens, stay as they are.
      if (!coins) return entry;
      const [refId, each] = stackOf(coins);
      // Tokens for one use times the number of items: if one use gives 10 tokens, an entry of 3
      // items becomes 30 tokens.
      return stack(refId, each * stackOf(entry)[1]);
    })
    .join(',');
}

// ---- requests

export const handlers: Handlers = {
  [CmdCode.NormalClothingInfo]({ activityId }, { server, player }) {
    const round = findRound(server, normalClothing, activityId);
    // An unknown round isn't an error here: the reply merely repeats the id. Requests that change
    // something use `checkRound` instead.
    if (!round) return { activityId };
    const {
      normalClothingShopRef = [],
      normalClothingExchangeRef = [],
      normalClothingPackageRef = [],
    } = round.activity.tables;
    return {
      activityId,
      shopItems: normalClothingShopRef.map((row) => countOf(server, player, round, 'shop', row.idRef, row)),
      exchangeItems: normalClothingExchangeRef.map((row) => countOf(server, player, round, 'exchange', row.refId, row)),
      directBuyInfos: normalClothingPackageRef.map((row) => countOf(server, player, round, 'pack', row.refId, row)),
      canTakeRankReward: canTakeReward(server, player, round),
    };
  },

  [CmdCode.NormalClothingTaskInfo]({ activityId }, { server, player }) {
    const round = findRound(server, normalClothing, activityId);
    return { taskInfos: round ? tasksOf(server, player, round) : [] };
  },

  [CmdCode.NormalClothingBuy]({ activityId, refId = 0, count = 1, free }, call) {
    const { server, player } = call;
    const round = checkRound(server, normalClothing, activityId);
    const row = round.activity.tables.normalClothingShopRef?.find(({ idRef }) => idRef === refId);
    if (!row || free) throw error(BAD_REQUEST);
    // Comes before `call.take`, so a purchase over the limit is refused before the player pays.
    const shopItem = note(server, player, round, 'shop', refId, row, count);
    call.take(row.cost, count);
    return { shopItem, reward: call.give(row.reward, count) };
  },

  /**
   * After the activity's end, players can only make exchanges that cost the activity's tokens (`isForCoins`). Other
   * exchanges would give them items that they lose the next day.
   */
  [CmdCode.NormalClothingExchange]({ activityId, refId = 0, count = 1 }, call) {
    const { server, player } = call;
    const round = checkRound(server, normalClothing, activityId, [ongoing, rewarding]);
    const row = round.activity.tables.normalClothingExchangeRef?.find((row) => row.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    // `checkRound` has let both phases through, so the stricter rule for the time after the end is
    // applied here, once the row and its cost are known.
    if (phaseOf(server, round) === rewarding && !isForCoins(row)) throw error(OVER);
    const { bought } = wardrobeOf(server, player, round);
    // `uPunlock` is the id of another exchange that the player must have made first, and 0 or less
    // means none. With a value of 4, `bought.exchange4` has to be above 0. Only rows in the
    // `Pieces` place enforce this.
    const isLocked = row.uPunlock > 0 && !bought[`exchange${row.uPunlock}`];
    if (row.place === ClothingExchangePlace.Pieces && isLocked) throw error(NOT_DONE);
    const exchangeItem = note(server, player, round, 'exchange', refId, row, count);
    call.take(row.cost, count);
    return { exchangeItem, reward: call.give(row.reward, count) };
  },

  [CmdCode.NormalClothingUse]({ activityId, refId = 0, count = 1, all }, call) {
    const round = checkRound(call.server, normalClothing, activityId);
    const row = round.activity.tables.normalClothingUseRef?.find(({ idRef }) => idRef === refId);
    if (!row) throw error(BAD_REQUEST);
    const item = stackOf(row.item)[0];
    // `all` overrides `count` and uses up everything the player holds. The minimum of 1 matters if
    // they hold none: the request still has to pay for one use, instead of passing as a use of
    // zero items.
    const times = all ? Math.max(1, call.player.items[item] ?? 0) : count;
    call.take(row.item, times);
    return { reward: call.give(row.useReward, times) };
  },

  [CmdCode.NormalClothingTakeRankReward]({ activityId }, call) {
    const { server, player } = call;
    const round = checkRound(server, normalClothing, activityId, [rewarding]);
    const wardrobe = wardrobeOf(server, player, round);
    if (wardrobe.hasReward) throw error(CLAIMED);
    // `rewardOf` knows nothing about the round. Without the check for a contest, a round that has
    // no leaderboard would pay out the reward of the season's one.
    const reward = round.activity.contest && rewardOf(server, player);
    if (!reward) throw error(NOT_DONE);
    wardrobe.hasReward = true;
    return { reward: call.give(reward) };
  },

  [CmdCode.NormalClothingDirectBuy]({ activityId, refId = 0, count = 1 }, call) {
    const { server, player } = call;
    const round = checkRound(server, normalClothing, activityId);
    const row = round.activity.tables.normalClothingPackageRef?.find((row) => row.refId === refId);
    // Packs with a product id are sold for real money through `offers`, so this request refuses
    // them.
    if (!row || row.productId) throw error(BAD_REQUEST);
    const directBuyInfo = note(server, player, round, 'pack', refId, row, count);
    // A pack without a cost is free, and then just its purchase limit holds players back.
    if (row.cost) call.take(row.cost, count);
    return { directBuyInfo, reward: call.give(row.reward, count) };
  },

  [CmdCode.NormalClothingTakeTaskReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, normalClothing, activityId, [ongoing, rewarding]);
    const row = round.activity.tables.normalClothingTaskRef?.find((row) => row.refId === refId);
    const earned = claimIn(server, player, round, row, wardrobeOf(server, player, round).tasks);
    // During the reward phase, usable items are turned into tokens, which exchanges still accept
    // at that time.
    const reward = call.give(phaseOf(server, round) === rewarding ? inCoins(round, earned) : earned);
    // Reads the tasks after `claimIn`, so that the reply shows the state after the claim.
    return { taskInfo: tasksOf(server, player, round).find((task) => task.refId === refId), reward };
  },
};

// ---- packs for real money

const packs = seasonTables.normalClothingPackageRef;
/**
 * The cast hides a missing row, so `id` must be the product id of a pack in the season's table.
 */
const packOf = (id: number) => packs.find(({ productId }) => productId === id) as NormalClothingPackageRef;
/**
 * Recognises the season's round by the identity of its tables object. The activity must therefore
 * keep `seasonTables` itself, because a copy would never match.
 */
const roundOf = (server: GameServer) =>
  roundsOf(server, normalClothing).find(({ activity }) => activity.tables === seasonTables);

export const offers: Feature['offers'] = {
  [CmdPayType.normalClothingType]: {
    products: clothingProducts,
    check(server, player, { id }) {
      const round = roundOf(server);
      const row = packOf(id);
      if (!round || phaseOf(server, round) !== ongoing) throw error(USED_UP);
      // Each payment buys one pack. With a limit of 2, the second purchase sees a count of 1 and
      // passes, and the third sees 2 and is refused.
      if (countOf(server, player, round, 'pack', row.refId, row).buyCount >= row.canBuyLimit) throw error(USED_UP);
    },
    /** Gives the player the pack that they have paid for, even if its limit has been reached in the meantime. */
    deliver(server, player, { id }) {
      const round = roundOf(server);
      const row = packOf(id);
      // The copied row with a limit of 0 turns off the check in `note`, which would otherwise
      // throw after the payment. The purchase is still counted. If the round is gone, nothing is
      // counted, but the pack is given all the same.
      const directBuyInfo = round && note(server, player, round, 'pack', row.refId, { ...row, canBuyLimit: 0 }, 1);
      const reward = server.give(player, row.reward);
      server.tell(player, CmdCode.NormalClothingDirectBuyBc, { activityId: round?.activityId, directBuyInfo, reward });
    },
  },
};
