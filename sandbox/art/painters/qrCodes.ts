/** Placeholder picture that looks like a QR code, drawn by code. Phones can't read it. */
import { box, fill, type Painter } from '../brush/pen';

const CELLS = 29;
const EYE = 7;
const INK = '#2b1c17';

const qrCode: Painter = (pen, { width, chance }) => {
  // The two extra cells leave a white margin one cell wide on each side. A picture 310 wide gets
  // cells of 310 / 31 = 10.
  const size = width / (CELLS + 2);
  const square = (x: number, y: number, cells: number, color: string) => {
    box(pen, (x + 1) * size, (y + 1) * size, cells * size, cells * size);
    fill(pen, color);
  };
  square(-1, -1, CELLS + 2, '#ffffff');
  for (let x = 0; x < CELLS; x++) for (let y = 0; y < CELLS; y++) if (chance.below(2)) square(x, y, 1, INK);
  // The corner marks come after the random cells and hide them under nested squares of 9, 7, 5 and
  // 3 cells.
  for (const [x, y] of [
    [0, 0],
    [CELLS - EYE, 0],
    [0, CELLS - EYE],
  ]) {
    square(x - 1, y - 1, EYE + 2, '#ffffff');
    square(x, y, EYE, INK);
    square(x + 1, y + 1, EYE - 2, '#ffffff');
    square(x + 2, y + 2, EYE - 4, INK);
  }
};

export const qrCodes: Record<string, Painter> = { qrCode };
