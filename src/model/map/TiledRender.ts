/** `TiledRender` finds the visible tiles of a walkable map. `MapView` draws each of them. */
import type { Tile } from './MapData';

export interface MapView {
  /**
   * Margins around the visible part of the map. Tiles are drawn there, too. `x` is the left margin, `y` the upper one,
   * `width` the right one, and `height` the lower one.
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
