/** Server side of the welcome feast (接风宴): players find ingredients, and lay tables together with their guild. */
import { Day, Minute } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import type { CmdReceptionNegotiave } from '../../../src/gen/proto/reception_pb';
import { ReceptionEvent, type ReceptionShopRef } from '../../../src/model/feast/receptionTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { priced } from '../../tables/support/priced';
import {
  bloodOf,
  chestOf,
  eventOfSupplier,
  groupOf,
  ingredients,
  LOOT_TICKET,
  RECEPTION_PRODUCTS,
  receptionTables as tables,
} from '../../tables/support/receptionRound';
import { stackOf } from '../../tables/support/stacks';
import { findRound, phaseOf, type Round, roundsOf } from '../activities';
import { fight, sideOf } from '../battle';
import type { Call, Handlers } from '../Call';
import { describePlayer } from '../describePlayer';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { allGuilds, type Guild, guildById, guildOf, peopleOf, playersOf, tellGuild } from '../guilds';
import { merchantDue, receive } from '../merchant';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import {
  config,
  credit,
  givesIn,
  hallOf,
  hoursOf,
  limit,
  noteDonation,
  type Own,
  open,
  ownIn,
  priceOf,
  running,
  type Supplier,
  scoreOf,
  tablesLaid,
  worn,
  woundsIn,
} from '../receptions';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { weighted } from '../weighted';
import { guildPlaceReward, placeReward } from './receptionRanks';

// Error codes. The data table `ResultCodeRef` has their texts.
const [BUSY, TALKED_OUT, NO_AID] = [2141, 2142, 2148];

const { reception } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/** How often a player can help other members to bargain with suppliers each day, without buying more attempts. */
const AID = 5;

/** Events that the player can find with a search, and how likely they are. */
const finds = [
  { type: ReceptionEvent.Choice, weight: 30 },
  { type: ReceptionEvent.Help, weight: 30 },
  { type: ReceptionEvent.Supplier, weight: 40 },
];

/**
 * One cycle takes 4 + 1 + 2 = 7 days. `currency` lists the items that are of no use after the
 * feast; `unclaimed` reads the same list to leave them out of late rewards.
 */
export const activities: Feature['activities'] = {
  reception: {
    type: reception,
    shown: { activityName: '接风宴', description: '远客将至，各家商会争相备宴。' },
    played: 4 * Day,
    awarded: Day,
    pause: 2 * Day,
    currency: [...ingredients.map(({ itemRefId }) => itemRefId), LOOT_TICKET],
    unclaimed,
    tables,
  },
};

// ---- searches for ingredients

/**
 * First adds the searches for ingredients that have refilled since the last call. Then returns how many searches the
 * player has left, and when the next one began to refill.
 */
function searchesOf(server: GameServer, own: Own) {
  // Searches refill when someone looks, not by a timer. Code that reads or changes `own.searches`
  // therefore has to call this function first, as the handlers below do.
  const pause = config.searchCD * Minute;
  // `since` is 0 while no refill is running. The loop adds one search per full pause: if two
  // pauses have passed and at least two searches are missing, it runs twice.
  while (own.since && server.now() >= own.since + pause) {
    own.searches++;
    // Moves on by exactly one pause instead of to the current time, so the time already spent on
    // the next search isn't lost. At the maximum, the refill stops.
    own.since = own.searches < config.searchCountMax ? own.since + pause : 0;
  }
  return { searchCount: own.searches, searchRecTime: BigInt(own.since) };
}

/** Returns all unclaimed rewards as an item string, without items that are useless after the feast. */
function unclaimed(server: GameServer, player: Player, round: Round) {
  const own = ownIn(server, player, round);
  // Table rewards depend on what the whole guild has laid, but each player has a list of claimed
  // ones of their own.
  const { count } = tablesLaid(server, round, guildOf(server, player));
  const left = [
    ...tables.receptionFeastRef.filter((row) => row.count <= count && !own.tableRewards.includes(row.refId)),
    ...tables.receptionNegotiaveCountRef.filter(
      (row) => row.count <= own.talks && !own.talkRewards.includes(row.refId),
    ),
  ].map(({ reward }) => reward);
  // The marks for both ranks are read here and set afterwards, so a second call adds no rank
  // reward.
  if (!own.hasRank) left.push(placeReward(server, round, player));
  if (!own.hasGuildRank) left.push(guildPlaceReward(server, round, player));
  Object.assign(own, { hasRank: true, hasGuildRank: true });
  const currency = activities.reception.currency ?? [];
  // A single reward can contain several items, such as `1_100002_10,1_100005_100`. Joining and
  // splitting again gives one string per item, so that the filter can drop one item and keep the
  // rest of the same reward.
  const lasting = left.join(',').split(',');
  // `gift &&` removes the empty strings left by missing rewards. If nothing remains, the result is
  // undefined instead of an empty string.
  return lasting.filter((gift) => gift && !currency.includes(stackOf(gift)[0])).join(',') || undefined;
}

// ---- suppliers of ingredients

const supplierRow = ({ refId }: Supplier) => tables.receptionNegotiaveRef[refId - 1];
/**
 * Checks the time only: a supplier leaves `duration` minutes after being found, whatever its `hp`.
 * Callers test `hp` separately.
 */
const isThere = (server: GameServer, supplier: Supplier) =>
  server.now() < supplier.found + supplierRow(supplier).duration * Minute;

/**
 * Describes a supplier from the view of `player`: `joinCount` is how often this player has
 * bargained with it, not the total of all helpers.
 */
function supplierRecord(server: GameServer, player: Player, supplier: Supplier): Init<CmdReceptionNegotiave> {
  const finder = server.world.byId(supplier.finder);
  return {
    id: supplier.id,
    refId: supplier.refId,
    hp: supplier.hp,
    hpMax: bloodOf(supplier.refId),
    joinCount: supplier.talks[player.playerId] ?? 0,
    createTime: BigInt(supplier.found),
    lastAttacker: supplier.hp <= 0,
    reward: supplier.isPaid,
    player: finder ? describePlayer(server, finder) : undefined,
  };
}

function listsOf(server: GameServer, player: Player, round: Round) {
  const { suppliers } = hallOf(server, round);
  const guild = guildOf(server, player);
  const record = (supplier: Supplier) => supplierRecord(server, player, supplier);
  // Applies to the finder's own list. A supplier with `hp` left is shown until it leaves, while
  // one that has been won over stays, regardless of time, until the finder has claimed the reward.
  const isWaiting = (supplier: Supplier) => (supplier.hp > 0 ? isThere(server, supplier) : !supplier.isPaid);
  // A supplier that the finder has shared with their current guild appears in both lists while it
  // is still open, because the second filter doesn't exclude the finder.
  return {
    self: suppliers.filter((one) => one.finder === player.playerId && isWaiting(one)).map(record),
    guilds: suppliers
      .filter((one) => !!guild && one.guildId === guild.guildId && one.hp > 0 && isThere(server, one))
      .map(record),
  };
}

/**
 * Stores a new supplier and returns the stored object, so later changes to it take effect in the
 * hall. A `guildId` of 0 means that only the finder can see it and bargain with it.
 */
function addSupplier(server: GameServer, round: Round, finder: Player, refId: number, guildId = 0) {
  const hall = hallOf(server, round);
  // Old suppliers are deleted, unless the finder can still claim a reward for them.
  hall.suppliers = hall.suppliers.filter((one) => one.found > server.now() - Day || (one.hp <= 0 && !one.isPaid));
  // Counts up and isn't derived from the length of the list, so an id doesn't come back after old
  // suppliers have been deleted.
  hall.lastId++;
  const supplier: Supplier = {
    id: `s${hall.lastId}`,
    refId,
    finder: finder.playerId,
    guildId,
    hp: bloodOf(refId),
    found: server.now(),
    talks: {},
    isPaid: false,
  };
  hall.suppliers.push(supplier);
  return supplier;
}

/** Tells all clients whose list contains this supplier to load the list again. */
function tellChange(server: GameServer, { activityId }: Round, { guildId, finder }: Supplier, except: Player) {
  const guild = guildById(server, guildId);
  // The finder is added separately, because the supplier may not be shared with a guild. The set
  // keeps a finder who is also in the guild from being told twice, and a finder who can't be
  // looked up is skipped below.
  const players = new Set([...(guild ? playersOf(server, guild) : []), server.world.byId(finder)]);
  for (const player of players)
    if (player && player !== except) server.tell(player, CmdCode.ReceptionNegotiaveShareBc, { activityId });
}

/**
 * Free attempts plus bought ones minus used ones: with 2 bought and 6 used, 5 + 2 - 6 = 1 is left.
 */
const aidLeft = (server: GameServer, player: Player, round: Round) =>
  AID + server.used(player, limit(round, 'aid bought')) - server.used(player, limit(round, 'aid'));

export const handlers: Handlers = {
  /** Returns the state of the feast. If the player has no guild, the reply contains no laid tables and no donations. */
  [CmdCode.ReceptionInfo]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    // A missing round gives an empty reply instead of an error, unlike the requests below that go
    // through `open`.
    if (!round) return {};
    const own = ownIn(server, player, round);
    const guild = guildOf(server, player);
    const { count, process } = tablesLaid(server, round, guild);
    // Without a guild, the lookup uses key 0 and falls back to an empty list.
    const logs = hallOf(server, round).logs[guild?.guildId ?? 0] ?? [];
    return {
      ...searchesOf(server, own),
      searchBuyCount: server.used(player, limit(round, 'searches')),
      // Event that the player's search has found. Suppliers are events, too, but have a request of their own.
      eventRefId: own.event,
      feastCount: count,
      feastProcess: process,
      strengthCount: own.strength,
      aidCount: aidLeft(server, player, round),
      aidBuyCount: server.used(player, limit(round, 'aid bought')),
      negotiaveCountRewards: own.talkRewards,
      feastCountRewards: own.tableRewards,
      shopInfos: tables.receptionShopRef.map((row) => ({
        refId: row.refId,
        count: boughtOf(server, player, round, row),
      })),
      serverIds: [...SERVERS],
      logs: logs.map((log) => ({ ...log, time: BigInt(log.time) })),
      totalNegotiaveCount: own.talks,
    };
  },

  [CmdCode.ReceptionEventSearch]({ activityId }, call) {
    const { server, player } = call;
    const { round, own } = open(call, activityId);
    // An event that was found earlier has to be answered or cancelled with `ReceptionEventChoose`
    // before the next search.
    if (own.event) throw error(BUSY);
    // This call also adds refilled searches, so it has to come before the subtraction below.
    if (!searchesOf(server, own).searchCount) throw error(USED_UP);
    own.searches--;
    // Starts a refill only if the count is now below the maximum, and `||=` keeps one that is
    // already running. Resetting the time here would delay the refill with each search.
    if (own.searches < config.searchCountMax) own.since ||= server.now();
    // The weights 30, 30 and 40 add up to 100, so about 40 in 100 searches find a supplier. The
    // event itself is then picked from the rows of that type with equal chances.
    const { type } = weighted(finds);
    const rows = tables.receptionEventRef.filter((row) => row.type === type);
    const { refId } = rows[Math.floor(Math.random() * rows.length)];
    // Suppliers don't occupy `own.event`, so the player can go on searching while one is waiting.
    if (type !== ReceptionEvent.Supplier) own.event = refId;
    // Suppliers are numbered by their position among the supplier events, starting at 1: the third
    // such row gives 3, and `supplierRow` then reads index 2. The order of both tables has to
    // match.
    const index = rows.findIndex((row) => row.refId === refId) + 1;
    const supplier = type === ReceptionEvent.Supplier ? addSupplier(server, round, player, index) : undefined;
    return {
      eventRefId: supplier ? eventOfSupplier(supplier.refId) : refId,
      ...searchesOf(server, own),
      negotiave: supplier && supplierRecord(server, player, supplier),
    };
  },

  [CmdCode.ReceptionEventChoose]({ activityId, choose = false, cancel = false }, call) {
    const { own } = open(call, activityId);
    // `own.event` is 0 if no event is open. No row is found then, and the request is refused.
    const event = tables.receptionEventRef.find(({ refId }) => refId === own.event);
    if (!event) throw error(BAD_REQUEST);
    // For a choice, `choose` selects between `costA` (true) and `costB` (false), and below also
    // the chest. An offer to help always costs `costA` and gives `accReward`.
    const isChoice = event.type === ReceptionEvent.Choice;
    // If the player can't pay, this refuses the request, and the event stays open.
    if (!cancel) call.take(isChoice && !choose ? event.costB : event.costA);
    // Cleared only after the payment. Cancelling also ends up here, so it closes the event without
    // cost or reward.
    own.event = 0;
    if (cancel) return {};
    return { reward: call.give(isChoice ? chestOf(event.refId, choose) : event.accReward) };
  },

  [CmdCode.ReceptionBuySearchCount]({ activityId }, call) {
    const { round, own } = open(call, activityId);
    const rows = tables.receptionSearchCountRef;
    const n = buyNext(call, limit(round, 'searches'), rows);
    // Adds refilled searches before the bought ones. Otherwise, reaching the maximum below would
    // stop the refill and lose those that were already due.
    searchesOf(call.server, own);
    // The row for the nth purchase of the day sets how many searches it brings. If the table has
    // no row for n, the last row applies.
    own.searches += (rows.find(({ count }) => count === n) ?? rows[rows.length - 1]).search;
    // Purchases may exceed the maximum. The refill then stays off until searches bring the count
    // below the maximum again.
    if (own.searches >= config.searchCountMax) own.since = 0;
    const { searchCount, searchRecTime } = searchesOf(call.server, own);
    return { curSearchCount: searchCount, searchRecTime };
  },

  // ---- suppliers of ingredients

  [CmdCode.ReceptionNegotiaveList]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    return round ? listsOf(server, player, round) : {};
  },

  [CmdCode.ReceptionNegotiaveBattle]({ activityId, id }, call) {
    const { server, player } = call;
    const { round, guild, own, hall } = open(call, activityId);
    const supplier = hall.suppliers.find((one) => one.id === id);
    const isOwn = supplier?.finder === player.playerId;
    // The finder can always bargain with the supplier; others can only if it was shared with the
    // guild they belong to now.
    if (!supplier || !(isOwn || supplier.guildId === guild.guildId)) throw error(BAD_REQUEST);
    if (supplier.hp <= 0 || !isThere(server, supplier)) throw error(TALKED_OUT);
    const talks = supplier.talks[player.playerId] ?? 0;
    if (isOwn) {
      // The finder pays by how often they have already bargained with this supplier: after 2
      // talks, the price for the third applies. If there is no price, the talk is free.
      const cost = priceOf(tables.receptionNegotiaveCostRef, talks + 1);
      if (cost) call.take(cost);
    } else {
      // Helpers pay with an attempt instead of items.
      if (aidLeft(server, player, round) <= 0) throw error(NO_AID);
      // The limit is `Infinity` because `aidLeft` has already checked it; the real limit grows
      // with each bought attempt.
      call.use(limit(round, 'aid'), Infinity);
    }
    const blood = bloodOf(supplier.refId);
    // The opposing side is weakened to the share of `hp` that is left. With 300 of 1200 left,
    // `worn` gets 0.25, so successive talks wear down the same supplier.
    const result = fight(sideOf(server, player), worn(groupOf(supplier.refId), supplier.hp / blood));
    // Stops at exactly 0, which later code relies on: the last reward below is given if `hp` is 0.
    supplier.hp = Math.max(0, supplier.hp - woundsIn(result, blood));
    supplier.talks[player.playerId] = talks + 1;
    own.talks++;
    // Sent after `hp` has changed, because clients load the list again on this message. The player
    // is left out, as the reply already has the new state.
    tellChange(server, round, supplier, player);
    const { joinReward, lastReward } = supplierRow(supplier);
    return {
      negotiave: supplierRecord(server, player, supplier),
      result,
      rewards: call.give(joinReward),
      lastRewards: supplier.hp ? [] : call.give(lastReward),
      lessAidCount: aidLeft(server, player, round),
    };
  },

  [CmdCode.ReceptionNegotiaveShare]({ activityId, id }, call) {
    const { server, player } = call;
    const { round, guild, hall } = open(call, activityId);
    const supplier = hall.suppliers.find((one) => one.id === id && one.finder === player.playerId);
    if (!supplier) throw error(BAD_REQUEST);
    if (supplier.hp <= 0 || !isThere(server, supplier)) throw error(TALKED_OUT);
    // Only the first share starts the simulated helpers. `help` schedules itself again, so
    // starting it on each share would let several chains run side by side. The test has to come
    // before the next line sets `guildId`.
    if (!supplier.guildId) server.later(server.now() + 2 * Minute, 'reception.help', player, supplier.id);
    supplier.guildId = guild.guildId;
    tellGuild(server, guild, CmdCode.ReceptionNegotiaveShareBc, { activityId: round.activityId }, player);
    return {};
  },

  /** Sends a supplier away. Refuses this after a successful negotiation, because the finder gets a reward then. */
  [CmdCode.ReceptionNegotiaveClose]({ activityId, id }, call) {
    const { server, player } = call;
    const { round, hall } = open(call, activityId);
    const supplier = hall.suppliers.find((one) => one.id === id && one.finder === player.playerId);
    if (!supplier) throw error(BAD_REQUEST);
    if (supplier.hp <= 0) throw error(TALKED_OUT);
    // Afterwards, `tellChange` still works, as it reads the guild and the finder from the supplier
    // object and not from the list.
    hall.suppliers = hall.suppliers.filter((one) => one !== supplier);
    tellChange(server, round, supplier, player);
    return {};
  },

  [CmdCode.ReceptionNegotiaveGetReward]({ activityId, id }, call) {
    // Rewards can also be claimed in the rewarding phase, when searching and bargaining are over.
    const { hall } = open(call, activityId, [ongoing, rewarding]);
    const supplier = hall.suppliers.find((one) => one.id === id && one.finder === call.player.playerId);
    if (!supplier) throw error(BAD_REQUEST);
    if (supplier.isPaid) throw error(CLAIMED);
    if (supplier.hp > 0) throw error(NOT_DONE);
    // Besides blocking a second claim, this takes the supplier off the finder's list and lets
    // `addSupplier` delete it once it is a day old.
    supplier.isPaid = true;
    return { rewards: call.give(supplierRow(supplier).findReward) };
  },

  [CmdCode.ReceptionNegotiaveCountReward]({ activityId, refId = 0 }, call) {
    const { own } = open(call, activityId, [ongoing, rewarding]);
    const row = tables.receptionNegotiaveCountRef.find((one) => one.refId === refId);
    // `claim` adds the id to the list it is given, so it needs the stored `own.talkRewards` and
    // not a copy.
    return { refId, rewards: claim(call, row, own.talks, own.talkRewards) };
  },

  [CmdCode.ReceptionBuyAidCount]({ activityId }, call) {
    const { round } = open(call, activityId);
    const name = limit(round, 'aid bought');
    buyNext(call, name, tables.receptionNegotiaveAidCountRef);
    return { aidCount: aidLeft(call.server, call.player, round), aidBuyCount: call.used(name) };
  },

  // ---- tables that guilds lay for the feast

  [CmdCode.ReceptionFeastDonate]({ activityId, itemRefId = 0, count = 1 }, call) {
    const { server, player } = call;
    const { round, guild } = open(call, activityId);
    const row = tables.receptionItemRef.find((one) => one.itemRefId === itemRefId);
    if (!row) throw error(BAD_REQUEST);
    // Comes first, so that a player who lacks the items is refused before any score is added.
    call.take([[itemRefId, count]]);
    // The score grows with the amount: 3 items with a `feastScore` of 10 would add 30.
    const score = count * row.feastScore;
    credit(server, round, player, guild, score);
    const log = noteDonation(server, round, guild, player, { itemRefId, count, score });
    // Counted after the donation was credited, so the reply includes a table that this donation
    // has completed.
    return { ...tablesLaid(server, round, guild), log };
  },

  [CmdCode.ReceptionFeastCountReward]({ activityId, refId = 0 }, call) {
    const { round, guild, own } = open(call, activityId, [ongoing, rewarding]);
    const row = tables.receptionFeastRef.find((one) => one.refId === refId);
    // Progress belongs to the guild, but the list of claimed rewards belongs to the player, so
    // each member can claim a reward once.
    return { refId, rewards: claim(call, row, tablesLaid(call.server, round, guild).count, own.tableRewards) };
  },

  [CmdCode.ReceptionFeastGuildPersonRank]({ activityId }, call) {
    const { server } = call;
    const { round, guild } = open(call, activityId, [ongoing, rewarding]);
    const members = peopleOf(server, guild).map((one) => ({
      playerName: one.nickname,
      score: scoreOf(server, round, one),
    }));
    // Leaves out members without a score. The others stay in the order of `peopleOf`; nothing here
    // sorts them by score.
    return { rankInfos: members.filter(({ score }) => score > 0) };
  },

  // ---- shop

  [CmdCode.ReceptionShopBuy]({ activityId, refId = 0, count = 1 }, call) {
    const { server, player } = call;
    const { round, guild } = open(call, activityId);
    const row = tables.receptionShopRef.find((one) => one.refId === refId);
    if (!row || row.productId) throw error(BAD_REQUEST);
    // `sell` makes the same check, but it has to happen here as well, before the price is taken.
    if (boughtOf(server, player, round, row) + count > row.count) throw error(USED_UP);
    if (row.cost) call.take(row.cost, count);
    return { refId, ...sell(server, player, round, guild, row, count) };
  },
};

/**
 * Takes the price of more searches for ingredients, or of more negotiations to help guild members. The price can rise
 * with each purchase. Returns how many times the player has made this purchase today.
 */
function buyNext(call: Call, name: string, rows: Parameters<typeof priceOf>[0]) {
  // Number of the purchase that is being made now: after 2 purchases, the price for the third is
  // taken.
  const n = call.used(name) + 1;
  call.take(priceOf(rows, n));
  // Counted only after the payment has gone through. `Infinity` means that the number of purchases
  // isn't limited here.
  call.use(name, Infinity);
  return n;
}

/**
 * Gives the reward in `row` if `reached` is high enough and the reward isn't claimed yet. `reached` is the number of
 * dinner tables that the guild has laid, or of negotiations that the player has held.
 */
function claim(
  call: Call,
  row: { refId: number; count: number; reward: string } | undefined,
  reached: number,
  taken: number[],
) {
  if (!row) throw error(BAD_REQUEST);
  if (taken.includes(row.refId)) throw error(CLAIMED);
  if (reached < row.count) throw error(NOT_DONE);
  // Changes the caller's stored list, which is what makes the next request for this reward end in
  // `CLAIMED`.
  taken.push(row.refId);
  return call.give(row.reward);
}

/**
 * The name contains the round and the row, so each shop row has a counter of its own that starts
 * afresh in the next round.
 */
const shopName = (round: Round, refId: number) => limit(round, `shop ${refId}`);
const boughtOf = (server: GameServer, player: Player, round: Round, { refId, resetType }: ReceptionShopRef) =>
  resetType ? server.used(player, shopName(round, refId)) : (ownIn(server, player, round).bought[refId] ?? 0);

/** Counts a purchase and gives the items. Purchases also raise the score of the player and of their guild. */
function sell(
  server: GameServer,
  player: Player,
  round: Round,
  guild: Guild | undefined,
  row: ReceptionShopRef,
  count = 1,
) {
  const own = ownIn(server, player, round);
  // Needed for paid products, which reach this function from `deliver` without passing the check
  // in `ReceptionShopBuy`.
  if (boughtOf(server, player, round, row) + count > row.count) throw error(USED_UP);
  // Rows with a `resetType` use a daily counter; the others count in the player's record for the
  // whole round. `boughtOf` has to read from the same place that is written here.
  if (row.resetType) server.use(player, shopName(round, row.refId), row.count, 'day', count);
  else own.bought[row.refId] = (own.bought[row.refId] ?? 0) + count;
  // Comes before the message below, so that the guild is told the number of tables including this
  // purchase.
  credit(server, round, player, guild, row.feastScore * count);
  const rewards = server.give(player, row.reward, count);
  if (guild) tellGuild(server, guild, CmdCode.ReceptionFeastBc, tablesLaid(server, round, guild));
  return { count: boughtOf(server, player, round, row), rewards };
}

/**
 * The cast relies on the shop table having a row for each product sold in `offers`.
 */
const soldAs = (product: number) =>
  tables.receptionShopRef.find(({ productId }) => productId === product) as ReceptionShopRef;

export const offers: Feature['offers'] = {
  [CmdPayType.receptionType]: {
    products: [priced(RECEPTION_PRODUCTS + 1, '接风小席', 1200), priced(RECEPTION_PRODUCTS + 2, '接风大宴', 6800)],
    check(server, player, { id }) {
      const [round] = roundsOf(server, reception);
      if (!round || phaseOf(server, round) !== ongoing) throw error(USED_UP);
      // A payment buys one item, so the sale is refused once the limit is reached: with a limit of
      // 2, it passes at 1 and fails at 2.
      if (boughtOf(server, player, round, soldAs(id)) >= soldAs(id).count) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const [round] = roundsOf(server, reception);
      if (!round) return;
      const row = soldAs(id);
      // Passes no count, so one item is sold. The guild may be undefined; then only the message to
      // the guild is skipped in `sell`, and `credit` still runs.
      const sold = sell(server, player, round, guildOf(server, player), row);
      server.tell(player, CmdCode.ReceptionShopChargeBc, { refId: row.refId, ...sold });
    },
  },
};

// ---- simulated players

export const due: Feature['due'] = {
  ...merchantDue,

  /**
   * Lets a simulated guild member bargain with a supplier whom the player (`finder`) has shown to the guild. Runs again
   * every few minutes.
   */
  help(server, finder, id: string) {
    const round = running(server);
    // The supplier is looked up by id again on each run, because it may have been sent away or
    // deleted since the last one.
    const supplier = round && hallOf(server, round).suppliers.find((one) => one.id === id);
    const guild = guildOf(server, finder);
    // Returning here ends the chain, since the next run is scheduled only at the end. That happens
    // if the feast is over, the supplier is gone or won over, or the finder has left the guild.
    if (!round || !supplier || !guild || supplier.hp <= 0 || !isThere(server, supplier)) return;
    // Each run takes a sixth of the full `hp`, rounded up, so six runs are enough even without
    // players. For 1000 that is 167 per run, and 6 × 167 = 1002.
    supplier.hp = Math.max(0, supplier.hp - Math.ceil(bloodOf(supplier.refId) / 6));
    tellGuild(server, guild, CmdCode.ReceptionNegotiaveShareBc, { activityId: round.activityId });
    server.later(server.now() + 3 * Minute, 'reception.help', finder, id);
  },
};

export const hourly: Feature['hourly'] = (server) => {
  const round = running(server);
  if (!round) return;
  const hour = hoursOf(server, round);
  for (const guild of allGuilds(server)) {
    // Guilds without real players are skipped, as nobody would see their donations and suppliers.
    const players = playersOf(server, guild);
    if (!players.length) continue;
    // Members without an `openId` are the simulated ones.
    const helpers = peopleOf(server, guild).filter((one) => !one.openId);
    for (const member of helpers) if (givesIn(member, hour)) noteDonation(server, round, guild, member);
    // Every few hours, a simulated member finds a supplier.
    if (hour % 3 || !helpers.length) continue;
    // The hour picks both values in turn. At hour 9 with 4 helpers, the helper at index 1 finds
    // supplier 2; at hour 12, index 0 finds supplier 1. Passing the guild shares the supplier at
    // once, without starting `help` for it.
    addSupplier(server, round, helpers[hour % helpers.length], 1 + (hour % 2), guild.guildId);
    tellGuild(server, guild, CmdCode.ReceptionNegotiaveShareBc, { activityId: round.activityId });
  }
  // Runs once per call, after all guilds have been handled, and not at all without a running
  // feast.
  receive(server, round);
};
