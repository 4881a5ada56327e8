/** Manors, the homes that players and simulated players furnish: rooms, furniture, and garbage that visitors leave. */
import { eFnId } from '../../src/core/defs/eFnId';
import type { CmdHomeVO } from '../../src/gen/proto/home_pb';
import type { FurnitureRef, FurnitureTypeRef, HomeAreaRef } from '../../src/model/manor/config/ManorRefMgr';
import {
  fixedKeys,
  fixedList,
  mayBeIn,
  type RoomContent,
  readContent,
  roomSize,
  soundPieces,
  writeContent,
} from '../../src/model/manor/roomContent';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { table } from '../tables';
import { layoutOf } from '../tables/support/manorLayouts';
import { suits } from '../tables/support/manorPieces';
import { cast } from './cast';
import type { GameServer } from './GameServer';
import { levelOf } from './gates';
import type { Player } from './Player';

declare global {
  interface Figures {
    /** How many pieces of furniture stand in the player's manor. */
    placed: true;
    /** Total value of all furniture that the player owns. */
    prosperity: true;
  }
}

export interface Garbage {
  /** Id of the player who left the garbage behind. */
  playerId: number;
  /**
   * When the garbage was left. Also serves as its id, so this time is different for each piece of garbage in a manor.
   */
  addTime: number;
}

export interface Room {
  name: string;
  soulmates: number[];
  content: string;
  garbage: Garbage[];
}

export interface Manor {
  rooms: Record<number, Room>;
  unlocked: number[];
  /** Id of the room that visitors see first. */
  likeArea: number;
  formulas: number[];
  collects: Record<number, number>;
  suits: Record<number, number[]>;
  /** Kinds of furniture that the player hasn't looked at yet. */
  fresh: number[];
  /** Kinds of new furniture that the client hasn't been told about yet. */
  untold: number[];
  /** Room layouts that the player has saved, by room id and save slot. */
  plans: Record<number, Record<number, { name: string; content: string }>>;
  likes: number;
  /** When the player last left garbage in another player's manor, by the id of that other player. */
  pranks: Record<number, number>;
  /** Id of the player whose manor this player last visited. */
  visited: number;
}

export const FIRST_AREA = 1;
/** Items that players get with a new manor, so that they can make their first furniture. */
const WELCOME = '1_200057_3,1_200050_40';
const FIRST_NEIGHBOUR = 101;
/** Every n-th simulated player has garbage in their manor. This is n. */
export const MESSY = 3;

export const areas = new Map(table<HomeAreaRef>('HomeAreaRef').map((row) => [row.area, row]));
export const pieces = new Map(table<FurnitureRef>('FurnitureRef').map((row) => [row.refId, row]));
const parents = new Map(table<FurnitureTypeRef>('FurnitureTypeRef').map(({ refId, type }) => [refId, type]));
const rows = { row: (refId: number) => pieces.get(refId), parentOf: (type: number) => parents.get(type) ?? 0 };

export const mayHaveManor = ({ level }: Player) => level >= levelOf(eFnId.manor);

/**
 * Returns true if the player has a manor. Among simulated players, only those listed in `cast.ts` and the hosts of
 * guild feasts have one.
 */
export const hasManor = (player: Player) =>
  mayHaveManor(player) &&
  (!!player.openId || !!cast[player.playerId - FIRST_NEIGHBOUR] || !!player.features.manor?.unlocked.length);

const empty = (): Manor => ({
  rooms: {},
  unlocked: [],
  likeArea: 0,
  formulas: [],
  collects: {},
  suits: {},
  fresh: [],
  untold: [],
  plans: {},
  likes: 0,
  pranks: {},
  visited: 0,
});

export const manorOf = (server: GameServer, player: Player): Manor => server.stateOf(player, 'manor', empty);

/** Gives the player a manor if they can have one and don't have it yet. */
export function settle(server: GameServer, player: Player) {
  if (hasManor(player)) moveIntoManor(server, player);
}

export function moveIntoManor(server: GameServer, player: Player) {
  const manor = manorOf(server, player);
  if (manor.unlocked.length) return;
  moveIn(server, player, manor, FIRST_AREA);
  if (player.openId) server.give(player, WELCOME);
  else furnish(server, player, manor);
}

/** Unlocks a room for the player. The floor and walls that come with it aren't marked as new furniture. */
export function moveIn(server: GameServer, player: Player, manor: Manor, areaId: number) {
  manor.unlocked.push(areaId);
  server.give(player, areas.get(areaId)?.unlockReward ?? '');
  const standing = [...countsIn(defaultContent(areaId)).keys()];
  manor.fresh = manor.fresh.filter((refId) => !standing.includes(refId));
}

/** Furnishes a simulated player's manor. Players with a higher level have more rooms, and the styles vary. */
function furnish(server: GameServer, player: Player, manor: Manor) {
  const index = player.playerId - FIRST_NEIGHBOUR;
  const count = Math.min(areas.size, player.level - levelOf(eFnId.manor) + 2);
  for (let areaId = FIRST_AREA; areaId <= count; areaId++) {
    if (areaId > FIRST_AREA) moveIn(server, player, manor, areaId);
    const suit = suits[(index + areaId) % suits.length];
    const own = readContent(layoutOf(suit, areaId));
    const content: RoomContent = { ...defaultContent(areaId), ...own };
    for (const key of ['cg', 'cw', 'bb'] as const) content[key] = defaultContent(areaId)[key];
    roomIn(manor, areaId).content = writeContent(content);
    for (const [refId, used] of countsIn(content)) {
      const missing = used - (player.items[refId] ?? 0);
      if (missing > 0) server.give(player, [[refId, missing]]);
    }
  }
  manor.likeArea = 1 + (index % count);
  manor.likes = 7 * player.level + (index % 5);
  if (index % MESSY === 0) strew(server, player, manor);
}

/** Adds garbage to the room that visitors see first, as if another simulated player had left it there. */
export function strew(server: GameServer, { playerId }: Player, manor: Manor) {
  const next = (playerId - FIRST_NEIGHBOUR + 1) % cast.length;
  litter(server, manor, manor.likeArea, FIRST_NEIGHBOUR + next);
}

export function litter(server: GameServer, manor: Manor, areaId: number, playerId: number) {
  const { garbage } = roomIn(manor, areaId);
  const all = Object.values(manor.rooms).flatMap((room) => room.garbage);
  garbage.push({ playerId, addTime: Math.max(server.now(), ...all.map(({ addTime }) => addTime + 1)) });
  return garbage;
}

export function roomIn(manor: Manor, areaId: number): Room {
  manor.rooms[areaId] ??= { name: '', soulmates: [], content: '', garbage: [] };
  return manor.rooms[areaId];
}

// ---- room layouts

/** Returns the layout of a room that nobody has changed. It has only fixed parts, such as floor and walls. */
function defaultContent(areaId: number): RoomContent {
  const given = [...(areas.get(areaId)?.unlockReward ?? '').matchAll(/1_(\d+)_/g)].map(([, refId]) => Number(refId));
  const fixed = fixedList.map((key) => {
    const refId = key === 'b' ? 0 : given.find((id) => pieces.get(id)?.type === fixedKeys[key]);
    return [key, refId ?? 0];
  });
  return { ...Object.fromEntries(fixed), l: [] };
}

/** Reads a saved room layout. If a fixed part such as the floor is missing, uses that of an unchanged room. */
export function contentOf(areaId: number, text: string): RoomContent {
  const content = readContent(text);
  const own = defaultContent(areaId);
  for (const key of fixedList) content[key] ||= own[key];
  return content;
}

/** Returns how many of each piece of furniture a layout uses. */
function countsIn(content: RoomContent) {
  const counts = new Map<number, number>();
  for (const refId of [...fixedList.map((key) => content[key]), ...content.l.map((info) => info.refId)])
    if (refId) counts.set(refId, (counts.get(refId) ?? 0) + 1);
  return counts;
}

/** Returns true if all pieces of furniture in the layout exist, fit into this room and don't overlap. */
export function isSound(areaId: number, content: RoomContent) {
  const fixedFit = fixedList.every((key) => {
    const row = pieces.get(content[key]);
    return !content[key] || (!!row && row.type === fixedKeys[key] && mayBeIn(row, areaId));
  });
  const room = roomSize(areaId, areas.get(areaId)?.region);
  return fixedFit && soundPieces(content.l, areaId, room, rows).length === content.l.length;
}

/** Returns true if the player has enough furniture for this layout without taking any from other rooms. */
export function hasAll(player: Player, manor: Manor, areaId: number, content: RoomContent) {
  const used = countsIn(content);
  for (const other of manor.unlocked.filter((id) => id !== areaId)) {
    const there = countsIn(contentOf(other, manor.rooms[other]?.content ?? ''));
    for (const [refId, count] of there) if (used.has(refId)) used.set(refId, (used.get(refId) ?? 0) + count);
  }
  return [...used].every(([refId, count]) => (player.items[refId] ?? 0) >= count);
}

/** Returns how many pieces of furniture stand in all rooms, without fixed parts such as floors. */
export const placedIn = ({ rooms }: Manor) =>
  Object.values(rooms).reduce((sum, { content }) => sum + readContent(content).l.length, 0);

// ---- data for the client

export const homesOf = (manor: Manor): Init<CmdHomeVO>[] =>
  manor.unlocked.map((areaId) => {
    const { name, soulmates, content, garbage } = manor.rooms[areaId] ?? {
      name: '',
      soulmates: [],
      content: '',
      garbage: [],
    };
    return {
      areaId,
      name,
      soulmates,
      content,
      garbage: garbage.map(({ playerId, addTime }) => ({ playerId, addTime: BigInt(addTime) })),
    };
  });

export function prosperityOf(player: Player) {
  return [...pieces.values()].reduce((sum, row) => sum + row.prosperity * (player.items[row.refId] ?? 0), 0);
}
