/** Dims a switch until it opens: a tap tells what it waits for. */
import type { Node } from '../../../engine';

const PALE = 0.55;

export function showLocked(control: Node, isLocked: boolean) {
  control.gray = isLocked;
  control.alpha = isLocked ? PALE : 1;
}
