/** The town's own people: neighbours who act by themselves, and strangers who fill ladders and boards. */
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
/** Between the deeds of two neighbours, half of it to half more. */
const PACE = 40_000;
/** As all players are drawn. */
const WOMAN = 2;
/** Nobody addresses players before this level. */
const MET_FROM = 2;

const names = table<RoleNameRef>('RoleNameRef');
const families = names.map(({ xing }) => xing).filter(Boolean);
const givens = names.map(({ ming }) => ming).filter(Boolean);
const portraits = table<AvatarRef>('AvatarRef');
/** The servers that play together: each has people of its own. */
export const SERVERS = [1, 2, 3] as const;
const MOST_STRANGERS = Math.floor((families.length * givens.length) / SERVERS.length);
const levelOfStranger = (index: number) => 1 + ((index * 7) % 15);

export class Neighbours {
  /** What the first of them began with: so do all others. */
  private start?: Pick<Player, 'items'> & { tally: object };

  constructor(private readonly server: GameServer) {
    cast.forEach(({ name: nickname, level, rank: identityRefId, serverId = 1, portrait }, index) => {
      this.settle(FIRST_NEIGHBOUR + index, { nickname, level, identityRefId, serverId }, portrait);
    });
  }

  /** Whom neighbours may address: players who are there and have found their feet. */
  guests(): Player[] {
    return this.server.world.players.filter(
      ({ openId, playerId, level }) => openId && level >= MET_FROM && this.server.isOnline(playerId),
    );
  }

  /** Those who are met in a place. */
  of(place: Place): Player[] {
    return cast.flatMap(({ places }, index) =>
      places.includes(place) ? (this.server.world.byId(FIRST_NEIGHBOUR + index) ?? []) : [],
    );
  }

  /** Has a neighbour do what she does in a feature, or the first thing that she finds to do. */
  act(id: number, feature?: string) {
    const { server } = this;
    const neighbour = server.world.byId(id);
    const character = cast[id - FIRST_NEIGHBOUR];
    if (!neighbour || !character) throw new Error(`no neighbour has the id ${id}`);
    const deeds = feature ? [featureOf(feature).neighbours] : shuffled(each('neighbours'));
    neighbour.lastSeenTime = server.now();
    return deeds.some((act) => act?.(server, neighbour, character));
  }

  /** From now on they act by themselves, one after another, while somebody is there to see it. */
  live() {
    const turn = () => {
      const id = FIRST_NEIGHBOUR + Math.floor(Math.random() * cast.length);
      if (this.server.world.players.some(({ playerId }) => this.server.isOnline(playerId)))
        this.server.attempt(`the neighbour ${id}`, () => this.act(id));
      wait();
    };
    const wait = () => setTimeout(turn, PACE * (0.5 + Math.random())).unref();
    wait();
  }

  /** So many people of a server's town whom nobody knows, the same ones each time. */
  strangers(count: number, serverId = 1): Player[] {
    const first = FIRST_STRANGER + (serverId - 1) * MOST_STRANGERS;
    return Array.from({ length: Math.min(count, MOST_STRANGERS) }, (_, index) => this.stranger(first + index));
  }

  /** One of them, by the id. */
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

  /** The ids of those from a level on, one after another. */
  *strangersFrom(level: number) {
    for (let index = 0; index < MOST_STRANGERS; index++)
      if (levelOfStranger(index) >= level) yield FIRST_STRANGER + index;
  }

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
