/** Walkable map: a grid of diamond-shaped tiles that tells where characters can walk, and where scenery covers them. */
import { loader } from '../../engine';
import { PathUtil } from '../../runtime/assets/PathUtil';

/** The fields that the client reads from a map file. */
interface MapFile {
  width: number;
  height: number;
  tilewidth: number;
  tileheight: number;
  layers: { name: string; data: number[] }[];
}

export interface Tile {
  column: number;
  row: number;
}

const LAYER = 'barrier';
/** Values of the tiles where characters can walk. Scenery covers characters on tiles with the value `COVERED`. */
const COVERED = 1;
const FREE = 2;

export class MapData {
  columns = 0;
  rows = 0;
  /** Size of a tile, in layout pixels. */
  tileWidth = 0;
  tileHeight = 0;
  private cells: readonly number[] = [];

  constructor(readonly name: string) {}

  async loadJson() {
    const path = PathUtil.getMapPath(this.name);
    await loader.loadAsync(path);
    const file = loader.get(path) as MapFile | null;
    const cells = file?.layers?.find(({ name }) => name === LAYER)?.data;
    if (!file || !cells || cells.length !== file.width * file.height)
      throw new Error(`The walkable map ${this.name} is missing or invalid`);
    this.columns = file.width;
    this.rows = file.height;
    this.tileWidth = file.tilewidth;
    this.tileHeight = file.tileheight;
    this.cells = cells;
  }

  /** Width of the whole map, in layout pixels. */
  get width() {
    return ((this.columns + this.rows) * this.tileWidth) / 2;
  }

  get height() {
    return ((this.columns + this.rows) * this.tileHeight) / 2;
  }

  isInside({ column, row }: Tile) {
    return column >= 0 && row >= 0 && column < this.columns && row < this.rows;
  }

  valueOf(tile: Tile) {
    return this.isInside(tile) ? this.cells[tile.row * this.columns + tile.column] : 0;
  }

  isFree(tile: Tile) {
    const value = this.valueOf(tile);
    return value === FREE || value === COVERED;
  }

  isCovered(tile: Tile) {
    return this.valueOf(tile) === COVERED;
  }

  /** Returns the tile at a position, given in layout pixels. */
  tileAt(x: number, y: number): Tile {
    const across = x / (this.tileWidth / 2) - this.rows;
    const down = y / (this.tileHeight / 2);
    return { column: Math.floor((down + across) / 2), row: Math.floor((down - across) / 2) };
  }

  /** Returns the position of the top corner of a diamond-shaped tile, in layout pixels. */
  cornerOf({ column, row }: Tile) {
    return {
      x: ((column - row + this.rows) * this.tileWidth) / 2,
      y: ((column + row) * this.tileHeight) / 2,
    };
  }

  destroy() {
    this.cells = [];
  }
}
