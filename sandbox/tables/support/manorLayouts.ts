/**
 * Example rooms for the manor (家园), the house that players furnish. Simulated players live in such rooms, and players
 * can preview them for ideas.
 */
import { ManorFurnitureDirection } from '../../../src/model/manor/ManorEnum';
import { ManorFurnitureInfo } from '../../../src/model/manor/ManorFurnitureInfo';
import { writeContent } from '../../../src/model/manor/roomContent';
import { type FormName, houseId, pieceId, type Suit } from './manorPieces';

const { Positive, Negative } = ManorFurnitureDirection;

type Spot = readonly [form: FormName, x: number, y: number, z?: number, direction?: ManorFurnitureDirection];

/**
 * Furniture of each room, by the room's number. No furniture blocks doors or stairs. Terraces have no walls for
 * pictures.
 */
const arrangements: Readonly<Record<number, readonly Spot[]>> = {
  // Hall for guests, with seats along both walls and a tea table in the middle.
  1: [
    ['curio', 0, 0],
    ['cabinet', 0, 2],
    ['cabinet', 2, 0, 0, Negative],
    ['lamp', 7, 0],
    ['lamp', 0, 7],
    ['chair', 8, 0, 0, Negative],
    ['chair', 9, 0, 0, Negative],
    ['chair', 0, 8],
    ['chair', 0, 9],
    ['hang', 8, 0, 2],
    ['hang', 0, 8, 2, Negative],
    ['plant', 10, 0],
    ['plant', 0, 10],
    ['table', 4, 4],
    ['chair', 3, 5],
    ['chair', 4, 3, 0, Negative],
    ['rug', 7, 7],
  ],
  // Bedroom with a screen beside the bed.
  2: [
    ['bed', 0, 0],
    ['lamp', 0, 4],
    ['cabinet', 0, 8],
    ['curio', 8, 0],
    ['plant', 10, 0],
    ['screen', 4, 1],
    ['rug', 7, 3],
    ['table', 4, 7],
    ['chair', 3, 8],
    ['chair', 5, 10],
    ['plant', 10, 8],
    ['hang', 8, 0, 1],
    ['hang', 0, 8, 2, Negative],
  ],
  // Garden room with plants along the walls.
  3: [
    ['plant', 0, 0],
    ['plant', 3, 0],
    ['plant', 0, 3],
    ['plant', 8, 0],
    ['plant', 10, 0],
    ['plant', 0, 8],
    ['plant', 0, 10],
    ['curio', 7, 3],
    ['rug', 3, 3],
    ['table', 3, 8],
    ['chair', 2, 9],
    ['chair', 5, 8],
    ['lamp', 11, 4],
    ['lamp', 4, 11],
    ['screen', 8, 10, 0, Negative],
  ],
  // Study with shelves along the walls and one desk.
  4: [
    ['cabinet', 0, 1],
    ['cabinet', 1, 0, 0, Negative],
    ['cabinet', 0, 7],
    ['cabinet', 7, 0, 0, Negative],
    ['lamp', 0, 0],
    ['lamp', 0, 10],
    ['lamp', 10, 0],
    ['table', 5, 4, 0, Negative],
    ['chair', 6, 3, 0, Negative],
    ['rug', 3, 7],
    ['curio', 9, 3],
    ['chair', 2, 8],
    ['plant', 10, 10],
  ],
  // Terrace with seats around a rug.
  5: [
    ['plant', 0, 0],
    ['plant', 9, 0],
    ['curio', 1, 8],
    ['lamp', 11, 3],
    ['lamp', 0, 11],
    ['rug', 4, 3],
    ['table', 8, 6],
    ['chair', 7, 7],
    ['chair', 10, 7],
    ['plant', 10, 10],
    ['screen', 3, 0, 0, Negative],
  ],
  // Bedroom with lamps all around.
  6: [
    ['bed', 8, 0, 0, Negative],
    ['lamp', 7, 0],
    ['lamp', 11, 3],
    ['curio', 1, 1],
    ['lamp', 0, 4],
    ['lamp', 4, 0],
    ['rug', 3, 4],
    ['screen', 0, 8],
    ['table', 8, 7],
    ['chair', 7, 8],
    ['lamp', 0, 11],
    ['hang', 0, 1, 2, Negative],
    ['hang', 2, 0, 2],
  ],
  // Terrace with flowers on all sides.
  7: [
    ['plant', 0, 0],
    ['plant', 2, 0],
    ['plant', 0, 2],
    ['plant', 8, 0],
    ['plant', 10, 0],
    ['plant', 10, 2],
    ['plant', 0, 8],
    ['plant', 0, 10],
    ['plant', 2, 10],
    ['plant', 10, 8],
    ['plant', 8, 10],
    ['plant', 10, 10],
    ['curio', 4, 3],
    ['rug', 6, 5],
    ['chair', 3, 6],
    ['chair', 4, 8, 0, Negative],
  ],
};

/** Returns a room with furniture from one set, as text in the format in which manors are saved. */
export function layoutOf({ id }: Suit, area: number, view = 0) {
  const l = (arrangements[area] ?? []).map(
    ([form, x, y, z = 0, direction = Positive]) => new ManorFurnitureInfo(pieceId(id, form), { x, y, z }, direction),
  );
  const fixed = { f: pieceId(id, 'floor'), w: pieceId(id, 'wall'), b: view, s: houseId('stone', 'stairs') };
  return writeContent({ ...fixed, cg: 0, cw: 0, bb: 0, l });
}
