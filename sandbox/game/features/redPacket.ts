/**
 * Server side of red packets, which are gifts of diamonds: players and simulated players give them out, and others take
 * a share until nothing is left.
 */
import { Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGameServerMsgRefId as Kind } from '../../../src/core/defs/eGameServerMsgRefId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdRedPacketInfo } from '../../../src/gen/proto/redPacket_pb';
import type { RedPacketRef } from '../../../src/model/redpacket/RedpacketMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, CmdRankType, CmdTaskType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { guildIdOf } from '../guilds';
import type { Player } from '../Player';
import { sayAs, sayInWorld } from './chat';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts the diamonds that the player has given away in red packets. */
    redPacket: true;
  }
}

const GONE = 9101;
const EMPTY = 9102;
const OVER = 9103;
const ENOUGH = 9104;
const TAKEN = 9105;

/**
 * Types of red packets that players can give out: they get one every day, and another one for finishing enough daily
 * tasks.
 */
const DAILY = 1;
const DILIGENT = 2;
/** How many daily tasks the player has to finish to get an extra red packet to give out. */
const TASKS = 5;
/** How many of the latest red packets the server keeps. */
const KEPT = 30;
/**
 * Simulated players give out and open red packets only while a player of at least this level is online. Otherwise, a
 * new player who is alone on the server would see too many pop-ups.
 */
const SETTLED = 5;

/** Red packet that the player can give out. */
interface Waiting {
  uniqueId: number;
  refId: number;
}

interface Packet extends Waiting {
  sender: number;
  /** Id of the guild whose members can take a share. 0 if everybody on the sender's server can. */
  guildId?: number;
  ends: number;
  /** Diamonds in each share that is left. */
  shares: number[];
  takes: { player: number; time: number; diamonds: number }[];
}

const rowOf = (refId: number) => table<RedPacketRef>('RedPacketRef').find((row) => row.refId === refId) as RedPacketRef;

const round = (server: GameServer) =>
  server.world.state<{ lastId: number; packets: Packet[] }>('redPacket', () => ({ lastId: 0, packets: [] }));
/** Returns the red packets that the player can see: those for the player's whole server and those for their guild. */
const inSight = (server: GameServer, player: Player) =>
  round(server).packets.filter((packet) => isFor(server, packet, player));

function isFor(server: GameServer, { sender, guildId }: Packet, player: Player) {
  if (guildId) return guildIdOf(server, player) === guildId;
  return server.world.byId(sender)?.serverId === player.serverId;
}
const purseOf = (server: GameServer, player: Player) =>
  server.stateOf<{ waiting: Waiting[] }>(player, 'redPacket', () => ({ waiting: [newPacket(server)] }));

const newPacket = (server: GameServer, refId = DAILY): Waiting => ({ uniqueId: ++round(server).lastId, refId });

/**
 * Announces red packets that the player can now give out: the client shows them over the city screen. Does nothing if
 * the feature isn't open yet.
 */
function tellOfNew(server: GameServer, player: Player, baseInfo: Waiting[]) {
  if (isOpen(server, player, eFnId.Redpacket)) server.tell(player, CmdCode.RedPacketNewBc, { baseInfo });
}

/** Gives the player the day's red packet, unless they still have the one from an earlier day. */
export const daily: Feature['daily'] = (server, player) => {
  const { waiting } = purseOf(server, player);
  if (!player.openId || waiting.some(({ refId }) => refId === DAILY)) return;
  const packet = newPacket(server);
  waiting.push(packet);
  tellOfNew(server, player, [packet]);
};

export const onCount: Feature['onCount'] = (server, player, kind, _amount, detail) => {
  if (kind !== 'task' || detail !== CmdTaskType.dailyType) return;
  if (server.use(player, 'diligence', Number.POSITIVE_INFINITY) !== TASKS) return;
  const packet = newPacket(server, DILIGENT);
  purseOf(server, player).waiting.push(packet);
  tellOfNew(server, player, [packet]);
};

export const boards: Feature['boards'] = {
  [CmdRankType.redPacketRank]: (server, player) => server.sum(player, 'redPacket'),
};

export const handlers: Handlers = {
  [CmdCode.RedPacketPlayerInfo]: (_, call) => ({ canReceivedRedPacket: call.used('redPacketShares') }),
  [CmdCode.RedPacketPersonalList]: (_, { server, player }) => ({ info: purseOf(server, player).waiting }),
  [CmdCode.RedPacketList]: (_, { server, player }) => ({
    info: inSight(server, player).map((packet) => record(server, packet)),
  }),

  [CmdCode.RedPacketInfo]({ uniqueId = 0 }, { server, player }) {
    const packet = inSight(server, player).find((one) => one.uniqueId === uniqueId);
    return { info: packet && record(server, packet) };
  },

  [CmdCode.RedPacketSend]({ uniqueId = 0 }, { server, player }) {
    const purse = purseOf(server, player);
    const packet = purse.waiting.find((one) => one.uniqueId === uniqueId);
    if (!packet) throw error(GONE);
    purse.waiting = purse.waiting.filter((one) => one !== packet);
    handOut(server, player, packet);
    return {};
  },

  [CmdCode.RedPacketTakeReward]({ uniqueId = 0 }, call) {
    const { server, player } = call;
    const packet = inSight(server, player).find((one) => one.uniqueId === uniqueId);
    if (!packet) throw error(GONE);
    if (packet.takes.some((take) => take.player === player.playerId)) throw error(TAKEN);
    if (packet.ends < call.now) throw error(OVER);
    if (!packet.shares.length) throw error(EMPTY);
    if (call.used('redPacketShares') >= constant('redPacketDailyCount')) throw error(ENOUGH);
    call.use('redPacketShares', Number.POSITIVE_INFINITY);
    call.give([[eItem.DIAMONDS, take(server, packet, player)]]);
    return { canReceivedRedPacket: call.used('redPacketShares'), takeInfo: record(server, packet).takeInfo };
  },
};

/** Gives out a special red packet from the spokesman to the whole server or to one guild. */
export const handOutAs = (server: GameServer, player: Player, refId: number, words: Kind, guildId = 0) =>
  handOut(server, player, newPacket(server, refId), words, guildId);

function handOut(
  server: GameServer,
  player: Player,
  { uniqueId, refId }: Waiting,
  words = Kind.redpacketWorld,
  guildId = 0,
) {
  const { diamondCount, count } = rowOf(refId);
  const ends = server.now() + constant('redPacketTimeoutSeconds') * Second;
  const [sender, shares] = [player.playerId, split(diamondCount, count)];
  const packet: Packet = { uniqueId, refId, sender, guildId, ends, shares, takes: [] };
  const all = round(server);
  all.packets = [...all.packets, packet].slice(-KEPT);
  server.count(player, 'redPacket', diamondCount);
  sayAs(server, player, guildId ? ChatChannel.Guild : ChatChannel.World, words, [], { refId, uniqueId });
  for (const other of server.world.players) {
    if (!server.hears(other.playerId) || !isFor(server, packet, other)) continue;
    if (isOpen(server, other, eFnId.Redpacket))
      server.tell(other, CmdCode.RedPacketSendBc, { info: record(server, packet) });
  }
}

/** Splits diamonds into random shares of at least one diamond. */
function split(diamonds: number, count: number) {
  const cuts = new Set<number>();
  while (cuts.size < count - 1) cuts.add(1 + Math.floor(Math.random() * (diamonds - 1)));
  const edges = [0, ...[...cuts].sort((a, b) => a - b), diamonds];
  return edges.slice(1).map((edge, index) => edge - edges[index]);
}

function take(server: GameServer, packet: Packet, player: Player) {
  const diamonds = packet.shares.pop() ?? 0;
  packet.takes.push({ player: player.playerId, time: server.now(), diamonds });
  if (packet.shares.length) return diamonds;
  const sender = server.world.byId(packet.sender);
  const [luckiest] = [...packet.takes].sort((a, b) => b.diamonds - a.diamonds);
  const values = [sender?.nickname, server.world.byId(luckiest.player)?.nickname].map(String);
  const data = JSON.stringify({ type: Kind.redpacketLootAll, uniqueId: packet.uniqueId });
  if (sender) sayInWorld(server, sender, { template: Kind.redpacketLootAll, values, data });
  return diamonds;
}

/** Lets a simulated player take a share of a red packet, or give out a new one if there are no current red packets. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places, serverId }) => {
  const guests = server.neighbours.guests().filter(({ level = 1 }) => level >= SETTLED);
  if (!guests.length || serverId || !places.includes('chat')) return false;
  const open = round(server).packets.find(
    ({ ends, shares, takes }) =>
      ends > server.now() && shares.length && !takes.some((taken) => taken.player === neighbour.playerId),
  );
  if (open) {
    // Leaves the last share to real players.
    if (open.shares.length === 1) return false;
    take(server, open, neighbour);
    return true;
  }
  const isFresh = round(server).packets.some(({ ends }) => ends > server.now());
  if (isFresh || server.used(neighbour, 'handedOut')) return false;
  server.use(neighbour, 'handedOut', 1);
  handOut(server, neighbour, newPacket(server));
  return true;
};

const person = (server: GameServer, id: number) => {
  const { playerId = id, nickname = '', level, vipLevel, personality } = server.world.byId(id) ?? {};
  return { playerId, playerName: nickname, level, vipLevel, playerPersonality: personality };
};

const record = (server: GameServer, { uniqueId, refId, sender, takes, ends }: Packet): Init<CmdRedPacketInfo> => ({
  baseInfo: { uniqueId, refId },
  playerInfo: person(server, sender),
  takeInfo: takes.map(({ player, time, diamonds }) => ({
    playerInfo: person(server, player),
    takeTime: Math.floor(time / Second),
    rewardCount: diamonds,
  })),
  expireTime: Math.floor(ends / Second),
});
