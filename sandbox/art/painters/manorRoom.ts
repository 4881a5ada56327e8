/** Placeholder pictures for the manor, drawn by code: whole rooms, each with one furniture suit (matching set). */
import { ManorFurnitureDirection } from '../../../src/model/manor/ManorEnum';
import { ROOM, roomOf } from '../../../src/model/manor/manorPlan';
import { readContent } from '../../../src/model/manor/roomContent';
import { drawingOrder, standingOf } from '../../../src/model/manor/roomRules';
import { layoutOf } from '../../tables/support/manorLayouts';
import { forms, inSuits, pieceId, suits } from '../../tables/support/manorPieces';
import { ruyi } from '../brush/ornaments';
import { gold, lacquer } from '../brush/palette';
import { aside, box, cast, disc, down, fill, goldDown, type Job, type Pen, plaque, round, stroke } from '../brush/pen';
import { drawPiece } from './manorPieces';
import { at } from './solids';
import { letters } from './thingParts';

const [CELL, BAY] = [40, 4];
const FURNISHED = 2;
const { Positive, Negative } = ManorFurnitureDirection;
/** Size of the room's picture: its width, and how far it reaches above and below the far corner of the floor. */
const [WIDTH, ABOVE, BELOW] = [1000, 200, 510];

const suitOf = (key: string) => suits.find((suit) => suit.key === key)!;

/** Draws a piece of furniture with its far corner at the given cell. It is mirrored if `direction` is `Negative`. */
function put(pen: Pen, look: string, x: number, y: number, z = 0, direction = Positive) {
  aside(pen, () => {
    pen.translate(...at(x * CELL, y * CELL, z * CELL));
    pen.scale(direction, 1);
    drawPiece(pen, look);
  });
}

function drawRoom(pen: Pen, key: string, area = FURNISHED) {
  const suit = suitOf(key);
  const height = roomOf(area)?.isTerrace ? 'low' : 'high';
  put(pen, `floor_${key}`, 0, 0);
  for (let cell = 0; cell < ROOM; cell += BAY) {
    const isDoor = cell === BAY;
    put(pen, `wall_${key}_${height}${isDoor ? 'Door1' : ''}`, 0, cell, 0, Negative);
    put(pen, `wall_${key}_${height}${isDoor ? 'Door2' : ''}`, cell, 0);
  }
  const pieces = readContent(layoutOf(suit, area)).l.map(({ refId, x, y, z, direction }) => {
    const form = inSuits.find((name) => pieceId(suit.id, name) === refId)!;
    const { gridWidth, gridHeight, isOnWall, tall } = forms[form];
    const standing = standingOf({ x, y, z }, { width: gridWidth, height: gridHeight }, isOnWall, direction);
    return { ...standing, direction, look: `${form}_${key}`, isFlat: !tall || isOnWall };
  });
  const flat = pieces.filter(({ isFlat }) => isFlat);
  for (const { look, x, y, z, direction } of [
    ...flat,
    ...drawingOrder(pieces.filter((piece) => !flat.includes(piece))),
  ])
    put(pen, look, x, y, z, direction);
}

/** Draws a background behind the finished room. If it were drawn first, the doors would be cut out of it, too. */
function behind(pen: Pen, draw: () => void) {
  aside(pen, () => {
    pen.globalCompositeOperation = 'destination-over';
    draw();
  });
}

function drawName(pen: Pen, name: string, x: number, y: number, height: number) {
  const width = height * 4.2;
  plaque(pen, x - width / 2, y, width, height, height * 0.2);
  cast(pen, down(pen, y, y + height, [lacquer.bright, lacquer.base, lacquer.deep]), 6, 3);
  stroke(pen, gold.deep, 5);
  stroke(pen, goldDown(pen, y, y + height), 3);
  for (const side of [-1, 1]) {
    ruyi(pen, x + side * width * 0.39, y + height / 2, height * 0.3);
    fill(pen, gold.light);
  }
  letters(pen, name, x, y + height * 0.51, height * 0.6, '#fff3d6');
}

export const manorRoom = {
  manorRoom(pen: Pen, { look, width, height }: Job) {
    const scale = Math.min(width / WIDTH, height / (ABOVE + BELOW));
    aside(pen, () => {
      pen.translate(width / 2, height - BELOW * scale);
      pen.scale(scale, scale);
      drawRoom(pen, look);
    });
    behind(pen, () => {
      disc(pen, width / 2, height * 0.55, width * 0.5, height * 0.46);
      fill(pen, round(pen, width / 2, height * 0.55, width * 0.5, ['#fff6d8cc', '#fff0c855', '#fff0c800']));
    });
    drawName(pen, suitOf(look).name, width / 2, 4, 62);
  },

  /** Close-up of a furnished room. It stands for a prize pool from which players win furniture. */
  manorPool(pen: Pen, { look, width, height }: Job) {
    const scale = 0.44;
    const frame = () => box(pen, 3, 3, width - 6, height - 6, 14);
    aside(pen, () => {
      frame();
      pen.clip();
      pen.translate(width / 2, height * 0.4);
      pen.scale(scale, scale);
      drawRoom(pen, look);
    });
    frame();
    behind(pen, () => fill(pen, down(pen, 0, height, ['#fdf3d8', '#e8cf9c'])));
    stroke(pen, gold.deep, 5);
    stroke(pen, goldDown(pen, 0, height), 3);
    drawName(pen, suitOf(look).name, width / 2, 8, 36);
  },

  /** Picture of a room with sample furniture: "zhu_4" is room 4 with the furniture set "zhu". */
  manorSample(pen: Pen, { look, width, height }: Job) {
    const [key, area] = look.split('_');
    const frame = () => box(pen, 2, 2, width - 4, height - 4, 12);
    aside(pen, () => {
      frame();
      pen.clip();
      const scale = Math.min(width / WIDTH, height / (ABOVE + BELOW));
      pen.translate(width / 2, height - BELOW * scale);
      pen.scale(scale, scale);
      drawRoom(pen, key, Number(area));
    });
    frame();
    behind(pen, () => fill(pen, down(pen, 0, height, ['#fdf6e2', '#cfe3b4'])));
    stroke(pen, gold.base, 3);
  },
};
