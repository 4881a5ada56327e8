/** Piece of furniture in a saved layout of a manor's room: its id, cell and direction. */
import { ManorFurnitureDirection } from './ManorEnum';
import type { Cell } from './roomRules';

const BETWEEN = '_';

export class ManorFurnitureInfo implements Cell {
  readonly x: number;
  readonly y: number;
  readonly z: number;

  constructor(
    readonly refId: number,
    { x, y, z }: Cell,
    readonly direction = ManorFurnitureDirection.Positive,
  ) {
    [this.x, this.y, this.z] = [x, y, z];
  }

  /**
   * Reads a piece of furniture from text in the format "id_x_y_z_direction". If the text is invalid, the id or the cell
   * contains NaN.
   */
  static parse(text: string) {
    const [refId, x, y, z, direction] = String(text).split(BETWEEN).map(Number);
    const isTurned = direction === ManorFurnitureDirection.Negative;
    const way = isTurned ? ManorFurnitureDirection.Negative : ManorFurnitureDirection.Positive;
    return new ManorFurnitureInfo(refId, { x, y, z }, way);
  }

  toString() {
    return [this.refId, this.x, this.y, this.z, this.direction].join(BETWEEN);
  }
}
