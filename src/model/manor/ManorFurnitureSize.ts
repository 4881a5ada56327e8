/** So many cells each way. */
import type { Size } from './roomRules';

export class ManorFurnitureSize implements Size {
  constructor(
    readonly width = 1,
    readonly height = 1,
  ) {}
}
