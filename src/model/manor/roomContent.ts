/**
 * Saved layout of a manor's room (家园), as JSON. Layouts of other players may be invalid, so everything is checked. The
 * sandbox's game server uses these functions, too.
 */
import type { FurnitureRef } from './config/ManorRefMgr';
import { ManorFurnitureType, ManorParentType } from './ManorEnum';
import { ManorFurnitureInfo } from './ManorFurnitureInfo';
import { roomOf, WALL } from './manorPlan';
import { canStand, type RoomSize, type Standing, standingOf } from './roomRules';

/** Keys of fixed furniture in the saved layout, such as `f` for the floor, with their furniture types. */
export const fixedKeys = {
  f: ManorFurnitureType.Floor,
  w: ManorFurnitureType.Wall,
  b: ManorFurnitureType.Background,
  s: ManorFurnitureType.Stairs,
  cg: ManorFurnitureType.CityGate,
  cw: ManorFurnitureType.CityWall,
  bb: ManorFurnitureType.BulletinBoard,
} as const;

export type FixedKey = keyof typeof fixedKeys;
export const fixedList = Object.keys(fixedKeys) as FixedKey[];

/**
 * Furniture in a room. Keys such as `f` (floor) contain the id of a fixed piece, or 0 if the room has none. `l` lists
 * the furniture that players can move.
 */
export type RoomContent = Record<FixedKey, number> & { l: ManorFurnitureInfo[] };

type Saved = Partial<Record<FixedKey | 'l', unknown>>;

/** Reads a saved layout. Text that isn't valid JSON gives an empty layout. */
export function readContent(text: string | undefined): RoomContent {
  const saved = objectIn(text);
  const fixed = fixedList.map((key) => [key, Number.isInteger(saved[key]) ? saved[key] : 0]);
  const list = Array.isArray(saved.l) ? saved.l.map((entry) => ManorFurnitureInfo.parse(String(entry))) : [];
  return { ...Object.fromEntries(fixed), l: list } as RoomContent;
}

function objectIn(text = ''): Saved {
  try {
    const value = JSON.parse(text || '{}');
    return value && typeof value === 'object' ? value : {};
  } catch {
    return {};
  }
}

export function writeContent({ l, ...fixed }: RoomContent): string {
  return JSON.stringify({ ...fixed, l: l.map(String) });
}

/** Returns true if this furniture is allowed in the room. */
export const mayBeIn = ({ areaRange }: FurnitureRef, areaId: number) =>
  String(areaRange).split('#').includes(String(areaId));

/** Returns true if players can move furniture of this group (`ManorParentType`). They can't move floors and walls. */
export const isMovable = (parentType: number) => parentType in ManorParentType;

export function roomSize(areaId: number, region = ''): RoomSize {
  const [width = 0, height = 0] = region.split('_').map(Number);
  return { width, height, wall: roomOf(areaId)?.isTerrace ? 0 : WALL };
}

function standingAs(row: FurnitureRef, info: Pick<ManorFurnitureInfo, 'x' | 'y' | 'z' | 'direction'>): Standing {
  const size = { width: row.gridWidth, height: row.gridHeight };
  return { ...standingOf(info, size, row.isOnWall, info.direction), isFlat: !row.tall && !row.isOnWall };
}

interface Rows {
  row(refId: number): FurnitureRef | null | undefined;
  /** Returns the parent type of a furniture type, or 0 if the type is unknown. */
  parentOf(type: number): number;
}

/** Returns all pieces that are allowed in the room, fit there, and don't overlap an earlier piece of the list. */
export function soundPieces(list: readonly ManorFurnitureInfo[], areaId: number, room: RoomSize, rows: Rows) {
  const standing: Standing[] = [];
  return list.filter((info) => {
    const row = rows.row(info.refId);
    if (!row || !isMovable(rows.parentOf(row.type)) || !mayBeIn(row, areaId)) return false;
    const piece = standingAs(row, info);
    if (!canStand(piece, standing, room)) return false;
    standing.push(piece);
    return true;
  });
}
