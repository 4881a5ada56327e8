/** Rooms furnished with one suit each: what neighbours live in, and what is shown to whoever looks for ideas. */
import { ManorFurnitureDirection } from '../../../src/model/manor/ManorEnum';
import { ManorFurnitureInfo } from '../../../src/model/manor/ManorFurnitureInfo';
import { roomOf } from '../../../src/model/manor/manorPlan';
import { writeContent } from '../../../src/model/manor/roomContent';
import { type FormName, houseId, pieceId, type Suit } from './manorPieces';

const { Positive, Negative } = ManorFurnitureDirection;

type Spot = readonly [form: FormName, x: number, y: number, z?: number, direction?: ManorFurnitureDirection];

const indoors: readonly Spot[] = [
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
];

const outdoors: readonly Spot[] = [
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
];

export function layoutOf({ id }: Suit, area: number, view = 0) {
  const spots = roomOf(area)?.isTerrace ? outdoors : indoors;
  const l = spots.map(
    ([form, x, y, z = 0, direction = Positive]) => new ManorFurnitureInfo(pieceId(id, form), { x, y, z }, direction),
  );
  const fixed = { f: pieceId(id, 'floor'), w: pieceId(id, 'wall'), b: view, s: houseId('stone', 'stairs') };
  return writeContent({ ...fixed, cg: 0, cw: 0, bb: 0, l });
}
