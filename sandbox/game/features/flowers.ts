/**
 * Server side of flowers between friends: players give friends flowers from their bag. This strengthens the friendship,
 * and raises the charm of both players.
 */
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdFriendFlowerLogVO } from '../../../src/gen/proto/friend_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import { noteDeed } from '../deeds';
import type { Feature } from '../Feature';
import { areFriends, bringCloser, friendBase } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { KEPT_APART } from '../refusals';
import { ALONE, banOn } from '../spokesmen';

declare global {
  interface Figures {
    /** Charm, a score that players raise by giving and getting flowers. */
    charm: true;
  }
}

const NO_FRIEND = 1760;
const KEPT = 100;

interface Gift {
  sender: number;
  receiver: number;
  flower: number;
  count: number;
  time: number;
  read: boolean;
}

interface Flowers {
  /** Latest gifts that the player has sent or received. */
  gifts: Gift[];
  /** Number of all flowers that the player has sent, by the receiver's ID and the flower. */
  sent: Sums;
  /** Number of all flowers that the player has received, by the sender's ID and the flower. */
  got: Sums;
}

type Sums = Record<number, Record<number, number>>;

const flowers = table<ItemRef>('ItemRef').filter(({ type }) => type === eITEM_TYPE.friendGift);

const gardenOf = (server: GameServer, player: Player) =>
  server.stateOf<Flowers>(player, 'flowers', () => ({ gifts: [], sent: {}, got: {} }));

export const handlers: Handlers = {
  [CmdCode.FlowerLogRead](_, { server, player }) {
    for (const gift of gardenOf(server, player).gifts) gift.read = true;
    return {};
  },
};

/** Charm is an item. Its number is also reported to `server.figure`, because leaderboards and player cards show it. */
export const goods: Feature['goods'] = {
  [eItem.Charming](server, player, refId, count) {
    server.stack(player, refId, count);
    server.figure(player, 'charm', player.items[refId]);
    return undefined;
  },
};

/**
 * When the player uses flowers, gives them to a friend. `target` names this friend as text, such as
 * "{id:10002,serverId:1}".
 */
export const uses: Feature['uses'] = {
  [eITEM_TYPE.friendGift](call, refId, count, target) {
    give(call, refId, count, Number(/\bid:(\d+)/.exec(target)?.[1]));
    return [];
  },
};

function give(call: Call, refId: number, count: number, friendId: number) {
  const { server, player } = call;
  const { effectValue = '' } = flowers.find((flower) => flower.refId === refId) ?? {};
  const friend = server.world.byId(friendId);
  if (!friend || !areFriends(server, player, friend)) throw error(NO_FRIEND);
  if ([player, friend].some((one) => banOn(server, one, ALONE))) throw error(KEPT_APART);
  call.take([[refId, count]]);
  const [closer, charm] = effectValue.split('#');
  const value = bringCloser(server, player, friend, Number(closer) * count);
  const reward = call.give(charm, count);
  server.give(friend, charm, count);
  noteDeed(server, friend, player);
  const gift = {
    sender: player.playerId,
    receiver: friend.playerId,
    flower: refId,
    count,
    time: server.now(),
    read: false,
  };
  const news = {
    sender: friendBase(server, player),
    target: friendBase(server, friend),
    friendValue: BigInt(value),
    itemRefId: refId,
    itemCount: count,
    reward,
  };
  for (const [one, other] of [
    [player, friend],
    [friend, player],
  ]) {
    note(server, one, gift);
    server.tell(one, CmdCode.FriendValueBc, news);
    server.tell(one, CmdCode.FriendReceiveFlowerBc, { log: logRecord(server, one, gift, other) });
  }
}

function note(server: GameServer, player: Player, gift: Gift) {
  const garden = gardenOf(server, player);
  const isOwn = gift.sender === player.playerId;
  garden.gifts = [...garden.gifts, { ...gift, read: isOwn }].slice(-KEPT);
  const sums = isOwn ? garden.sent : garden.got;
  const other = isOwn ? gift.receiver : gift.sender;
  sums[other] ??= {};
  sums[other][gift.flower] = (sums[other][gift.flower] ?? 0) + gift.count;
}

/** Returns the flowers that the player has sent and received, for the reply that lists their friends. */
export function flowersOf(server: GameServer, player: Player) {
  const { gifts, sent, got } = gardenOf(server, player);
  const logs = (isOwn: boolean) =>
    gifts.flatMap((gift) => {
      const other = server.world.byId(isOwn ? gift.receiver : gift.sender);
      return (gift.sender === player.playerId) === isOwn && other ? [logRecord(server, player, gift, other)] : [];
    });
  return { sendInfo: sums(server, sent), getInfo: sums(server, got), sendLog: logs(true), getLog: logs(false) };
}

function sums(server: GameServer, all: Sums) {
  return Object.entries(all).flatMap(([playerId, flowers]) => {
    const other = server.world.byId(Number(playerId));
    const countInfo = Object.entries(flowers).map(([refId, count]) => ({ flowerRefId: +refId, count: BigInt(count) }));
    return other ? [{ playerInfo: friendBase(server, other), countInfo }] : [];
  });
}

function logRecord(server: GameServer, player: Player, gift: Gift, other: Player): Init<CmdFriendFlowerLogVO> {
  return {
    otherPlayerInfo: friendBase(server, other),
    senderId: gift.sender,
    receiverId: gift.receiver,
    flowerRefId: gift.flower,
    count: BigInt(gift.count),
    sendTime: BigInt(gift.time),
    read: gift.read || gift.sender === player.playerId,
  };
}
