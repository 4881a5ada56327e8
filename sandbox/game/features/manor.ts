/** Server side of the manor (家园), the player's home: players furnish rooms, make furniture, and visit other manors. */
import type { OpenCondition } from '../../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { StringUtil } from '../../../src/core/util/StringUtil';
import type {
  FurnitureCollectRef,
  FurnitureEffectRef,
  FurnitureFormulaRef,
  FurnitureSuitRef,
} from '../../../src/model/manor/config/ManorRefMgr';
import { addCollects, addSuits } from '../../../src/model/manor/manorBonus';
import { readContent, writeContent } from '../../../src/model/manor/roomContent';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdRankType } from '../../../src/runtime/net/protocol/enums';
import { constant, table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { friendBase, hasBanned } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { areFellows } from '../guilds';
import {
  areas,
  contentOf,
  hasAll,
  hasManor,
  homesOf,
  isSound,
  litter,
  type Manor,
  MESSY,
  manorOf,
  moveIn,
  pieces,
  placedIn,
  prosperityOf,
  roomIn,
  settle,
  strew,
} from '../manors';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOBODY, UNWANTED } from '../refusals';
import { dayOf } from '../serverZone';
import { findSoulmate } from '../soulmates';

// Error codes. The data table `ResultCodeRef` has their texts.
const NO_ROOM = 4350;
const LOCKED = 4351;
const NO_PIECES = 4352;
const BAD_PLACE = 4353;
const BAD_NAME = 4354;
const SHUT = 4355;
const LIKED = 4356;
const ENOUGH = 4357;
const FULL = 4358;
const TOO_SOON = 4359;
const NOT_READY = 4360;
const NO_FURNITURE = 4361;
const UNLEARNT = 4362;
const NOT_EARNED = 4363;
const NO_PLAN = 4364;
const NO_COMPANION = 4365;

/**
 * Compared with the result of `StringUtil.getUtf8len`, not with the `length` of the string.
 */
const LONGEST_NAME = 10;
/**
 * Places for saved layouts in each room. Valid `contentId`s run from 1 to this number.
 */
const SLOTS = 10;
/**
 * Applies to the text as the client sends it, before it is parsed and written anew.
 */
const LONGEST_CONTENT = 8_000;
const [CLEAN, PRANK] = [1, 2];

/**
 * Rewards for liking another player's manor (`like`), cleaning it (`help`), cleaning one's own manor (`sweep`), and
 * leaving garbage in another (`prank`).
 */
const rewards = {
  like: '1_200057_1,1_200050_4',
  help: '1_200050_8,1_200182_1',
  sweep: '1_200050_2',
  prank: '1_100005_60',
};

/**
 * `likes`, `helps` and `pranks` limit what a player does to others. `liked` and `pranked` limit
 * what a manor's owner receives from them. `garbage` applies to each room, and `pause` is the
 * least time between two pranks of one player on the same host.
 */
const limits = {
  likes: constant('HOME_MAX_LIKE_COUNT'),
  helps: constant('HOME_HELP_CLEAN_COUNT'),
  pranks: constant('HOME_PRANK_COUNT'),
  liked: constant('HOME_MAX_BE_LIKE_COUNT'),
  pranked: constant('HOME_BE_PRANK_MAX_COUNT'),
  garbage: constant('HOME_GARBAGE_MAX_COUNT'),
  pause: constant('HOME_PRANK_CD'),
};

/**
 * Keyed by the id of the formula, not of the furniture that it makes, so `HomeMake` has to search
 * the values.
 */
const formulas = new Map(table<FurnitureFormulaRef>('FurnitureFormulaRef').map((row) => [row.refId, row]));
const suits = new Map(table<FurnitureSuitRef>('FurnitureSuitRef').map((row) => [row.refId, row]));
/**
 * Stays a list because a suit can have several rows, one for each number of pieces.
 * `HomeSuitActive` depends on the order of the rows.
 */
const effects = table<FurnitureEffectRef>('FurnitureEffectRef');
const collects = new Map(table<FurnitureCollectRef>('FurnitureCollectRef').map((row) => [row.quality, row]));

/**
 * Returns undefined if the suit has no bonus for exactly this number of pieces. `HomeSuitActive`
 * uses that to refuse invented numbers.
 */
const effectOf = (suitRefId: number, count: number) =>
  effects.find((row) => row.suitRefId === suitRefId && row.count === count);

// ---- functions for other features

export const goods: Feature['goods'] = {
  // The stock has to change first, so that the prosperity recorded at the end includes the new
  // pieces.
  [eITEM_TYPE.furniture](server, player, refId, count) {
    server.stack(player, refId, count);
    const manor = manorOf(server, player);
    // The two lists end differently: `fresh` keeps an id until the player clicks on the furniture,
    // `untold` only until the next push. Both hold an id once, however many pieces arrive.
    if (!manor.fresh.includes(refId)) manor.fresh.push(refId);
    if (!manor.untold.includes(refId)) manor.untold.push(refId);
    server.figure(player, 'prosperity', prosperityOf(player));
    return undefined;
  },
};

/** Gives a manor to players who reached the necessary level before the game had manors. */
export const begin: Feature['begin'] = (server) => {
  for (const player of server.world.players) settle(server, player);
};

/** Gives players their manor as soon as they reach the necessary level. */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind === 'level') settle(server, player);
};

/** Tells the client about new furniture: one push for everything that a request or event has given to the player. */
export const follow: Feature['follow'] = (server, player) => {
  // Reads the stored state directly, so that players without any manor state leave here before
  // `manorOf` is called.
  const manor = player.features.manor as Manor | undefined;
  if (!manor?.untold.length) return;
  const { untold, fresh } = manorOf(server, player);
  // `splice(0)` empties `untold` and returns its former content, so nothing is announced twice.
  // Furniture that the player has clicked on in the meantime is dropped: with `untold` [5, 7] and
  // `fresh` [7], the list is [7].
  const list = untold.splice(0).filter((refId) => fresh.includes(refId));
  server.tell(player, CmdCode.HomeFurnitureNewBc, { list });
  server.tell(player, CmdCode.HomeProsperityBc, { prosperity: BigInt(prosperityOf(player)) });
};

export const strength: Feature['strength'] = (server, player) => {
  const manor = manorOf(server, player);
  // Object keys are strings, so the ids are turned back into numbers: { '12': [2, 4] } becomes {
  // suitRefId: 12, counts: [2, 4] }.
  const steps = Object.entries(manor.suits).map(([id, counts]) => ({ suitRefId: Number(id), counts }));
  const levels = Object.entries(manor.collects).map(([quality, lv]) => ({ quality: Number(quality), lv }));
  // The suit bonuses go into a new object, and the result is handed on to `addCollects`, so the
  // returned value covers both kinds of bonus.
  const total = addSuits(new FightAttributionVO(), steps, effectOf);
  return { manor: addCollects(total, levels, (quality) => collects.get(quality)) };
};

/** Ranks players by the total value of their furniture. Players without a manor aren't listed. */
export const boards: Feature['boards'] = {
  [CmdRankType.homeProsperity]: (_, player) => (hasManor(player) ? prosperityOf(player) : 0),
};

/**
 * Name of the counter that marks one particular manor as liked, such as 'manor.like 42'. It is
 * separate from 'manor.like', which counts the player's likes for all manors together.
 */
const likeName = (target: Player) => `manor.like ${target.playerId}`;

export const known: Feature['known'] = (server, player, viewer) => {
  const manorOpen = hasManor(player);
  // Likes and garbage matter only between two different players, so one's own entry, or that of a
  // player without a manor, has just this flag.
  if (!manorOpen || player === viewer) return { manorOpen };
  const hasGarbage = Object.values(manorOf(server, player).rooms).some(({ garbage }) => garbage.length);
  return {
    manorOpen,
    isLike: server.used(player, likeName(viewer)) > 0,
    canHelpClean: hasGarbage && server.used(viewer, 'manor.help') < limits.helps,
  };
};

/** Lets a simulated player visit each player's manor once a day, and leave a like or garbage there. */
export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  // The return value tells whether a visit took place. False means that the neighbour has no manor
  // or that no guest is left to call on.
  if (!hasManor(neighbour)) return false;
  const host = server.neighbours
    .guests()
    .filter((guest) => hasManor(guest) && !hasBanned(server, guest, neighbour))
    .find(({ playerId }) => !server.used(neighbour, `manor.call ${playerId}`));
  if (!host) return false;
  // Marks the host as visited, so that the next call finds another guest.
  server.use(neighbour, `manor.call ${host.playerId}`, 1);
  const manor = manorOf(server, host);
  // Picks each unlocked room with the same chance: with 4 rooms, a random value of 0.6 gives 2.4,
  // thus index 2. At least one room must be unlocked.
  const areaId = manor.unlocked[Math.floor(Math.random() * manor.unlocked.length)];
  // A room that is already full turns the visit into a like, which keeps the garbage within its
  // limit. Otherwise like and garbage are equally likely. The like only raises the total and
  // doesn't use up the host's 'manor.liked' counter.
  const isMessy = roomIn(manor, areaId).garbage.length >= limits.garbage;
  if (Math.random() < 0.5 || isMessy) manor.likes++;
  else litter(server, manor, areaId, neighbour.playerId);
  return true;
};

/** At midnight, cleans the manors of simulated players, and leaves new garbage in some of them. */
export const daily: Feature['daily'] = (server, player) => {
  // Anyone with an `openId` is left alone, so garbage in the manors of real players stays until
  // somebody cleans it.
  if (player.openId || !player.features.manor || !hasManor(player)) return;
  const manor = manorOf(server, player);
  for (const room of Object.values(manor.rooms)) room.garbage = [];
  // Adding the player id spreads the mess over the days, so that each manor gets its turn once in
  // `MESSY` days. If `MESSY` were 3, player 5 would get garbage on day 10 (15 is divisible by 3),
  // and player 6 on day 12 (18).
  if ((dayOf(server.now()) + player.playerId) % MESSY === 0) strew(server, player, manor);
};

// ---- rooms

/** Returns the player's manor. Refuses the request if the player hasn't unlocked this room. */
function ownRoom({ server, player }: Call, areaId = 0) {
  requireLevelOf(player, eFnId.manor);
  const manor = manorOf(server, player);
  if (!areas.has(areaId)) throw error(NO_ROOM);
  if (!manor.unlocked.includes(areaId)) throw error(LOCKED);
  return manor;
}

function checkName(name: string) {
  // Refuses control characters, such as line breaks, and emoji. `Extended_Pictographic` doesn't
  // include digits, which `Emoji` would. An empty name passes, so callers that need a name must
  // check that themselves.
  if (StringUtil.getUtf8len(name) > LONGEST_NAME || /[\p{Cc}\p{Extended_Pictographic}]/u.test(name))
    throw error(BAD_NAME);
}

/**
 * Refuses the request if the player hasn't met one of these soulmates, or if one of them lives in another room.
 * `soulmates` contains positions in the table `SoulmateRef`.
 */
function checkCompanions({ server, player }: Call, manor: Manor, areaId: number, soulmates: readonly number[]) {
  const companions = table<{ refId: number }>('SoulmateRef');
  // Positions start at 1, so place 1 is the first row of the table.
  const known = soulmates.every((place) => findSoulmate(server, player, companions[place - 1]?.refId));
  // Leaves out the room being saved, because its present soulmates may stay there.
  const elsewhere = Object.entries(manor.rooms).flatMap(([id, room]) => (Number(id) === areaId ? [] : room.soulmates));
  // A set drops duplicates, so [3, 3] has size 1 but length 2 and is refused. An empty list
  // passes.
  const isOnce = new Set(soulmates).size === soulmates.length && !soulmates.some((place) => elsewhere.includes(place));
  if (!known || !isOnce) throw error(NO_COMPANION);
}

function holds(server: GameServer, player: Player, manor: Manor, { type, target, condition }: OpenCondition) {
  // Here the room id is in `condition`, whereas the prosperity and level conditions compare with
  // `target`.
  if (type === 'homeAreaUnlock') return manor.unlocked.includes(condition);
  if (type === 'prosperity') return prosperityOf(player) >= target;
  return type === 'targetLevel' ? player.level >= target : server.sum(player, 'level') > 0;
}

// ---- visits to other manors

function hostOf({ server, player }: Call, targetId = 0, serverId = 0): Player {
  const host = server.world.byId(targetId);
  // The player's own id is refused too, so handlers that allow one's own manor must deal with it
  // before calling this. A `serverId` of 0 skips the comparison of servers.
  if (!host || host === player || (serverId && host.serverId !== serverId)) throw error(NOBODY);
  return host;
}

/**
 * Chooses a manor if the client asks for no particular player. Goes through the owners by player id, and continues
 * after the last visited one.
 */
function nextHost({ server, player }: Call): Player {
  const hosts = server.world.players.filter((host) => host !== player && hasManor(host));
  const { visited } = manorOf(server, player);
  // Relies on the players being listed by ascending id, because `find` takes the first match. With
  // owners 3, 8 and 12, a player who last visited 8 goes to 12, and after 12 the search finds
  // nothing and starts again at 3.
  const next = hosts.find(({ playerId }) => playerId > visited) ?? hosts[0];
  if (!next) throw error(NOBODY);
  return next;
}

function visit(call: Call, host: Player) {
  const { server, player } = call;
  // Members of the same guild can visit each other at any level, because the guild feast takes place in a member's
  // manor.
  if (!areFellows(server, player, host)) requireLevelOf(player, eFnId.manor);
  const target = friendBase(server, host);
  // The client needs this reply, not an error reply, to tell the player that there is no manor.
  if (!hasManor(host)) return { target, open: false };
  const manor = manorOf(server, host);
  const own = manorOf(server, player);
  // Also set when the client asked for a particular player, so `nextHost` continues from there.
  own.visited = host.playerId;
  // `count` combines both sides: `isLiked` and `lastPrankTs` come from the visitor's data, the
  // other numbers from the host's. `lastPrankTs` is 0 if the visitor has played no prank here.
  return {
    target,
    open: true,
    home: homesOf(manor),
    unlockAreaIds: manor.unlocked,
    likeArea: manor.likeArea,
    prosperity: BigInt(prosperityOf(host)),
    count: {
      isLiked: server.used(player, likeName(host)) > 0,
      totalLikeCount: manor.likes,
      todayLikeCount: server.used(host, 'manor.liked'),
      todayPrankCount: server.used(host, 'manor.pranked'),
      lastPrankTs: BigInt(own.pranks[host.playerId] ?? 0),
    },
  };
}

function clean(call: Call, host: Player, areaId: number, id: number) {
  const { server, player } = call;
  const { garbage } = roomIn(manorOf(server, host), areaId);
  // Garbage has no id of its own. The time at which it was added identifies it within the room.
  const index = garbage.findIndex(({ addTime }) => addTime === id);
  const isAway = host !== player;
  if (isAway && server.used(player, 'manor.help') >= limits.helps) throw error(ENOUGH);
  // Somebody else may have removed the garbage already. That is a normal reply, not an error, and
  // it comes before `call.use`, so the attempt doesn't cost one of the player's helps.
  if (index < 0) return { operate: CLEAN, success: false };
  // Only help in other manors is counted. Cleaning one's own is limited just by the garbage that
  // lies there.
  if (isAway) call.use('manor.help', limits.helps);
  garbage.splice(index, 1);
  return { operate: CLEAN, success: true, reward: call.give(isAway ? rewards.help : rewards.sweep) };
}

function playPrank(call: Call, host: Player, areaId: number) {
  const { server, player, now } = call;
  const { pranks } = manorOf(server, player);
  const manor = manorOf(server, host);
  // `HomeOperate` lets the player's own manor through because cleaning needs it, so pranks on
  // oneself have to be refused here.
  if (host === player || !manor.unlocked.includes(areaId)) throw error(LOCKED);
  if (hasBanned(server, host, player)) throw error(UNWANTED);
  if (roomIn(manor, areaId).garbage.length >= limits.garbage) throw error(FULL);
  if (server.used(host, 'manor.pranked') >= limits.pranked) throw error(ENOUGH);
  // A host without an earlier prank counts as pranked at time 0, which is long enough ago to pass.
  if (now - (pranks[host.playerId] ?? 0) < limits.pause) throw error(TOO_SOON);
  // The player's own limit isn't compared above but handed to `call.use`. This comes before the
  // changes to the host's data, so a refusal here leaves the host untouched.
  call.use('manor.prank', limits.pranks);
  server.use(host, 'manor.pranked', limits.pranked);
  pranks[host.playerId] = now;
  const garbage = litter(server, manor, areaId, player.playerId);
  return {
    operate: PRANK,
    success: true,
    garbage: garbage.map(({ playerId, addTime }) => ({ playerId, addTime: BigInt(addTime) })),
    reward: call.give(rewards.prank),
  };
}

export const handlers: Handlers = {
  [CmdCode.HomeInfo](_, { server, player }) {
    const manor = manorOf(server, player);
    const used = (name: string) => server.used(player, name);
    return {
      homes: homesOf(manor),
      count: {
        likeCount: used('manor.like'),
        helpCount: used('manor.help'),
        prankCount: used('manor.prank'),
      },
      unlockAreaIds: manor.unlocked,
      likeArea: manor.likeArea,
      unlockFormula: manor.formulas,
      collectInfos: Object.entries(manor.collects).map(([quality, lv]) => ({ quality: Number(quality), lv })),
      suitInfos: Object.entries(manor.suits).map(([id, counts]) => ({ suitRefId: Number(id), counts })),
      prosperity: BigInt(prosperityOf(player)),
    };
  },

  // Reading the list doesn't shorten it. Only `HomeFurnitureNewClick` removes entries.
  [CmdCode.HomeFurnitureNew]: (_, { server, player }) => ({ list: manorOf(server, player).fresh }),

  [CmdCode.HomeFurnitureNewClick]({ list = [] }, { server, player }) {
    const manor = manorOf(server, player);
    manor.fresh = manor.fresh.filter((refId) => !list.includes(refId));
    return {};
  },

  [CmdCode.HomeSave]({ areaId = 0, home }, call) {
    const { server, player } = call;
    // All checks come before the room is changed, so a refused request leaves the old furnishing
    // in place.
    const manor = ownRoom(call, areaId);
    const { name = '', soulmates = [], content: text = '' } = home ?? {};
    checkName(name);
    checkCompanions(call, manor, areaId, soulmates);
    const content = contentOf(areaId, text);
    if (text.length > LONGEST_CONTENT || !isSound(areaId, content)) throw error(BAD_PLACE);
    if (!hasAll(player, manor, areaId, content)) throw error(NO_PIECES);
    // Replaces only these three fields, so garbage in the room survives a save. The content is
    // written from its parsed form instead of storing the client's text, and the soulmates are
    // copied.
    Object.assign(roomIn(manor, areaId), { name, soulmates: [...soulmates], content: writeContent(content) });
    // Stores the highest number so far, so that a finished task stays finished when the player removes furniture.
    server.figure(player, 'placed', Math.max(placedIn(manor), server.sum(player, 'placed')));
    return {};
  },

  [CmdCode.HomeLikeArea]({ area = 0 }, call) {
    ownRoom(call, area).likeArea = area;
    return { area };
  },

  [CmdCode.HomeUnlockArea]({ area = 0 }, call) {
    const { server, player } = call;
    // `ownRoom` can't be used here, because it refuses the very rooms that are still locked.
    requireLevelOf(player, eFnId.manor);
    const manor = manorOf(server, player);
    const row = areas.get(area);
    if (!row) throw error(NO_ROOM);
    if (manor.unlocked.includes(area)) throw error(CLAIMED);
    if (!row.condition.every((condition) => holds(server, player, manor, condition))) throw error(NOT_READY);
    // Payment comes after all conditions and before `moveIn`, so a player who can't pay doesn't
    // get the room.
    call.take(row.cost);
    moveIn(server, player, manor, area);
    return { area };
  },

  // ---- saved room layouts

  [CmdCode.HomeContentInfo]({ areaId = 0 }, call) {
    // A room without saved layouts has no entry yet and gives an empty list.
    const plans = ownRoom(call, areaId).plans[areaId] ?? {};
    return { list: Object.entries(plans).map(([id, plan]) => ({ contentId: Number(id), areaId, ...plan })) };
  },

  [CmdCode.HomeContentSave]({ operate, vo }, call) {
    const { areaId = 0, contentId = 0, name = '', content = '' } = vo ?? {};
    const manor = ownRoom(call, areaId);
    if (contentId < 1 || contentId > SLOTS) throw error(NO_PLAN);
    manor.plans[areaId] ??= {};
    const plans = manor.plans[areaId];
    // A missing or zero `operate` deletes the layout. Any other value saves it and replaces what
    // was in that place.
    if (!operate) {
      if (!plans[contentId]) throw error(NO_PLAN);
      delete plans[contentId];
      return {};
    }
    checkName(name);
    // `checkName` accepts an empty name, which is fine for a room but not for a layout.
    if (!name) throw error(BAD_NAME);
    if (content.length > LONGEST_CONTENT) throw error(BAD_REQUEST);
    // Layouts are only stored here. Whether the pieces fit and belong to the player is checked
    // when `HomeSave` furnishes the room.
    plans[contentId] = { name, content: writeContent(readContent(content)) };
    return {};
  },

  // ---- visits to other manors

  [CmdCode.HomeVisitOther]: ({ targetId }, call) => visit(call, targetId ? hostOf(call, targetId) : nextHost(call)),
  // Unlike `HomeVisitOther`, this has no fallback to `nextHost`, so the client must name a player.
  [CmdCode.RemoteHomeVisitOther]: ({ targetId, serverId }, call) => visit(call, hostOf(call, targetId, serverId)),

  [CmdCode.HomeLikeOther]({ targetId }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.manor);
    const host = hostOf(call, targetId);
    if (!hasManor(host)) throw error(SHUT);
    if (server.used(player, likeName(host))) throw error(LIKED);
    if (server.used(host, 'manor.liked') >= limits.liked) throw error(ENOUGH);
    // One like uses three counters: the player's likes in total, the player's like for this host,
    // and the likes that the host has received. The total comes first, so that a player who has
    // none left doesn't mark the host as liked.
    call.use('manor.like', limits.likes);
    call.use(likeName(host), 1);
    server.use(host, 'manor.liked', limits.liked);
    manorOf(server, host).likes++;
    return { reward: call.give(rewards.like) };
  },

  [CmdCode.HomeOperate]({ areaId = 0, operate, targetId, garbageId = 0n }, call) {
    const { player } = call;
    requireLevelOf(player, eFnId.manor);
    // Compares with the player's own id first, because `hostOf` would refuse it.
    const host = targetId === player.playerId ? player : hostOf(call, targetId);
    if (!areas.has(areaId)) throw error(NO_ROOM);
    if (!hasManor(host)) throw error(SHUT);
    // The id arrives as a bigint, which is never strictly equal to a number, so it is converted
    // before `clean` compares it with `addTime`.
    if (operate === CLEAN) return clean(call, host, areaId, Number(garbageId));
    if (operate === PRANK) return playPrank(call, host, areaId);
    throw error(BAD_REQUEST);
  },

  // ---- making and collecting furniture

  [CmdCode.HomeUnlockFormula]({ refId = 0 }, call) {
    requireLevelOf(call.player, eFnId.manor);
    const manor = manorOf(call.server, call.player);
    const formula = formulas.get(refId);
    if (!formula) throw error(NO_FURNITURE);
    if (manor.formulas.includes(refId)) throw error(CLAIMED);
    call.take(formula.unlockCost);
    manor.formulas.push(refId);
    return {};
  },

  [CmdCode.HomeMake]({ refId = 0, count = 1 }, call) {
    requireLevelOf(call.player, eFnId.manor);
    // Here `refId` is the furniture, whereas in `HomeUnlockFormula` it is the formula. The check
    // for learnt formulas below therefore uses `formula.refId`.
    const formula = [...formulas.values()].find(({ furnitureRefId }) => furnitureRefId === refId);
    if (!formula) throw error(NO_FURNITURE);
    if (count < 1) throw error(BAD_REQUEST);
    if (!manorOf(call.server, call.player).formulas.includes(formula.refId)) throw error(UNLEARNT);
    call.take(formula.cost, count);
    return { reward: call.give([[refId, count]]) };
  },

  /** Activates a bonus for owning several pieces of a furniture suit. The smallest bonus has to be activated first. */
  [CmdCode.HomeSuitActive]({ suitRefId = 0, count = 0 }, call) {
    const { player } = call;
    requireLevelOf(player, eFnId.manor);
    const manor = manorOf(call.server, player);
    const suit = suits.get(suitRefId);
    if (!suit || !effectOf(suitRefId, count)) throw error(BAD_REQUEST);
    const active = manor.suits[suitRefId] ?? [];
    if (active.includes(count)) throw error(CLAIMED);
    // Counts different pieces, not copies. For '1_501_1,1_502_1,1_503_1', a player with four of
    // 501 and one of 503 has 2. Pieces that the player never had are undefined, and the comparison
    // with 0 drops them.
    const owned = [...suit.furnitureRefIds.matchAll(/1_(\d+)_/g)].filter(([, id]) => player.items[Number(id)] > 0);
    // Takes the first row that isn't active yet, so the table must list the bonuses of a suit by
    // ascending count. With bonuses for 2, 4 and 6 pieces and only 2 active, a request for 6 is
    // refused even if the player owns all 6.
    const next = effects.find((row) => row.suitRefId === suitRefId && !active.includes(row.count));
    if (owned.length < count || next?.count !== count) throw error(NOT_EARNED);
    manor.suits[suitRefId] = [...active, count];
    return { suitRefId, count };
  },

  [CmdCode.HomeCollectLevelUp]({ quality = 0, lv = 0 }, call) {
    const { player } = call;
    requireLevelOf(player, eFnId.manor);
    const manor = manorOf(call.server, player);
    if (!collects.has(quality)) throw error(BAD_REQUEST);
    // Unlike for suits, every copy counts: three of one piece and two of another make 5. The
    // pieces are only counted, not used up.
    const owned = [...pieces.values()]
      .filter(({ order }) => order === quality)
      .reduce((sum, { refId }) => sum + (player.items[refId] ?? 0), 0);
    // Levels can't be skipped, and the level is also the number of pieces it needs: from level 5,
    // only level 6 is accepted, and only with at least 6 pieces of this quality. A quality without
    // an entry is at level 0.
    if (lv !== (manor.collects[quality] ?? 0) + 1 || owned < lv) throw error(NOT_EARNED);
    manor.collects[quality] = lv;
    return { vo: { quality, lv } };
  },
};
