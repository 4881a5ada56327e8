/** Size of a room or a piece of furniture, in cells. */
import type { Size } from './roomRules';

export class ManorFurnitureSize implements Size {
  constructor(
    readonly width = 1,
    readonly height = 1,
  ) {}
}
