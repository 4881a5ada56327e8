/** Friendships between players, friend requests and block lists, for all features that need them. */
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
  /** How close the two friends are. The value is the same for both of them. */
  value: number;
  /** True if the player can claim a gift from this friend. */
  gift: boolean;
}

export interface Circle {
  friends: Record<number, Tie>;
  /** Ids of all players who have ever been friends with this player. Tasks count each of them only once. */
  once?: number[];
  /** Ids of the players on the block list. */
  banned: number[];
  /** Ids of the players who have sent a friend request, the oldest first. */
  applicants: number[];
}

export const circleOf = (server: GameServer, player: Player) =>
  server.stateOf<Circle>(player, 'friend', () => ({ friends: {}, banned: [], applicants: [] }));

export const areFriends = (server: GameServer, player: Player, other: Player) =>
  !!circleOf(server, player).friends[other.playerId];

export const hasBanned = (server: GameServer, player: Player, other: Player) =>
  circleOf(server, player).banned.includes(other.playerId);

/** Returns true if `player` has already sent a friend request to `other`. */
export const hasAsked = (server: GameServer, player: Player, other: Player) =>
  circleOf(server, other).applicants.includes(player.playerId);

/** Raises the closeness of two friends by `value`, and returns the new closeness, or 0 if they aren't friends. */
export function bringCloser(server: GameServer, player: Player, friend: Player, value: number) {
  const tie = circleOf(server, player).friends[friend.playerId];
  const back = circleOf(server, friend).friends[player.playerId];
  if (!tie || !back) return 0;
  tie.value += value;
  back.value = tie.value;
  return tie.value;
}

/** Collects the data about a player that another player, the `viewer`, can see. Each feature adds its own data. */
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
