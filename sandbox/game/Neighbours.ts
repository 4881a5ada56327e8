/** Simulated players: named ones who act by themselves (`cast.ts`), and generated ones who fill the leaderboards. */
import type { AvatarRef } from '../../src/core/config/AvatarRefMgr';
import type { RoleNameRef } from '../../src/core/config/RoleNameRefMgr';
import { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';
import { table } from '../tables';
import { each, featureOf } from './allFeatures';
import { cast, type Place } from './cast';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

const FIRST_NEIGHBOUR = 101;
const FIRST_STRANGER = 1001;
/** Average time in milliseconds between two actions of simulated players. */
const PACE = 40_000;
/** Gender of all simulated players, because all players are drawn as women. */
const WOMAN = 2;
/** Simulated players don't contact players below this level. */
const MET_FROM = 2;

const names = table<RoleNameRef>('RoleNameRef');
const families = names.map(({ xing }) => xing).filter(Boolean);
const givens = names.map(({ ming }) => ming).filter(Boolean);
const portraits = table<AvatarRef>('AvatarRef');
/** Ids of the servers that hold contests together. Each server has its own simulated players. */
export const SERVERS = [1, 2, 3] as const;
const MOST_STRANGERS = Math.floor((families.length * givens.length) / SERVERS.length);
const levelOfStranger = (index: number) => 1 + ((index * 7) % 15);

export class Neighbours {
  /** Items and statistics (`tally`) with which the first simulated player starts. All others start with a copy. */
  private start?: Pick<Player, 'items'> & { tally: object };

  constructor(private readonly server: GameServer) {
    cast.forEach(({ name: nickname, level, rank: identityRefId, serverId = 1, portrait }, index) => {
      this.settle(FIRST_NEIGHBOUR + index, { nickname, level, identityRefId, serverId }, portrait);
    });
  }

  /**
   * Returns the real players whom simulated players may contact, for example by chat: those who are online and above
   * the first level.
   */
  guests(): Player[] {
    return this.server.world.players.filter(
      ({ openId, playerId, level }) => openId && level >= MET_FROM && this.server.isOnline(playerId),
    );
  }

  /** Returns the simulated players in `cast` who are active in a part of the game, such as the arena. */
  of(place: Place): Player[] {
    return cast.flatMap(({ places }, index) =>
      places.includes(place) ? (this.server.world.byId(FIRST_NEIGHBOUR + index) ?? []) : [],
    );
  }

  /**
   * Lets one of the simulated players in `cast` do one thing: in the given feature or, if `feature` is left out, in any
   * feature that has something to do.
   */
  act(id: number, feature?: string) {
    const { server } = this;
    const neighbour = server.world.byId(id);
    const character = cast[id - FIRST_NEIGHBOUR];
    if (!neighbour || !character) throw new Error(`no named simulated player has the id ${id}`);
    const deeds = feature ? [featureOf(feature).neighbours] : shuffled(each('neighbours'));
    neighbour.lastSeenTime = server.now();
    return deeds.some((act) => act?.(server, neighbour, character));
  }

  /** Starts the simulated players: from now on they act one after another, while at least one player is online. */
  live() {
    const turn = () => {
      const id = FIRST_NEIGHBOUR + Math.floor(Math.random() * cast.length);
      if (this.server.world.players.some(({ playerId }) => this.server.isOnline(playerId)))
        this.server.attempt(`simulated player ${id}`, () => this.act(id));
      wait();
    };
    const wait = () => setTimeout(turn, PACE * (0.5 + Math.random())).unref();
    wait();
  }

  /** Returns the first `count` generated players of a server. They are the same ones each time. */
  strangers(count: number, serverId = 1): Player[] {
    const first = FIRST_STRANGER + (serverId - 1) * MOST_STRANGERS;
    return Array.from({ length: Math.min(count, MOST_STRANGERS) }, (_, index) => this.stranger(first + index));
  }

  /** Returns the generated player with this id, who is created at the first call. */
  stranger(playerId: number): Player {
    const known = this.server.world.byId(playerId);
    if (known) return known;
    const index = playerId - FIRST_STRANGER;
    const family = index % families.length;
    const given = (family + Math.floor(index / families.length)) % givens.length;
    const level = levelOfStranger(index);
    return this.settle(
      playerId,
      {
        nickname: families[family] + givens[given],
        level,
        identityRefId: Math.min(4, 1 + (level >> 2)),
        serverId: 1 + Math.floor(index / MOST_STRANGERS),
      },
      portraits[(index + Math.floor(index / portraits.length)) % portraits.length].avatarRefId,
    );
  }

  /** Ids of all generated players who have at least this level. */
  *strangersFrom(level: number) {
    for (let index = 0; index < MOST_STRANGERS; index++)
      if (levelOfStranger(index) >= level) yield FIRST_STRANGER + index;
  }

  /** Creates a simulated player, unless the saved world has one with this id. */
  private settle(playerId: number, own: Partial<Player>, portrait: number): Player {
    const { server } = this;
    const known = server.world.byId(playerId);
    if (known) return known;
    const personality = [{ type: CmdPlayerPersonalityType.avatar, refId: portrait }];
    const person = { ...own, gender: WOMAN, playerId, personality };
    if (!this.start) {
      const first = server.newPlayer('', person);
      this.start = { items: { ...first.items }, tally: { ...first.features.tally } };
      return first;
    }
    const { items, tally } = this.start;
    const next = { ...person, items: { ...items }, features: { tally: { ...tally } } };
    const settled = server.world.add('', server.now(), next);
    server.figure(settled, 'level', settled.level);
    return settled;
  }
}

function shuffled<T>(list: readonly T[]): T[] {
  const keys = new Map(list.map((one) => [one, Math.random()]));
  return [...list].sort((a, b) => (keys.get(a) ?? 0) - (keys.get(b) ?? 0));
}
