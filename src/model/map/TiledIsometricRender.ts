/** Draws the visible part of a walkable map, row by row. Every second row is shifted by half a tile. */
import type { Tile } from './MapData';
import { MapFacade } from './MapFacade';
import { TiledRender } from './TiledRender';

/**
 * Turns a rectangle in layout pixels into `showGrid` calls on the view. Tile sizes and the first
 * tile come from the current map of `MapFacade`, so that map has to be set before `draw` runs.
 * From there, tile coordinates and pixel positions advance together, and the pixels decide when a
 * row or the drawing ends.
 */
export class TiledIsometricRender extends TiledRender {
  override draw(x: number, y: number, width: number, height: number) {
    const { it: facade } = MapFacade;
    const { tileWidth, tileHeight } = facade;
    const { paddingRect } = this.view;
    // Without a map both sizes are 0, and the loops below would never advance.
    if (!tileWidth || !tileHeight) return;
    let [startX, startY] = [x - paddingRect.x, y - paddingRect.y];
    const [endX, endY] = [x + width + paddingRect.width, y + height + paddingRect.height];
    const tile = facade.getTilePositionByMapPos(startX, startY);
    const below = startY - y > tileHeight / 2;
    const left = x - startX < tileWidth / 2;
    if (below) {
      if (left) {
        tile.column--;
        startX -= tileWidth / 2;
      } else {
        tile.row--;
        startX += tileWidth / 2;
      }
      startY -= tileHeight / 2;
    }
    let odd = below !== left;
    for (let rowY = startY; rowY - tileHeight < endY; rowY += tileHeight / 2) {
      const cursor = { ...tile };
      for (let colX = startX; colX < endX; colX += tileWidth) {
        // Despite its name, `checkOutSide` is true inside the map. It skips the rectangle's
        // corners, which the diamond-shaped map doesn't fill.
        if (facade.checkOutSide(cursor)) this.view.showGrid(cursor.column, cursor.row);
        // Column + 1 and row - 1 keep the height and move one whole tile to the right.
        cursor.column++;
        cursor.row--;
      }
      // Alternating the two steps keeps the left edge straight: from column 5, row 5 to row 6,
      // half a tile left, then to column 6, half a tile right.
      if (odd) {
        tile.row++;
        startX -= tileWidth / 2;
      } else {
        tile.column++;
        startX += tileWidth / 2;
      }
      odd = !odd;
    }
  }

  /**
   * Compares coordinates, because `tileAt` creates a new object on each call.
   */
  override comparator(a: Tile, b: Tile) {
    return a.column === b.column && a.row === b.row;
  }
}
