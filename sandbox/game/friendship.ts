/** Who is whose friend on the server, for every feature that asks. */
import type { CmdFriendBaseVO } from '../../src/gen/proto/friend_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { each } from './allFeatures';
import type { Known } from './Feature';
import type { GameServer } from './GameServer';
import { guildIdOf } from './guilds';
import { introduce } from './introduce';
import type { Player } from './Player';
import { isThere, standing } from './standing';

interface Tie {
  /** How close the two are; both have the same. */
  value: number;
  /** A gift from her waits. */
  gift: boolean;
}

export interface Circle {
  friends: Record<number, Tie>;
  /** Everybody who ever was one: a friendship is new only once. */
  once?: number[];
  banned: number[];
  /** Who asked to be a friend, in the order in which they came. */
  applicants: number[];
}

export const circleOf = (server: GameServer, player: Player) =>
  server.stateOf<Circle>(player, 'friend', () => ({ friends: {}, banned: [], applicants: [] }));

export const areFriends = (server: GameServer, player: Player, other: Player) =>
  !!circleOf(server, player).friends[other.playerId];

export const hasBanned = (server: GameServer, player: Player, other: Player) =>
  circleOf(server, player).banned.includes(other.playerId);

/** Somebody asked of her already. */
export const hasAsked = (server: GameServer, player: Player, other: Player) =>
  circleOf(server, other).applicants.includes(player.playerId);

/** Brings two friends closer, and answers how close they are then. */
export function bringCloser(server: GameServer, player: Player, friend: Player, value: number) {
  const tie = circleOf(server, player).friends[friend.playerId];
  const back = circleOf(server, friend).friends[player.playerId];
  if (!tie || !back) return 0;
  tie.value += value;
  back.value = tie.value;
  return tie.value;
}

/** What the features know of somebody, as another player sees it. */
export const knownOf = (server: GameServer, player: Player, viewer = player): Known =>
  Object.assign({}, ...each('known').map((known) => known(server, player, viewer)));

export function friendBase(server: GameServer, player: Player): Init<CmdFriendBaseVO> {
  const { guildName, manorOpen } = knownOf(server, player);
  return {
    ...introduce(player),
    guildId: BigInt(guildIdOf(server, player)),
    guildName,
    manorOpen,
    online: isThere(server, player),
    offlineTime: BigInt(player.lastSeenTime || server.world.openTime),
    power: BigInt(Math.floor(standing(server, player, 'power'))),
  };
}
