/**
 * Detects swipes on a node. A swipe to the right calls `left`, because it shows the neighbour on the left, and the
 * other way round.
 */
import {
  type Callback,
  cancelTap,
  type Node,
  NodeEvent,
  type PointerEvent,
  runCallback,
  stage,
  stagePoint,
} from '../../../engine';

/** Minimum length of a swipe in layout pixels. Shorter ones are taps. */
const SHORTEST = 50;

export class LeftRightScrollHelper {
  private from: { id: number; x: number; y: number } | null = null;

  constructor(
    private readonly node: Node,
    private readonly left: Callback,
    private readonly right: Callback,
    private readonly shortest = SHORTEST,
  ) {
    node.on(NodeEvent.Down, this, this.onDown);
  }

  dispose() {
    this.node.off(NodeEvent.Down, this, this.onDown);
    stage.hooks.offAllCaller(this);
  }

  private onDown(event: PointerEvent) {
    const { x, y } = stagePoint(event);
    this.from = { id: event.pointerId, x, y };
    stage.hooks.on(NodeEvent.Up, this, this.onLifted);
    stage.hooks.on('leave', this, this.onLifted);
  }

  private onLifted(event: PointerEvent) {
    const { from } = this;
    if (event.pointerId !== from?.id) return;
    stage.hooks.offAllCaller(this);
    const x = stagePoint(event).x - from.x;
    const y = stagePoint(event).y - from.y;
    if (this.node.destroyed || Math.abs(x) < this.shortest || Math.abs(x) < Math.abs(y)) return;
    cancelTap(event.pointerId);
    runCallback(x > 0 ? this.left : this.right);
  }
}
