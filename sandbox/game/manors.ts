/** Manors on the server: what each player's is like, and what the town's people live in. */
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
    /** Pieces that stand in her manor. */
    placed: true;
    /** What all furniture of her manor is worth. */
    prosperity: true;
  }
}

export interface Garbage {
  playerId: number;
  /** Tells it apart. */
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
  likeArea: number;
  formulas: number[];
  collects: Record<number, number>;
  suits: Record<number, number[]>;
  /** Pieces that she hasn't looked at, and those of which she hasn't heard. */
  fresh: number[];
  untold: number[];
  /** Layouts that she keeps, by room and slot. */
  plans: Record<number, Record<number, { name: string; content: string }>>;
  likes: number;
  /** When she last played a prank, by the victim. */
  pranks: Record<number, number>;
  /** Whom she was last shown. */
  visited: number;
}

export const FIRST_AREA = 1;
/** To begin with: a few patterns, and wood for the first pieces. */
const WELCOME = '1_200057_3,1_200050_40';
const FIRST_NEIGHBOUR = 101;
/** One of so many manors in town has something to sweep up. */
export const MESSY = 3;

export const areas = new Map(table<HomeAreaRef>('HomeAreaRef').map((row) => [row.area, row]));
export const pieces = new Map(table<FurnitureRef>('FurnitureRef').map((row) => [row.refId, row]));
const parents = new Map(table<FurnitureTypeRef>('FurnitureTypeRef').map(({ refId, type }) => [refId, type]));
const rows = { row: (refId: number) => pieces.get(refId), parentOf: (type: number) => parents.get(type) ?? 0 };

export const mayHaveManor = ({ level }: Player) => level >= levelOf(eFnId.manor);

/** Of the simulated players, only the neighbours have manors, and one member of each guild (see `moveIntoManor`). */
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

/** Whoever may have a manor by now, and has none, gets hers. */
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

/** A room is hers, with all that comes with it. Its floor and walls stand there already: they are no news. */
export function moveIn(server: GameServer, player: Player, manor: Manor, areaId: number) {
  manor.unlocked.push(areaId);
  server.give(player, areas.get(areaId)?.unlockReward ?? '');
  const standing = [...countsIn(defaultContent(areaId)).keys()];
  manor.fresh = manor.fresh.filter((refId) => !standing.includes(refId));
}

/** The town's people have more rooms the longer they have been in trade, each in a taste of its own. */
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

/** Somebody of the town left something lying where callers look first. */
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

// ---- layouts

/** What stands in a room that nobody has touched. */
function defaultContent(areaId: number): RoomContent {
  const given = [...(areas.get(areaId)?.unlockReward ?? '').matchAll(/1_(\d+)_/g)].map(([, refId]) => Number(refId));
  const fixed = fixedList.map((key) => {
    const refId = key === 'b' ? 0 : given.find((id) => pieces.get(id)?.type === fixedKeys[key]);
    return [key, refId ?? 0];
  });
  return { ...Object.fromEntries(fixed), l: [] };
}

/** A saved layout with all that came with the room where nothing else is named. */
export function contentOf(areaId: number, text: string): RoomContent {
  const content = readContent(text);
  const own = defaultContent(areaId);
  for (const key of fixedList) content[key] ||= own[key];
  return content;
}

/** How many of each piece a layout takes up. */
function countsIn(content: RoomContent) {
  const counts = new Map<number, number>();
  for (const refId of [...fixedList.map((key) => content[key]), ...content.l.map((info) => info.refId)])
    if (refId) counts.set(refId, (counts.get(refId) ?? 0) + 1);
  return counts;
}

/** Whether everything in it exists, belongs there, and stands in nothing else. */
export function isSound(areaId: number, content: RoomContent) {
  const fixedFit = fixedList.every((key) => {
    const row = pieces.get(content[key]);
    return !content[key] || (!!row && row.type === fixedKeys[key] && mayBeIn(row, areaId));
  });
  const room = roomSize(areaId, areas.get(areaId)?.region);
  return fixedFit && soundPieces(content.l, areaId, room, rows).length === content.l.length;
}

/** Whether she has all pieces, those of her other rooms left where they are. */
export function hasAll(player: Player, manor: Manor, areaId: number, content: RoomContent) {
  const used = countsIn(content);
  for (const other of manor.unlocked.filter((id) => id !== areaId)) {
    const there = countsIn(contentOf(other, manor.rooms[other]?.content ?? ''));
    for (const [refId, count] of there) if (used.has(refId)) used.set(refId, (used.get(refId) ?? 0) + count);
  }
  return [...used].every(([refId, count]) => (player.items[refId] ?? 0) >= count);
}

/** All that stands in her rooms, but for what every room has. */
export const placedIn = ({ rooms }: Manor) =>
  Object.values(rooms).reduce((sum, { content }) => sum + readContent(content).l.length, 0);

// ---- as others hear of it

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
