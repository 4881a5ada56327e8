/**
 * Server side of the word collection (集字纳福): players collect words, swap them with friends and guild members, and
 * exchange complete phrases for rewards.
 */
import { Day, Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdCollectWordApply, CmdCollectWordSwapLog } from '../../../src/gen/proto/collectWord_pb';
import type { CollectWordConfigRef } from '../../../src/model/collectWord/collectWordTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import {
  CmdCollectWordApplyType,
  CmdCollectWordAskType,
  CmdCollectWordGiveType,
  CmdEnumActivityType,
} from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { blessings, words } from '../../tables/support/words';
import { checkRound, findRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { areFriends, circleOf } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { levelOf } from '../gates';
import { guildOf, peopleOf } from '../guilds';
import type { Player } from '../Player';
import { BAD_REQUEST, USED_UP } from '../refusals';
import { isThere } from '../standing';

const { CollectWord } = CmdEnumActivityType;
const [TOO_SOON, GIVEN_AWAY, STRANGER, ANSWERED] = [9901, 9902, 9903, 9904];
const { Type_Not_Handle, Type_Give, Type_Refuse } = CmdCollectWordApplyType;

const config: CollectWordConfigRef = {
  refId: 1,
  bg: 'blessings',
  askCDTime: 600,
  askApplyCount: 20,
  swapLogCount: 50,
  desc: '集齐一句吉语，便可换取好礼。<br/>完成每日任务得字，也可与好友、会友互赠互索。',
};
/** Each finished task gives the player a word to collect, up to this many words a day. */
const DAILY = 12;
/**
 * Each finished task gives the player the word that is this many places after the last one in `words`. This way,
 * players get all words equally often.
 */
const STEP = 5;
/** Delay before a simulated player answers a request for a word item. */
const THINKS = 5 * Second;
/** Players begin with all words of the first phrase except one. This is the missing word's index in `words`. */
const LACKING = 3;

export const activities: Feature['activities'] = {
  words: {
    type: CollectWord,
    shown: { activityName: '集字纳福' },
    played: 3 * Day,
    currency: words.map(({ refId }) => refId),
    tables: { collectWordConfigRef: [config], collectWordExchangeRef: blessings },
  },
};

/** Another player's request for a word, an item that players collect in this activity. */
interface Apply {
  uid: string;
  fromId: number;
  itemId: number;
  time: number;
  state: CmdCollectWordApplyType;
}

/** Log entry about a word item (a word that players collect) that one player has given to another. */
interface Log {
  uid: string;
  fromId: number;
  toId: number;
  itemId: number;
  time: number;
  /** True if the receiver (`toId`) has given the sender another word item in return. */
  give: boolean;
  /** True if the sender (`fromId`) has asked the receiver for another word item in return. */
  ask: boolean;
}

interface Own {
  exchanged: Record<number, number>;
  muted: number[];
  /** When the player last asked somebody for a word item. The keys have the form "playerId_itemId". */
  asked: Record<string, number>;
  applies: Apply[];
  logs: Log[];
  given: Record<number, number>;
}

/**
 * Returns a player's state in the word collection. At the first call, simulated players get some words immediately, and
 * real players get theirs a moment later, in `begins`.
 */
function ownIn(server: GameServer, player: Player, round: Round) {
  return stateIn<Own>(server, player, round, () => {
    if (player.openId) server.later(server.now(), 'collectWord.begins', player);
    else
      for (const [index, { refId }] of words.entries())
        if ((index + player.playerId) % 3) server.stack(player, refId, 3);
    return { exchanged: {}, muted: [], asked: {}, applies: [], logs: [], given: {} };
  });
}

export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  if (kind !== 'task' || amount <= 0 || !player.openId || player.level < levelOf(eFnId.CollectWord)) return;
  const round = roundsOf(server, CollectWord).find((one) => isPlayed(server, one));
  if (!round || server.used(player, 'wordOfTask') >= DAILY) return;
  ownIn(server, player, round);
  server.use(player, 'wordOfTask', DAILY);
  const turn = server.use(player, 'wordsOfTasks', Number.POSITIVE_INFINITY, 'ever');
  server.give(player, [[words[(player.playerId + turn * STEP) % words.length].refId, 1]]);
};

// ---- partners for swapping words

const friendsOf = (server: GameServer, player: Player) =>
  Object.keys(circleOf(server, player).friends).flatMap((id) => server.world.byId(Number(id)) ?? []);

function membersWith(server: GameServer, player: Player) {
  const guild = guildOf(server, player);
  return guild ? peopleOf(server, guild).filter((one) => one !== player) : [];
}

const partnersOf = (server: GameServer, player: Player, isGuild: boolean | undefined) =>
  isGuild ? membersWith(server, player) : friendsOf(server, player);

function partner({ server, player }: Call, id: number) {
  const other = server.world.byId(id);
  if (!other || other === player) throw error(BAD_REQUEST);
  if (!areFriends(server, player, other) && !membersWith(server, player).includes(other)) throw error(STRANGER);
  return other;
}

function holds(server: GameServer, player: Player, round: Round, itemId: number) {
  ownIn(server, player, round);
  return player.items[itemId] ?? 0;
}

const checkWord = (itemId: number) => {
  if (!words.some(({ refId }) => refId === itemId)) throw error(BAD_REQUEST);
};

const check = (call: Call, activityId: string) => checkRound(call.server, CollectWord, activityId);

// ---- giving words and asking for them

/** Puts a collected word into the receiver's bag, adds an entry to both players' logs, and notifies the receiver. */
function pass(server: GameServer, from: Player, to: Player, round: Round, itemId: number) {
  const time = server.now();
  const uid = `${time}_${from.playerId}_${to.playerId}_${ownIn(server, to, round).logs.length}`;
  server.stack(to, itemId, 1);
  server.count(to, 'gain', 1, itemId);
  for (const one of [from, to]) {
    const log = { uid, fromId: from.playerId, toId: to.playerId, itemId, time, give: false, ask: false };
    ownIn(server, one, round).logs.push(log);
  }
  server.tell(to, CmdCode.CollectWordReceiveBc, { activityId: round.activityId, logId: uid });
}

/**
 * Marks both players' log entries about a gift: `give` if the receiver has given something in return, `ask` if the
 * giver has asked for something in return. Refuses to set the same mark twice.
 */
function markLog(server: GameServer, round: Round, uid: string | undefined, players: Player[], mark: 'give' | 'ask') {
  const logs = players.flatMap((one) => ownIn(server, one, round).logs.filter((log) => log.uid === uid));
  if (!logs.length) throw error(BAD_REQUEST);
  if (logs[0][mark]) throw error(ANSWERED);
  for (const log of logs) log[mark] = true;
}

function apply(server: GameServer, from: Player, to: Player, round: Round, itemId: number) {
  const time = server.now();
  const { applies } = ownIn(server, to, round);
  const entry = {
    uid: `${time}_${from.playerId}_${itemId}`,
    fromId: from.playerId,
    itemId,
    time,
    state: Type_Not_Handle,
  };
  applies.push(entry);
  server.tell(to, CmdCode.CollectWordApplyBc, { activityId: round.activityId, info: applyRecord(server, entry) });
  if (to.openId) return;
  const payload = { activityId: round.activityId, playerId: from.playerId, uid: entry.uid };
  server.later(time + THINKS + (to.playerId % 5) * Second, 'collectWord.answers', to, payload);
}

export const due: Feature['due'] = {
  /**
   * Gives the player some word items to begin with. Runs after the request that created the player's state, because the
   * client has loaded the bag by then.
   */
  begins(server, player) {
    words.forEach(({ refId }, index) => {
      if (index < LACKING || index === LACKING + 1) server.give(player, [[refId, 1]]);
    });
  },

  /** Lets a simulated player answer a request for a word item. They give the item away if they have it. */
  answers(server, neighbour, { activityId, playerId, uid }: { activityId: string; playerId: number; uid: string }) {
    const round = findRound(server, CollectWord, activityId);
    const player = server.world.byId(playerId);
    if (!round || !player || !isPlayed(server, round)) return;
    const entry = ownIn(server, neighbour, round).applies.find((one) => one.uid === uid);
    if (!entry || holds(server, neighbour, round, entry.itemId) < 1) return;
    entry.state = Type_Give;
    server.stack(neighbour, entry.itemId, -1);
    pass(server, neighbour, player, round, entry.itemId);
  },
};

/**
 * Lets a simulated player trade collected words with a friend: they ask for a word that the friend has twice, or give a
 * word that the friend lacks.
 */
export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  const round = roundsOf(server, CollectWord).find((one) => isPlayed(server, one));
  if (!round) return false;
  for (const guest of server.neighbours.guests()) {
    const isOpen = guest.level >= levelOf(eFnId.CollectWord);
    if (!isOpen || !areFriends(server, neighbour, guest) || server.used(neighbour, `word${guest.playerId}`)) continue;
    const spare = words.find(({ refId }) => holds(server, guest, round, refId) > 1);
    const lacking = words.find(({ refId }) => !guest.items[refId] && holds(server, neighbour, round, refId) > 0);
    if (!spare && !lacking) continue;
    server.use(neighbour, `word${guest.playerId}`, 1);
    if (spare) apply(server, neighbour, guest, round, spare.refId);
    else if (lacking) {
      server.stack(neighbour, lacking.refId, -1);
      pass(server, neighbour, guest, round, lacking.refId);
    }
    return true;
  }
  return false;
};

// ---- data for the client

function applyRecord(server: GameServer, { uid, fromId, itemId, time, state }: Apply): Init<CmdCollectWordApply> {
  const from = server.world.byId(fromId);
  return {
    applyUid: uid,
    fromId,
    itemId,
    time: BigInt(time),
    state,
    fromPlayerName: from?.nickname,
    fromPlayerPersonality: from?.personality,
    vipLevel: from?.vipLevel,
  };
}

function logRecord(server: GameServer, { time, ...log }: Log): Init<CmdCollectWordSwapLog> {
  const [from, to] = [server.world.byId(log.fromId), server.world.byId(log.toId)];
  return {
    ...log,
    time: BigInt(time),
    fromPlayerName: from?.nickname,
    fromPlayerPersonality: from?.personality,
    fromVipLevel: from?.vipLevel,
    toPlayerName: to?.nickname,
    toPlayerPersonality: to?.personality,
    toVipLevel: to?.vipLevel,
  };
}

const exchangeRecord = ({ exchanged, muted }: Own, refId: number) => ({
  refId,
  count: exchanged[refId] ?? 0,
  notTips: muted.includes(refId),
});

const askTimes = ({ asked }: Own, isMeant: (targetId: number, itemId: number) => boolean) =>
  Object.entries(asked).flatMap(([key, time]) => {
    const [targetId, itemId] = key.split('_').map(Number);
    return isMeant(targetId, itemId) ? { targetId, itemId, lastAskTime: BigInt(time) } : [];
  });

const roundsFor = (server: GameServer, activityId: string | undefined) =>
  roundsOf(server, CollectWord).filter((round) => !activityId || round.activityId === activityId);

export const handlers: Handlers = {
  [CmdCode.CollectWordInfo]: ({ activityId = '' }, { server, player }) => ({
    infos: roundsFor(server, activityId).map((round) => {
      const own = ownIn(server, player, round);
      const exchangeInfos = blessings.map(({ refId }) => exchangeRecord(own, refId));
      return { activityId: round.activityId, exchangeInfos, askTimeInfos: askTimes(own, () => true) };
    }),
  }),

  [CmdCode.CollectWordExchange]({ activityId = '', refId = 0 }, call) {
    const own = ownIn(call.server, call.player, check(call, activityId));
    const row = blessings.find((one) => one.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    if ((own.exchanged[refId] ?? 0) >= row.count) throw error(USED_UP);
    call.take(row.cost);
    own.exchanged[refId] = (own.exchanged[refId] ?? 0) + 1;
    return { exchangeInfo: exchangeRecord(own, refId), reward: call.give(row.reward) };
  },

  [CmdCode.CollectWordExchangeTips]({ activityId = '', refId = 0, notTips = false }, call) {
    const own = ownIn(call.server, call.player, check(call, activityId));
    own.muted = own.muted.filter((id) => id !== refId);
    if (notTips) own.muted.push(refId);
    return { exchangeInfo: exchangeRecord(own, refId) };
  },

  [CmdCode.CollectWordGive]({ activityId = '', targetId = 0, itemId = 0, giveType, uid }, call) {
    const { server, player } = call;
    const round = check(call, activityId);
    const other = partner(call, targetId);
    checkWord(itemId);
    const own = ownIn(server, player, round);
    call.take([[itemId, 1]]);
    if (giveType === CmdCollectWordGiveType.Type_Swap_Give) markLog(server, round, uid, [player, other], 'give');
    if (giveType === CmdCollectWordGiveType.Type_Apply_Give) {
      const entry = own.applies.find((one) => one.uid === uid && one.fromId === targetId && one.itemId === itemId);
      if (entry?.state !== Type_Not_Handle) throw error(ANSWERED);
      entry.state = Type_Give;
    }
    own.given[targetId] = (own.given[targetId] ?? 0) + 1;
    pass(server, player, other, round, itemId);
    return {};
  },

  /** Asks one player for a word item or, if there is no `targetId`, all friends or guild members who have the item. */
  [CmdCode.CollectWordAsk]({ activityId = '', targetId = 0, itemId = 0, giveType, uid, isGuild }, call) {
    const { server, player } = call;
    const round = check(call, activityId);
    checkWord(itemId);
    const own = ownIn(server, player, round);
    const canAsk = ({ playerId }: Player) =>
      (own.asked[`${playerId}_${itemId}`] ?? 0) + config.askCDTime * Second <= server.now();
    const others = targetId ? [partner(call, targetId)] : partnersOf(server, player, isGuild);
    const isSwap = giveType === CmdCollectWordAskType.Type_Swap_Ask;
    const asked = others.filter((one) => canAsk(one) && (isSwap || holds(server, one, round, itemId) > 0));
    if (!asked.length) throw error(others.some(canAsk) ? GIVEN_AWAY : TOO_SOON);
    if (isSwap) markLog(server, round, uid, [player, ...asked], 'ask');
    for (const other of asked) {
      own.asked[`${other.playerId}_${itemId}`] = server.now();
      apply(server, player, other, round, itemId);
    }
    const ids = asked.map(({ playerId }) => playerId);
    return { askTimeInfos: askTimes(own, (id, word) => ids.includes(id) && word === itemId) };
  },

  [CmdCode.CollectWordApplyInfo]: ({ activityId = '' }, { server, player }) => ({
    infos: roundsFor(server, activityId).map((round) => ({
      activityId: round.activityId,
      infos: ownIn(server, player, round).applies.map((entry) => applyRecord(server, entry)),
    })),
  }),

  [CmdCode.CollectWordApplyRefuse]({ activityId = '', applyUid }, call) {
    const { applies } = ownIn(call.server, call.player, check(call, activityId));
    const refused = applies.filter(({ uid, state }) => state === Type_Not_Handle && (!applyUid || uid === applyUid));
    if (!refused.length) throw error(ANSWERED);
    for (const entry of refused) entry.state = Type_Refuse;
    return { infos: refused.map((entry) => applyRecord(call.server, entry)) };
  },

  [CmdCode.CollectWordSwapLog]({ activityId = '' }, { server, player }) {
    const round = findRound(server, CollectWord, activityId);
    const logs = round ? ownIn(server, player, round).logs.slice(-config.swapLogCount) : [];
    return { logs: logs.map((log) => logRecord(server, log)) };
  },

  [CmdCode.CollectWordOtherPlayerItemInfo]({ activityId = '', itemId = 0, isGuild }, { server, player }) {
    const round = findRound(server, CollectWord, activityId);
    if (!round) return {};
    return {
      infos: partnersOf(server, player, isGuild).map((one) => ({
        targetId: one.playerId,
        targetName: one.nickname,
        playerPersonality: one.personality,
        vipLevel: one.vipLevel,
        online: isThere(server, one),
        haveCount: holds(server, one, round, itemId),
      })),
    };
  },

  [CmdCode.CollectWordOtherPlayerGiveTimesInfo]({ activityId = '', isGuild }, { server, player }) {
    const round = findRound(server, CollectWord, activityId);
    if (!round) return {};
    const { given } = ownIn(server, player, round);
    return {
      infos: partnersOf(server, player, isGuild).map((one) => ({
        targetId: one.playerId,
        targetName: one.nickname,
        fromPlayerPersonality: one.personality,
        vipLevel: one.vipLevel,
        giveTimes: given[one.playerId] ?? 0,
      })),
    };
  },

  [CmdCode.CollectWordAskTimeInfo]({ activityId = '', itemId = 0 }, { server, player }) {
    const round = findRound(server, CollectWord, activityId);
    return { infos: round ? askTimes(ownIn(server, player, round), (_, word) => word === itemId) : [] };
  },

  [CmdCode.CollectWordAskTimeTargetInfo]({ activityId = '', targetId = 0 }, { server, player }) {
    const round = findRound(server, CollectWord, activityId);
    return { infos: round ? askTimes(ownIn(server, player, round), (id) => id === targetId) : [] };
  },
};
