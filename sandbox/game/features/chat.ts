/** Server side of the chat (聊天): open channels, private conversations, and simulated players who join in. */
import { Minute, Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import { StringUtil } from '../../../src/core/util/StringUtil';
import type { CmdChatPlayer, CmdChatVO } from '../../../src/gen/proto/chat_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, ChatType, CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant } from '../../tables';
import { rounds } from '../activities';
import type { Call, Handlers } from '../Call';
import { cast } from '../cast';
import { contestRounds } from '../contests';
import type { Feature } from '../Feature';
import { areFriends, hasBanned } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { levelOf } from '../gates';
import { guildIdOf, guildOf, memberOf } from '../guilds';
import type { Player } from '../Player';
import { sayings } from '../sayings';
import { banOn, SILENT } from '../spokesmen';
import { prankOn } from './prank';

declare global {
  interface Deeds {
    /** Counts the chat messages that the player has sent. */
    chat: true;
  }
}

const BAD_LINE = 9001;
const TOO_LONG = 9002;
const NO_GUILD = 9003;
const NO_FRIEND = 9004;
const IS_BANNED = 9005;
const UNKNOWN = 9006;
const SILENCED = 9007;
const TOO_FAST = 9008;

const { World, Guild, Private, System, kuaFu, kuaFuRankActivity, kuaFuInvest, kuaFuStall } = ChatChannel;
/** Channels that players of all servers can read. All but the first belong to an activity. */
const acrossServers: readonly ChatChannel[] = [kuaFu, kuaFuRankActivity, kuaFuInvest, kuaFuStall];
const { kfRankActivity } = CmdEnumActivityType;
const KEPT = 200;
/**
 * Shortest time between two messages of a player. The client waits this long, but its messages can arrive closer
 * together. So the server accepts a few in a row.
 */
const PACE = 5 * Second;
const IN_A_ROW = 3;
const spoken = [eGameServerMsgRefId.guildName];
/** How many times a day simulated players answer a player in the world channel. */
const ANSWERS = 8;
/** The chat announces a player's new level if it is a multiple of this number. */
const PROUD_LEVELS = 5;
const LEVEL_UP = 1;

/** Chat message, as the server saves it. */
interface Line {
  time: number;
  /** ID of the player who wrote the message, or 0 for the server. */
  sender: number;
  text: string;
  /** ID of a text in `GameServerMsgRef` that is shown instead of `text`. `values` fill the gaps in it. */
  template?: number;
  values?: string[];
  /** JSON text that tells the client what to open when the message is tapped. */
  data?: string;
  activityId?: string;
}

/** A player's private conversation with one other player. */
interface Conversation {
  lines: Line[];
  unread: number;
}

// ---- chat channels

/**
 * Returns the messages that a player finds in a channel. In cross-server channels, they are the same for everybody.
 * Otherwise, each server or guild has its own.
 */
function linesOf(server: GameServer, player: Player, channel: ChatChannel): Line[] {
  const channels = server.world.state<Record<string, Line[]>>('chat', () => ({}));
  const scope = acrossServers.includes(channel) ? 0 : channel === Guild ? guildIdOf(server, player) : player.serverId;
  const key = `${channel}_${scope}`;
  channels[key] ??= channel === World ? firstLines(server.now()) : [];
  return channels[key];
}

/** First messages of the world channel, so that it isn't empty when the first player opens it. */
const firstLines = (now: number): Line[] =>
  [101, 102, 109, 104, 105].map((sender, index, all) => ({
    sender,
    text: sayings[sender].talk[0],
    time: now - (all.length - index) * 7 * Minute,
  }));

/** Returns true if a player can read what `from` writes in a channel. */
function mayHear(server: GameServer, player: Player, from: Player, channel: ChatChannel) {
  if (channel === kuaFuInvest) return player.level >= levelOf(eFnId.Invest);
  if (acrossServers.includes(channel)) return true;
  if (channel === Guild) return guildIdOf(server, player) === guildIdOf(server, from);
  return player.serverId === from.serverId;
}

/** Adds a message to a channel, and sends it to all players who can read it. */
function say(server: GameServer, from: Player, channel: ChatChannel, line: Omit<Line, 'time'>) {
  const lines = linesOf(server, from, channel);
  // The client tells messages apart by time and sender, so no two may have the same time.
  const time = Math.max(server.now(), (lines.at(-1)?.time ?? 0) + 1);
  lines.push({ ...line, time });
  if (lines.length > KEPT) lines.shift();
  const chat = chatRecord(server, channel, { ...line, time });
  for (const player of server.world.players) {
    if (server.hears(player.playerId) && mayHear(server, player, from, channel))
      server.tell(player, CmdCode.ChatBc, { chat });
  }
}

/** Posts a system message, made from a template, for all players on the server. */
export function announce(server: GameServer, about: Player, template: number, values: readonly unknown[], data = '') {
  say(server, about, System, { sender: 0, text: '', template, values: values.map(String), data });
}

/**
 * Refuses a message in the world channel if the player was silenced by the spokesman, a contest winner who may ban
 * others.
 */
function mustBeHeard({ server, player }: Call, channel: ChatChannel) {
  if (channel === World && banOn(server, player, SILENT)) throw error(SILENCED);
}

/**
 * Posts something that the player shares, such as an outfit. `data` is JSON text that tells the client what to open
 * when the message is tapped.
 */
export function share(call: Call, channel: ChatChannel, text: string, data: string, partnerId = 0) {
  const { server, player } = call;
  if (![World, Guild, Private].includes(channel)) throw error(BAD_LINE);
  mustBeHeard(call, channel);
  if (channel === Private) whisper(call, partnerId, text, data);
  else if (channel === Guild && !guildIdOf(server, player)) throw error(NO_GUILD);
  else say(server, player, channel, { sender: player.playerId, text, data });
}

/** Posts a message made from a template in the world channel, for example when the player gives away diamonds. */
export function sayInWorld(server: GameServer, player: Player, line: Pick<Line, 'template' | 'values' | 'data'>) {
  say(server, player, World, { ...line, sender: player.playerId, text: '' });
}

/**
 * Posts a player's message in any channel, made from a template. `link` tells the client what to open when the message
 * is tapped.
 */
export function sayAs(
  server: GameServer,
  player: Player,
  channel: ChatChannel,
  template: eGameServerMsgRefId,
  values: readonly unknown[],
  link: object = {},
) {
  const data = JSON.stringify({ type: template, ...link });
  say(server, player, channel, { sender: player.playerId, text: '', template, values: values.map(String), data });
}

export const handlers: Handlers = {
  /** Posts a ready-made message in the guild channel. The request contains the message's ID instead of its text. */
  [CmdCode.ChatRefMsg]({ msgRefId, channel }, { server, player }) {
    const template = spoken.find((refId) => refId === msgRefId);
    if (!template || channel !== Guild) throw error(BAD_LINE);
    if (!guildIdOf(server, player)) throw error(NO_GUILD);
    keepPace(server, player);
    sayAs(server, player, Guild, template, []);
    return {};
  },

  [CmdCode.SendChat]({ channel = 0, type = 0, msg = '', targetPlayerId = 0, extParam }, call) {
    const { server, player } = call;
    const text = msg.trim();
    const length = StringUtil.getUtf8len(text);
    if (type !== ChatType.NormalMsg || ![World, Guild, Private, ...acrossServers].includes(channel))
      throw error(BAD_LINE);
    if (length < constant('CHAT_MSG_MIN_LEN') || length > constant('CHAT_MSG_MAX_LEN')) throw error(TOO_LONG);
    mustBeHeard(call, channel);
    keepPace(server, player);
    if (channel === Private) whisper(call, targetPlayerId, text);
    else if (channel === Guild && !guildIdOf(server, player)) throw error(NO_GUILD);
    else {
      const activityId = rounds(server).find((round) => round.activityId === extParam)?.activityId;
      say(server, player, channel, { sender: player.playerId, text, activityId });
    }
    server.count(player, 'chat');
    if (channel === World && server.used(player, 'answered') < ANSWERS) {
      server.later(server.now() + 9 * Second, 'chat.answers', player);
    }
    return {};
  },

  [CmdCode.GetChat]({ channel = 0 }, { server, player }) {
    if (![World, Guild, System, ...acrossServers].includes(channel)) return {};
    if (channel === Guild && !guildIdOf(server, player)) return {};
    const lines = linesOf(server, player, channel);
    const read = readMarks(server, player)[channel] ?? 0;
    const notReadCount = lines.filter(({ time }) => time > read).length;
    return {
      chats: lines.map((line) => chatRecord(server, channel, line)),
      lastReadInfos: [{ channel, notReadCount }],
    };
  },

  [CmdCode.SetChatRead]({ channel = 0, sendTime = 0n }, { server, player }) {
    readMarks(server, player)[channel] = Number(sendTime);
    return {};
  },

  // ---- private conversations

  [CmdCode.GetPrivateChatTab]: (_, { server, player }) => ({
    PrivateChatTabs: Object.entries(conversations(server, player)).flatMap(([id, { lines, unread }]) => {
      const partner = server.world.byId(Number(id));
      if (!partner) return [];
      const { playerId, nickname, personality, level, vipLevel, serverId } = partner;
      return [
        {
          playerId,
          playerName: nickname,
          playerPersonality: personality,
          level,
          vipLevel,
          serverId,
          isReader: !unread,
          lastMsg: lines.at(-1)?.text ?? '',
          lastSendTime: BigInt(lines.at(-1)?.time ?? 0),
          notReadCount: unread,
        },
      ];
    }),
  }),

  [CmdCode.GetPrivateChatInfo]({ targetPlayerId = 0 }, { server, player }) {
    const partner = find(server, targetPlayerId);
    const { lines } = conversations(server, player)[targetPlayerId] ?? { lines: [] };
    return {
      targetChatPlayer: speaker(server, partner),
      privateChatInfos: lines.map(({ sender, text, time, data }) => ({
        id: sender,
        msg: text,
        data,
        sendTime: BigInt(time),
        serverId: server.world.byId(sender)?.serverId,
      })),
    };
  },

  [CmdCode.ReadPrivateChat]({ targetPlayerIds = [] }, { server, player }) {
    const kept = conversations(server, player);
    for (const id of targetPlayerIds) if (kept[id]) kept[id].unread = 0;
    return {};
  },

  [CmdCode.ClearPrivateChat]({ targetPlayerId = 0 }, { server, player }) {
    delete conversations(server, player)[targetPlayerId];
    return { targetPlayerId };
  },
};

/** Refuses players who send too many messages in a short time. */
function keepPace(server: GameServer, player: Player) {
  const pace = server.stateOf<{ times: number[] }>(player, 'chatPace', () => ({ times: [] }));
  const now = server.now();
  const recent = pace.times.filter((time) => time > now - (IN_A_ROW - 1) * PACE);
  if (recent.length >= IN_A_ROW) throw error(TOO_FAST);
  pace.times = [...recent, now];
}

/** Time of the last message that the player has read, by channel. */
const readMarks = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'chatRead', () => ({}));

/** The player's private conversations, by the ID of the other player. */
const conversations = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, Conversation>>(player, 'privateChat', () => ({}));

function whisper({ server, player }: Call, partnerId: number, text: string, data?: string) {
  const partner = find(server, partnerId);
  if (hasBanned(server, partner, player)) throw error(IS_BANNED);
  if (!areFriends(server, player, partner)) throw error(NO_FRIEND);
  tellInPrivate(server, player, partner, text, data);
  if (!partner.openId && sayings[partnerId]) {
    server.later(server.now() + 5 * Second + text.length * 50, 'chat.replies', partner, player.playerId);
  }
}

function tellInPrivate(server: GameServer, player: Player, partner: Player, text: string, data?: string) {
  const last = conversations(server, player)[partner.playerId]?.lines.at(-1)?.time ?? 0;
  const line = { sender: player.playerId, text, data, time: Math.max(server.now(), last + 1) };
  keep(conversations(server, player), partner.playerId, line);
  keep(conversations(server, partner), player.playerId, line).unread++;
  server.tell(partner, CmdCode.ChatBc, { chat: chatRecord(server, Private, line) });
}

function keep(all: Record<number, Conversation>, partnerId: number, line: Line) {
  all[partnerId] ??= { lines: [], unread: 0 };
  const { lines } = all[partnerId];
  lines.push(line);
  if (lines.length > KEPT) lines.shift();
  return all[partnerId];
}

export const onCount: Feature['onCount'] = (server, player, kind) => {
  const { openId, playerId, nickname, level } = player;
  if (kind !== 'level' || !openId || !level || level % PROUD_LEVELS) return;
  announce(server, player, LEVEL_UP, [playerId, nickname, level]);
};

// ---- messages of simulated players

const oneOf = <T>(list: readonly T[], turn: number) => list[turn % list.length];

export const due: Feature['due'] = {
  /** A simulated player answers somebody who has just written in the world channel. */
  answers(server, player) {
    if (!server.isOnline(player.playerId)) return;
    const turn = server.use(player, 'answered', Number.POSITIVE_INFINITY);
    const talkers = cast.filter(({ places, serverId = 1 }) => places.includes('chat') && serverId === player.serverId);
    const neighbour = server.world.byName(oneOf(talkers, turn + player.playerId).name);
    if (!neighbour) return;
    neighbour.lastSeenTime = server.now();
    const text = oneOf(sayings[neighbour.playerId].answers, player.playerId).replace('{0}', player.nickname);
    say(server, neighbour, World, { sender: neighbour.playerId, text });
  },

  /** A simulated player replies to a private message. */
  replies(server, neighbour, playerId: number) {
    const player = server.world.byId(playerId);
    if (!player || !areFriends(server, neighbour, player)) return;
    neighbour.lastSeenTime = server.now();
    const turn = conversations(server, neighbour)[playerId]?.lines.length ?? 0;
    tellInPrivate(server, neighbour, player, oneOf(sayings[neighbour.playerId].private, turn >> 1));
  },
};

/** Messages of simulated players in the channel for cross-server contests. */
const rivalries = [
  '这回的榜首，望月城要定了！',
  '三城同榜，诸位手下留情。',
  '离前十只差一口气，再添把劲。',
  '临江城的掌柜，果然名不虚传。',
];

/** Messages of simulated players in the channel for the guild war. */
const boasts = [
  '云茶山的码头，我们商会占定了。',
  '昨晚那一仗打得漂亮，下回再来请教。',
  '锦川今日放晴，快去多派几队。',
  '谁家的货栈空着？我家门客正闲呢。',
];

/** Lets a simulated player write in the world channel or, if they live on another server, in a cross-server channel. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places, serverId }) => {
  const { talk } = sayings[neighbour.playerId] ?? { talk: [] };
  if (!places.includes('chat') || !talk.length || !server.neighbours.guests().length) return false;
  const turn = server.use(neighbour, 'talked', Number.POSITIVE_INFINITY, 'ever');
  const contest =
    serverId && turn % 2 ? contestRounds(server).find(({ activity }) => activity.type === kfRankActivity) : null;
  if (contest) {
    const { activityId } = contest;
    say(server, neighbour, kuaFuRankActivity, {
      sender: neighbour.playerId,
      text: oneOf(rivalries, turn >> 1),
      activityId,
    });
  } else if (serverId && turn % 4 === 2) {
    say(server, neighbour, kuaFuInvest, { sender: neighbour.playerId, text: oneOf(boasts, turn >> 2) });
  } else say(server, neighbour, serverId ? kuaFu : World, { sender: neighbour.playerId, text: oneOf(talk, turn) });
  return true;
};

// ---- data for the client

function find(server: GameServer, playerId: number) {
  const player = server.world.byId(playerId);
  if (!player) throw error(UNKNOWN);
  return player;
}

function speaker(server: GameServer, player: Player) {
  const { playerId, nickname, vipLevel, personality, identityRefId, level, serverId } = player;
  const who: Init<CmdChatPlayer> = { playerId, playerName: nickname, vipLevel, identityRefId, level, serverId };
  const guild = guildOf(server, player);
  const office = { guildName: guild?.name, type: guild && memberOf(guild, playerId)?.type };
  return { ...who, ...office, ...prankOn(server, player), playerPersonality: personality };
}

function chatRecord(server: GameServer, channel: ChatChannel, line: Line): Init<CmdChatVO> {
  const sender = server.world.byId(line.sender);
  return {
    channel,
    type: line.template ? ChatType.GameServerMsg : ChatType.NormalMsg,
    msg: line.text,
    msgRefId: line.template,
    msgParams: line.values,
    data: line.data,
    activityId: line.activityId,
    sendTime: BigInt(line.time),
    sender: sender ? speaker(server, sender) : undefined,
  };
}
