/** Cell in a room of the manor. `x` and `y` count cells on the floor, and `z` counts them up a wall. */
import type { Cell } from './roomRules';

export class ManorFurnitureCoordinate implements Cell {
  constructor(
    public x = 0,
    public y = 0,
    public z = 0,
  ) {}

  static of({ x, y, z }: Cell) {
    return new ManorFurnitureCoordinate(x, y, z);
  }

  clone() {
    return ManorFurnitureCoordinate.of(this);
  }

  toString() {
    return `${this.x}_${this.y}_${this.z}`;
  }
}
