/**
 * A room's layout as it is saved: JSON with a key for each fixed piece and the list of the others. It may be another
 * player's, so nothing in it is taken on trust. The game's server reads it, too.
 */
import type { FurnitureRef } from './config/ManorRefMgr';
import { ManorFurnitureType, ManorParentType } from './ManorEnum';
import { ManorFurnitureInfo } from './ManorFurnitureInfo';
import { roomOf, WALL } from './manorPlan';
import { canStand, type RoomSize, type Standing, standingOf } from './roomRules';

/** The pieces of which a room has one each: key, and the type that belongs there. */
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

/** 0 where a fixed piece isn't named. */
export type RoomContent = Record<FixedKey, number> & { l: ManorFurnitureInfo[] };

type Saved = Partial<Record<FixedKey | 'l', unknown>>;

/** What can't be read counts as an empty layout. */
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

/** Whether a piece may be in a room at all. */
export const mayBeIn = ({ areaRange }: FurnitureRef, areaId: number) =>
  String(areaRange).split('#').includes(String(areaId));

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
  /** 0 for an unknown type. */
  parentOf(type: number): number;
}

/** The pieces that can be where they say, in their order: others are left out, and nobody stands in another. */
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
