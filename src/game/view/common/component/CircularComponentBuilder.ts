/** Puts a circular selector into a screen, below the middle of it. */
import type { Node } from '../../../../engine';
import { type CircularCell, CircularSelector } from './CircularSelector';

/** Between the lowest cell and the screen's end. */
const BELOW = 20;

export class CircularComponentBuilder {
  /** The cell is the first of those that the selector copies. */
  static build(parent: Node, radius: number, cell: CircularCell): CircularSelector {
    const selector = parent.addChild(new CircularSelector(radius, cell));
    return selector.pos(parent.width / 2 - cell.radius, parent.height - radius - cell.height - BELOW);
  }
}
