/** Draws a walkable map for debugging. Nothing is visible unless a debug switch of `MapFacade` is on. */
import { Shape } from '../../engine';
import type { MapData } from './MapData';
import type { MapView } from './TiledRender';

export interface MapLook {
  showBarrier: boolean;
  showHide: boolean;
}

const colors = [0x000000, 0x3b7bd6, 0x3fae5a, 0xd64b3b];

export class MapRoot extends Shape implements MapView {
  readonly paddingRect = { x: 0, y: 0, width: 0, height: 0 };

  constructor(
    private readonly map: MapData,
    private readonly look: MapLook,
  ) {
    super();
    this.mouseEnabled = false;
  }

  showGrid(column: number, row: number) {
    const tile = { column, row };
    if (!this.look.showBarrier && !(this.look.showHide && this.map.isCovered(tile))) return;
    const { x, y } = this.map.cornerOf(tile);
    const { tileWidth: width, tileHeight: height } = this.map;
    const corners = [x, y, x + width / 2, y + height / 2, x, y + height, x - width / 2, y + height / 2];
    this.drawPolygon(corners, { fill: colors[this.map.valueOf(tile)], alpha: 0.35 });
  }

  /** Draws the way that a character is about to walk. */
  showWay(points: readonly { x: number; y: number }[]) {
    const places = points.flatMap(({ x, y }) => [x, y]);
    if (points.length > 1) this.drawLines(places, 0xffd977, 4);
  }
}
