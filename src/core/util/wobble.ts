/**
 * Small endless animations that draw attention to a reward. When an animation is stopped, its node returns to its
 * original state.
 */
import { type Node, Timeline, Tween } from '../../engine';

const SHAKE_STEP = 60;
const SHAKE_PAUSE = 900;
const PULSE = 500;

const shaking = new WeakMap<Node, Timeline>();
const pulsing = new WeakMap<Node, { tween: Tween; scaleX: number; scaleY: number }>();

export class ShakeUtils {
  /** Rotates a node back and forth between two angles in degrees, with a pause after each round. */
  static shake(node: Node, from: number, to: number) {
    ShakeUtils.stopShake(node);
    const timeline = new Timeline();
    for (const rotation of [from, to, from, to, 0]) timeline.to(node, { rotation }, SHAKE_STEP);
    timeline.hold(SHAKE_PAUSE).play();
    timeline.loop = true;
    shaking.set(node, timeline);
  }

  static stopShake(node: Node) {
    const timeline = shaking.get(node);
    if (!timeline) return;
    shaking.delete(node);
    timeline.stop();
    if (!node.destroyed) node.rotation = 0;
  }
}

export class ScaleUtils {
  /** Makes a node grow to `times` its size and shrink again, over and over. */
  static scale(node: Node, times: number) {
    ScaleUtils.stopScale(node);
    const { scaleX, scaleY } = node;
    const goal = { scaleX: scaleX * times, scaleY: scaleY * times };
    pulsing.set(node, { tween: Tween.to(node, goal, PULSE, { repeat: true, yoyo: true }), scaleX, scaleY });
  }

  static stopScale(node: Node) {
    const pulse = pulsing.get(node);
    if (!pulse) return;
    const { tween, scaleX, scaleY } = pulse;
    pulsing.delete(node);
    tween.clear();
    if (!node.destroyed) Object.assign(node, { scaleX, scaleY });
  }
}
