/** Shrinks a tapped node for a moment. */
import { type Node, Timeline } from '../../../engine';

interface Running {
  node: Node;
  rest: { scaleX: number; scaleY: number };
  motion: Timeline;
}

export class ClickUtils {
  /** Node that is changing its size now. If another node is tapped, this one gets its old size back at once. */
  private static running: Running | null = null;

  static onClickScale(node: Node, ms = 100, factor = 0.9) {
    ClickUtils.settle();
    const { scaleX, scaleY } = node;
    const rest = { scaleX, scaleY };
    const motion = new Timeline(() => ClickUtils.settle());
    motion
      .to(node, { scaleX: scaleX * factor, scaleY: scaleY * factor }, ms)
      .to(node, rest, ms)
      .play();
    ClickUtils.running = { node, rest, motion };
  }

  private static settle() {
    const running = ClickUtils.running;
    if (!running) return;
    ClickUtils.running = null;
    running.motion.stop();
    if (!running.node.destroyed) Object.assign(running.node, running.rest);
  }
}
