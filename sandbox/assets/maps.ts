/** Makes the tile maps of shops and the manor: where characters can walk, and where something hides them. */
import type { BuildingRef } from '../../src/model/building/config/BuildingRefMgr';
import { table } from '../tables';
import { acrossRoom, DOOR, type Form, type Place, ROOM, rooms } from '../tables/support/rooms';
import { manorCell, manorSize } from './manorMap';

const SIZE = 45;
const TILE = { width: 79, height: 40 };
const [CLOSED, COVERED, FREE] = [3, 1, 2];
/**
 * A shop's back wall hides the ground up to this distance behind it. Characters can cross this strip only at the door.
 */
const HIDDEN = 235;
const STREET = 130;
const DOORSTEP = 30;

type Footprint = readonly [back: number, front: number, side: number];

/** Ground that each kind of furniture covers: distances from its centre to its back, its front and both sides. */
const footprints: Record<Form, Footprint> = {
  counter: [-45, 112, 92],
  shelf: [-50, 42, 108],
  table: [-46, 46, 84],
  bench: [-92, 92, 78],
  tea: [-48, 90, 66],
  round: [-84, 84, 84],
  plant: [-40, 40, 40],
  screen: [-26, 26, 104],
};
/** Furniture hides characters who are at most this far behind it. */
const BEHIND = 50;

function isAt({ form, wall, x, y }: Place, u: number, v: number, more = 0) {
  const [across, along] = acrossRoom({ x, y });
  const [back, front, side] = footprints[form];
  const [far, aside] = wall === 'l' ? [u - across, v - along] : [v - along, u - across];
  return far > back - more && far < front && aside > -side - more && aside < side;
}

function cellAt(x: number, y: number, places: readonly Place[]) {
  const [u, v] = acrossRoom({ x, y });
  const middleOfDoor = ROOM.top + (DOOR.from + DOOR.to) / 2;
  const isInDoor = Math.abs(x - (middleOfDoor - 2 * ROOM.top)) < 62;
  if (v < ROOM.top - HIDDEN) return v > ROOM.top - HIDDEN - STREET ? FREE : 0;
  if (v < ROOM.top + DOORSTEP) return isInDoor ? FREE : CLOSED;
  if (u < ROOM.left + DOORSTEP || u > ROOM.right - DOORSTEP || v > ROOM.bottom - DOORSTEP) return 0;
  if (places.some((place) => isAt(place, u, v))) return CLOSED;
  return places.some((place) => isAt(place, u, v, BEHIND)) ? COVERED : FREE;
}

function mapOf(places: readonly Place[]) {
  return mapFile(SIZE, TILE, (column, row) => {
    const x = ((column - row + SIZE) * TILE.width) / 2;
    const y = ((column + row + 1) * TILE.height) / 2;
    return cellAt(x, y, places);
  });
}

function mapFile(size: number, tile: typeof TILE, valueAt: (column: number, row: number) => number) {
  const data = Array.from({ length: size * size }, (_, index) => valueAt(index % size, Math.floor(index / size)));
  return {
    type: 'map',
    version: 1.4,
    orientation: 'isometric',
    width: size,
    height: size,
    tilewidth: tile.width,
    tileheight: tile.height,
    infinite: false,
    layers: [{ type: 'tilelayer', name: 'barrier', width: size, height: size, x: 0, y: 0, data }],
    tilesets: [],
  };
}

/** Functions that make the map files, by path. */
export const mapFiles = () =>
  new Map<string, () => object>([
    ...table<BuildingRef>('BuildingRef').flatMap(({ map }, index) =>
      map && rooms[index] ? [[`res/map/${map}.json`, () => mapOf(rooms[index])] as const] : [],
    ),
    ['res/map/jiayuan.json', () => mapFile(manorSize.cells, manorSize.tile, manorCell)],
  ]);
