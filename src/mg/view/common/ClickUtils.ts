/** Lets a tapped node give way once and spring back. */
import { type Node, Timeline } from '../../../engine';

interface Running {
  node: Node;
  rest: { scaleX: number; scaleY: number };
  motion: Timeline;
}

export class ClickUtils {
  /** One node at a time: the next one settles the last. */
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
