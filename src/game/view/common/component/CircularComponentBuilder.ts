/** Adds a `CircularSelector` to a screen, centred at the bottom. */
import type { Node } from '../../../../engine';
import { type CircularCell, CircularSelector } from './CircularSelector';

/** Layout pixels between the lowest cell and the bottom of the screen. */
const BELOW = 20;

export class CircularComponentBuilder {
  /** The selector shows `cell` as its first cell, and copies it for the others. */
  static build(parent: Node, radius: number, cell: CircularCell): CircularSelector {
    const selector = parent.addChild(new CircularSelector(radius, cell));
    return selector.pos(parent.width / 2 - cell.radius, parent.height - radius - cell.height - BELOW);
  }
}
