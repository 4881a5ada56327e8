/**
 * Dims a control that the player can't use yet. It still receives taps, so that the screen can say how to unlock it.
 */
import type { Node } from '../../../engine';

const PALE = 0.55;

export function showLocked(control: Node, isLocked: boolean) {
  control.gray = isLocked;
  control.alpha = isLocked ? PALE : 1;
}
