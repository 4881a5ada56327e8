/** Cuts a picture into cells of equal size, row by row. Nodes that show the same picture share the cells. */
import { Rectangle, Texture } from 'pixi.js';

const cuts = new WeakMap<Texture, Map<string, Texture[]>>();

export function cellsOf(texture: Texture, columns: number, rows: number): Texture[] {
  if (columns * rows <= 1) return [texture];
  const known = cuts.get(texture) ?? new Map<string, Texture[]>();
  cuts.set(texture, known);
  const key = `${columns}x${rows}`;
  let cells = known.get(key);
  if (!cells || cells.some((cell) => cell.destroyed)) {
    const width = texture.width / columns;
    const height = texture.height / rows;
    cells = Array.from({ length: columns * rows }, (_, index) =>
      cut(texture, (index % columns) * width, Math.floor(index / columns) * height, width, height),
    );
    known.set(key, cells);
  }
  return cells;
}

/**
 * Cuts a part out of a picture. If the picture's empty margins were trimmed off, the position still refers to the
 * untrimmed picture.
 */
export function cut(
  { source, frame, orig, trim, label }: Texture,
  x: number,
  y: number,
  width: number,
  height: number,
) {
  const pixels = trim ?? new Rectangle(0, 0, orig.width, orig.height);
  const left = Math.max(pixels.x, x);
  const top = Math.max(pixels.y, y);
  const right = Math.max(left, Math.min(pixels.x + pixels.width, x + width));
  const bottom = Math.max(top, Math.min(pixels.y + pixels.height, y + height));
  const part = new Texture({
    source,
    label,
    frame: new Rectangle(frame.x + left - pixels.x, frame.y + top - pixels.y, right - left, bottom - top),
    orig: new Rectangle(0, 0, width, height),
    trim: trim ? new Rectangle(left - x, top - y, right - left, bottom - top) : undefined,
  });
  // Remove the listener for size changes. Pictures never change their size, and the listener would keep each part in
  // memory.
  source.off('resize', part.update, part);
  return part;
}
