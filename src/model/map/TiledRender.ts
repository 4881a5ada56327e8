/** Walks over the tiles that are in sight, and has a view show each. */
import type { Tile } from './MapData';

export interface MapView {
  /** What is shown beyond the window: to the left and above, to the right and below. */
  paddingRect: { x: number; y: number; width: number; height: number };
  showGrid(column: number, row: number): void;
}

export abstract class TiledRender {
  constructor(protected readonly view: MapView) {}

  abstract draw(x: number, y: number, width: number, height: number): void;
  abstract comparator(a: Tile, b: Tile): boolean;
  clear() {}
}
