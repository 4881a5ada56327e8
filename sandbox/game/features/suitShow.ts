/**
 * Server side of the suit show: players put whole suits of clothes on show, which earn items every minute, and borrow
 * suits from friends. The theme changes regularly.
 */
import type { ClothingSuitRef } from '../../../src/core/config/ClothingSuitRefMgr';
import { Minute, Second } from '../../../src/core/defs/Constants';
import { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { ClothingSuitShowConfigRef } from '../../../src/model/suitShow/ClothingSuitShowConfigRefMgr';
import type { ClothingSuitShowRef } from '../../../src/model/suitShow/ClothingSuitShowRefMgr';
import type { ClothingSuitShowSeatRef } from '../../../src/model/suitShow/ClothingSuitShowSeatRefMgr';
import { buffOf } from '../../../src/model/suitShow/income';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import { stackOf } from '../../tables/support/stacks';
import { VipLevelRef } from '../../tables/vip';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { areFriends, circleOf } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { dayOf, startOfDay } from '../serverZone';
import { destiny } from './destiny';
import { wholeSuits } from './dress';
import { isOpen, openedAt } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts how often the player has put a suit on show. */
    exhibit: true;
  }
}

const UNKNOWN = 3101;
const NOT_WHOLE = 3102;
const TAKEN = 3103;
const WRONG_THEME = 3104;
const NOTHING_YET = 3105;
const LENT_ALREADY = 3106;
const BORROWED_ALREADY = 3107;
const NO_FRIEND = 3108;

const EMPTY = -1;
/** Type of the slots for any of the player's own suits. All other slots only take suits that match the theme. */
const FREE_SEAT = 1;
/** Time until a simulated player answers a friend who wants to borrow a suit. */
const ANSWER = 20 * Second;
/**
 * Time until the server reminds the player of friends' requests for suits. Right after the login, the client can't show
 * badges (red dots) yet.
 */
const ARRIVAL = 5 * Second;
/** How many players the leaderboard shows. */
const BOARD = 50;

interface Seat {
  type: number;
  seatRefId: number;
  playerId: number;
  suitRefId: number;
}

interface Help {
  askPlayerId: number;
  targetId: number;
  suitRefId: number;
  isAgree: boolean;
}

interface Show {
  /** Id of the suit show's theme for which the player is earning items now. */
  theme: number;
  seats: Seat[];
  /** When the player last claimed the reward, or when they unlocked the suit show. */
  since: number;
  /** Number of minutes, counted from `since`, whose income is already in `reward`. */
  counted: number;
  reward: number;
  /** The player's requests to borrow a suit from friends, since the theme began. */
  asks: Help[];
  /** Friends' requests to borrow a suit from the player, since the theme began. */
  received: Help[];
  /** How many items the player earned per minute at the end of the previous theme. */
  lastIncome: number;
}

const themes = table<ClothingSuitShowRef>('ClothingSuitShowRef');
const seatRows = table<ClothingSuitShowSeatRef>('ClothingSuitShowSeatRef');
const [{ cycleDay }] = table<ClothingSuitShowConfigRef>('ClothingSuitShowConfigRef');
const ownSeat = seatRows.find(({ type }) => type === FREE_SEAT)?.refId ?? 0;
const suits = new Map(table<ClothingSuitRef>('ClothingSuitRef').map((suit) => [suit.refId, suit]));

// ---- themes of the suit show

const periodOf = (now: number) => Math.floor(dayOf(now) / cycleDay);
const themeAt = (now: number) => themes[periodOf(now) % themes.length].clothingSuitShowRefId;
const globalInfo = (now: number) => ({
  type: themeAt(now),
  startTime: BigInt(startOfDay(periodOf(now) * cycleDay)),
});

function themeOf(id: number) {
  const theme = themes.find(({ clothingSuitShowRefId }) => clothingSuitShowRefId === id);
  if (!theme) throw error(UNKNOWN);
  return theme;
}

/** Returns which item players earn every minute while the suit show has this theme, and how many without bonuses. */
const rateOf = (theme: ClothingSuitShowRef) => stackOf(theme.showReward);

// ---- the player's show

function showOf(server: GameServer, player: Player): Show {
  const now = server.now();
  const show = server.stateOf<Show>(player, 'suitShow', () => ({
    theme: themeAt(now),
    seats: [],
    since: now,
    counted: 0,
    reward: 0,
    asks: [],
    received: [],
    lastIncome: 0,
  }));
  // Simulated players show a suit that they own.
  if (!player.openId && !show.seats.length) {
    const [suit] = wholeSuits(server, player);
    if (suit) {
      for (const { clothingSuitShowRefId: type } of themes)
        show.seats.push({ type, seatRefId: ownSeat, playerId: player.playerId, suitRefId: suit.refId });
    }
  }
  return show;
}

/** Returns how many items the player earns in a minute. The destiny feature can add a bonus. */
function incomeOf(server: GameServer, player: Player, { seats, theme: id }: Show): number {
  const theme = themeOf(id);
  const buff = seats
    .filter(({ type }) => type === id)
    .reduce((sum, { suitRefId }) => {
      const suit = suits.get(suitRefId);
      return sum + (suit ? buffOf(suit, [theme.suitTypeRefId]) : 0);
    }, 0);
  const rate = rateOf(theme)[1] + destiny(server, player, eDestinyPrivigeEffect.Privige12);
  return (rate * (100 + buff)) / 100;
}

/** Adds the income up to now to the reward. Has to run before anything changes the income. */
function settle(server: GameServer, player: Player): Show {
  const show = showOf(server, player);
  const opened = openedAt(server, player, eFnId.fashionShow);
  if (!opened) return show;
  show.since = Math.max(show.since, opened);
  const cap = VipLevelRef.find(({ refId }) => refId === player.vipLevel)?.fashionShowCanRewardMaxMinutes ?? 0;
  const minutes = Math.max(0, Math.min(Math.floor((server.now() - show.since) / Minute), cap));
  // In old saved data, `counted` can be higher than the minutes that have passed.
  const fresh = minutes - Math.min(show.counted, minutes);
  show.reward += fresh * incomeOf(server, player, show);
  show.counted = minutes;
  return show;
}

/**
 * Before a new bonus from the destiny feature takes effect, adds up the income that the player has earned without it.
 */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind === 'destiny' && player.features.suitShow) settle(server, player);
};

export const daily: Feature['daily'] = (server, player) => {
  if (!player.features.suitShow) return;
  const current = themeAt(server.now());
  if (showOf(server, player).theme === current) return;
  const show = settle(server, player);
  show.lastIncome = incomeOf(server, player, show);
  show.theme = current;
  show.seats = show.seats.filter(({ playerId }) => playerId === player.playerId);
  show.asks = [];
  show.received = [];
  const news = { globalInfo: globalInfo(server.now()), seats: seatRecords(server, show), profit: profitOf(show) };
  server.tell(player, CmdCode.ClothingSuitShowGlobalInfoChangeBc, news);
};

export const handlers: Handlers = {
  [CmdCode.ClothingSuitShowInfo]: (_, { server, player }) => {
    const show = settle(server, player);
    const asks = helps(server, show.asks);
    // Reminds the player of requests that friends have sent while the player was away.
    if (isAsked(show)) server.later(server.now() + ARRIVAL, 'suitShow.reminds', player);
    return { globalInfo: globalInfo(server.now()), seats: seatRecords(server, show), profit: profitOf(show), asks };
  },

  [CmdCode.ClothingSuitShowPutOn]({ type = 0, seatId = 0, suitRefId = 0, targetId = 0 }, call) {
    const { server, player } = call;
    const theme = themeOf(type);
    const row = seatRows.find(({ refId }) => refId === seatId);
    const suit = suits.get(suitRefId);
    if (!row || !suit) throw error(UNKNOWN);
    const show = opened(call);
    const ownerId = targetId || player.playerId;
    const isLent = ownerId !== player.playerId;
    const mayUse = isLent
      ? show.asks.some((ask) => ask.isAgree && ask.targetId === ownerId && ask.suitRefId === suitRefId)
      : wholeSuits(server, player).includes(suit);
    if (!mayUse) throw error(NOT_WHOLE);
    if (row.type === FREE_SEAT ? isLent : suit.suitTypeRefId !== theme.suitTypeRefId) throw error(WRONG_THEME);
    if (show.seats.some((seat) => seat.type === type && seat.suitRefId === suitRefId && seat.playerId === ownerId))
      throw error(TAKEN);
    settle(server, player);
    clearSeat(show, type, seatId);
    show.seats.push({ type, seatRefId: seatId, playerId: ownerId, suitRefId });
    server.count(player, 'exhibit');
    return { seats: seatRecords(server, show), profit: profitOf(show) };
  },

  [CmdCode.ClothingSuitShowPutOff]({ type = 0, seatId = 0 }, call) {
    opened(call);
    const show = settle(call.server, call.player);
    clearSeat(show, type, seatId);
    return { seats: seatRecords(call.server, show), profit: profitOf(show) };
  },

  /** Puts the best suits on show. Fills the slots for the theme first, because only matching suits fit there. */
  [CmdCode.ClothingSuitShowOneKeyPutOn]({ type = 0 }, call) {
    const { server, player } = call;
    const { suitTypeRefId } = themeOf(type);
    opened(call);
    const show = settle(server, player);
    const [own, lent] = [wholeSuits(server, player), show.asks.filter(({ isAgree }) => isAgree)];
    const choices = [
      ...own.map((suit) => ({ suit, playerId: player.playerId })),
      ...lent.flatMap(({ suitRefId, targetId }) => {
        const suit = suits.get(suitRefId);
        return suit ? { suit, playerId: targetId } : [];
      }),
    ].sort((a, b) => buffOf(b.suit, [suitTypeRefId]) - buffOf(a.suit, [suitTypeRefId]));
    show.seats = show.seats.filter((seat) => seat.type !== type);
    for (const { refId, type: kind } of [...seatRows].sort((a, b) => b.type - a.type)) {
      const index = choices.findIndex(({ suit, playerId }) =>
        kind === FREE_SEAT ? playerId === player.playerId : suit.suitTypeRefId === suitTypeRefId,
      );
      if (index < 0) continue;
      const [{ suit, playerId }] = choices.splice(index, 1);
      show.seats.push({ type, seatRefId: refId, playerId, suitRefId: suit.refId });
      server.count(player, 'exhibit');
    }
    return { seats: seatRecords(server, show), profit: profitOf(show) };
  },

  [CmdCode.ClothingSuitShowGainReward](_, call) {
    opened(call);
    const show = settle(call.server, call.player);
    const count = Math.floor(show.reward);
    if (!count) throw error(NOTHING_YET);
    const reward = call.give([[rateOf(themes[0])[0], count]]);
    // `begun` is the time that hasn't earned anything yet. It counts towards the next reward, unless it is a minute or
    // more: then the reward had reached its time limit.
    const begun = call.now - show.since - show.counted * Minute;
    Object.assign(show, { reward: show.reward - count, counted: 0, since: call.now - (begun < Minute ? begun : 0) });
    return { reward, profit: profitOf(show) };
  },

  // ---- borrowing suits from friends

  [CmdCode.ClothingSuitShowHelpInfo]: (_, { server, player }) => {
    const show = showOf(server, player);
    const { suitTypeRefId } = themeOf(themeAt(server.now()));
    const friends = Object.keys(circleOf(server, player).friends).flatMap((id) => server.world.byId(Number(id)) ?? []);
    const chooseInfo = friends.flatMap((friend) =>
      wholeSuits(server, friend)
        .filter((suit) => suit.suitTypeRefId === suitTypeRefId)
        .map(({ refId }) => ({ targetId: friend.playerId, targetName: friend.nickname, suitRefId: refId })),
    );
    return { chooseInfo, receiveInfo: helps(server, show.received), asks: helps(server, show.asks) };
  },

  [CmdCode.ClothingSuitShowAskForHelp]({ targetId = 0, suitRefId = 0 }, call) {
    const { server, player } = call;
    const friend = server.world.byId(targetId);
    const suit = suits.get(suitRefId);
    if (!friend || !suit) throw error(UNKNOWN);
    if (!areFriends(server, player, friend)) throw error(NO_FRIEND);
    if (!wholeSuits(server, friend).includes(suit)) throw error(NOT_WHOLE);
    if (suit.suitTypeRefId !== themeOf(themeAt(server.now())).suitTypeRefId) throw error(WRONG_THEME);
    const show = opened(call);
    if (show.asks.some(({ isAgree }) => isAgree)) throw error(BORROWED_ALREADY);
    const ask = { askPlayerId: player.playerId, targetId, suitRefId, isAgree: false };
    if (!show.asks.some((one) => one.targetId === targetId && one.suitRefId === suitRefId)) {
      show.asks.push(ask);
      showOf(server, friend).received.push({ ...ask });
      server.tell(friend, CmdCode.ClothingSuitShowReceiveBc, {});
      if (!friend.openId) server.later(server.now() + ANSWER, 'suitShow.answers', friend, ask);
    }
    return { asks: helps(server, show.asks) };
  },

  [CmdCode.ClothingSuitShowHelpOperate]({ agree = false, askId = 0, suitRefId = 0 }, { server, player }) {
    const ask = showOf(server, player).received.find((one) => one.askPlayerId === askId && one.suitRefId === suitRefId);
    // The request is gone if another friend has already lent a suit to the player who asked.
    if (!ask) throw error(BORROWED_ALREADY);
    answer(server, player, ask, agree);
    return { receiveInfo: helps(server, showOf(server, player).received) };
  },

  // ---- shows of other players

  [CmdCode.ClothingSuitShowRankInfo]({ lastPeriod = false }, { server, player }) {
    const scoreOf = (one: Player) => {
      const show = showOf(server, one);
      return lastPeriod ? show.lastIncome : incomeOf(server, one, { ...show, theme: themeAt(server.now()) });
    };
    const board = server.world.players
      .filter((one) => one.serverId === player.serverId && (!one.openId || one.features.suitShow))
      .map((one) => ({ one, value: scoreOf(one) }))
      .filter(({ value }) => value > 0)
      .sort((a, b) => b.value - a.value || a.one.playerId - b.one.playerId);
    const rankInfos = board.slice(0, BOARD).map(({ one, value }) => ({
      playerId: one.playerId,
      playerName: one.nickname,
      serverId: one.serverId,
      level: one.level,
      playerPersonality: one.personality,
      vipLevel: one.vipLevel,
      identityRefId: one.identityRefId,
      playerScore: BigInt(Math.floor(value)),
    }));
    const place = board.findIndex(({ one }) => one === player);
    return { rankInfos, myRank: { myRank: place + 1, myScore: BigInt(Math.floor(board[place]?.value ?? 0)) } };
  },

  [CmdCode.ClothingSuitShowVisit]({ targetId = 0 }, { server }) {
    const target = server.world.byId(targetId);
    if (!target) throw error(UNKNOWN);
    return { targetId, targetName: target.nickname, seats: seatRecords(server, showOf(server, target)) };
  },
};

const isAsked = ({ received }: Show) => received.some(({ isAgree }) => !isAgree);

export const due: Feature['due'] = {
  reminds(server, player) {
    if (isAsked(showOf(server, player))) server.tell(player, CmdCode.ClothingSuitShowReceiveBc, {});
  },

  /** Simulated players lend one suit, to the first player who asks. */
  answers(server, friend, ask: Help) {
    const { received } = showOf(server, friend);
    const kept = received.find((one) => one.askPlayerId === ask.askPlayerId && one.suitRefId === ask.suitRefId);
    if (kept && !kept.isAgree) answer(server, friend, kept, !received.some(({ isAgree }) => isAgree));
  },
};

/**
 * Answers a request for a suit. If the suit is lent, deletes all other requests to the same lender and all other
 * requests by the same borrower.
 */
function answer(server: GameServer, lender: Player, ask: Help, agree: boolean) {
  const show = showOf(server, lender);
  const asker = server.world.byId(ask.askPlayerId);
  if (!asker) throw error(UNKNOWN);
  if (agree && show.received.some(({ isAgree }) => isAgree)) throw error(LENT_ALREADY);
  const theirs = showOf(server, asker);
  if (agree && theirs.asks.some(({ isAgree }) => isAgree)) throw error(BORROWED_ALREADY);
  const refused = agree ? show.received.filter((one) => one !== ask) : [ask];
  show.received = show.received.filter((one) => !refused.includes(one));
  ask.isAgree = agree;
  const isSame = (one: Help, other: Help) => one.targetId === other.targetId && one.suitRefId === other.suitRefId;
  for (const help of new Set([ask, ...refused])) {
    const player = server.world.byId(help.askPlayerId);
    if (!player) continue;
    const own = showOf(server, player);
    own.asks = own.asks.flatMap((one) => (isSame(one, help) ? (help.isAgree ? { ...one, isAgree: true } : []) : one));
    if (help.isAgree) {
      withdrawAsks(server, player, own);
      own.asks = own.asks.filter(({ isAgree }) => isAgree);
    }
    tellHelps(server, player);
  }
}

/** Removes the player's unanswered requests from the lists of the friends who got them. */
function withdrawAsks(server: GameServer, { playerId }: Player, { asks }: Show) {
  for (const targetId of new Set(asks.flatMap((ask) => (ask.isAgree ? [] : ask.targetId)))) {
    const friend = server.world.byId(targetId);
    if (!friend) continue;
    const show = showOf(server, friend);
    show.received = show.received.filter((one) => one.isAgree || one.askPlayerId !== playerId);
    tellHelps(server, friend);
  }
}

/** Sends the client all current requests for suits: the player's own, and those from friends. */
function tellHelps(server: GameServer, player: Player) {
  const { asks, received } = showOf(server, player);
  server.tell(player, CmdCode.ClothingSuitShowHelpChangeBc, {
    asks: helps(server, asks),
    receiveInfo: helps(server, received),
  });
}

// ---- records for the client

function opened({ server, player }: Call): Show {
  if (!isOpen(server, player, eFnId.fashionShow)) throw error(CLOSED);
  return showOf(server, player);
}

function clearSeat(show: Show, type: number, seatId: number) {
  show.seats = show.seats.filter((seat) => seat.type !== type || seat.seatRefId !== seatId);
}

/** Returns all slots of all themes, also empty ones. */
function seatRecords(server: GameServer, { seats }: Show) {
  return themes.flatMap(({ clothingSuitShowRefId: type }) =>
    seatRows.map(({ refId: seatRefId }) => {
      const seat = seats.find((one) => one.type === type && one.seatRefId === seatRefId);
      if (!seat) return { type, seatRefId, playerId: EMPTY };
      return { ...seat, playerName: server.world.byId(seat.playerId)?.nickname };
    }),
  );
}

const profitOf = ({ since, counted, reward }: Show) => ({
  calculatedTime: BigInt(since),
  accRewardTime: counted,
  reward: reward ? itemRecord(rateOf(themes[0])[0], Math.floor(reward)) : undefined,
});

const helps = (server: GameServer, list: readonly Help[]) =>
  list.map((help) => ({
    ...help,
    askName: server.world.byId(help.askPlayerId)?.nickname,
    targetName: server.world.byId(help.targetId)?.nickname,
  }));
