/** Base class for drawing the visible part of a walking map. `MapView` draws the single tiles. */
import type { Tile } from './MapData';

export interface MapView {
  /**
   * Space around the visible part in which tiles are drawn, too: `x` to the left, `y` above, `width` to the right,
   * `height` below.
   */
  paddingRect: { x: number; y: number; width: number; height: number };
  showGrid(column: number, row: number): void;
}

export abstract class TiledRender {
  constructor(protected readonly view: MapView) {}

  abstract draw(x: number, y: number, width: number, height: number): void;
  abstract comparator(a: Tile, b: Tile): boolean;
  clear() {}
}
