/** A tile map: an invisible grid of diamonds that tells where figures may walk, and where scenery covers them. */
import { loader } from '../../engine';
import { PathUtil } from '../../runtime/assets/PathUtil';

/** The parts of the editor's file that are read. */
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
/** Nothing painted, and painted shut; between them lie what is covered and what is free. */
const COVERED = 1;
const FREE = 2;

export class MapData {
  /** In tiles. */
  columns = 0;
  rows = 0;
  tileWidth = 0;
  tileHeight = 0;
  private cells: readonly number[] = [];

  constructor(readonly name: string) {}

  async loadJson() {
    const path = PathUtil.getMapPath(this.name);
    await loader.loadAsync(path);
    const file = loader.get(path) as MapFile | null;
    const cells = file?.layers?.find(({ name }) => name === LAYER)?.data;
    if (!file || !cells || cells.length !== file.width * file.height) throw new Error(`no map ${this.name}`);
    this.columns = file.width;
    this.rows = file.height;
    this.tileWidth = file.tilewidth;
    this.tileHeight = file.tileheight;
    this.cells = cells;
  }

  /** In points, as all diamonds together. */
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

  tileAt(x: number, y: number): Tile {
    const across = x / (this.tileWidth / 2) - this.rows;
    const down = y / (this.tileHeight / 2);
    return { column: Math.floor((down + across) / 2), row: Math.floor((down - across) / 2) };
  }

  /** The upper corner of a tile's diamond. */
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
