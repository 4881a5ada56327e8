/** Slides a panel out of sight over one edge of its parent, and back. */
import { type Node, Tween } from '../../engine';

type Edge = 'left' | 'right' | 'top' | 'bottom';

const SLIDE = 200;

export class DressTween {
  /** Distance from the edge while the panel is visible, as set in the layout. */
  readonly original: number;
  /** Distance from the edge at which the panel is just out of sight. */
  readonly target: number;

  constructor(
    readonly owner: Node,
    private readonly edge: Edge,
  ) {
    this.original = owner[edge] ?? 0;
    this.target = -this.original - (edge === 'left' || edge === 'right' ? owner.width : owner.height);
  }

  play() {
    this.slide(this.target);
  }

  back() {
    this.slide(this.original);
  }

  private slide(distance: number) {
    if (!this.owner.destroyed) Tween.to(this.owner, { [this.edge]: distance }, SLIDE);
  }
}
