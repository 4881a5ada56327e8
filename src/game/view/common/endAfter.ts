/** Lets a dialog end after what stands in one of its boxes, which grows and shrinks with it. */
import type { Node } from '../../../engine';

/** Room for the hint of an empty box. */
const LEAST = 280;

/** `most` is the dialog's own height: what is longer scrolls. */
export function endAfter(dialog: Node, box: Node, content: number, most: number) {
  dialog.height = Math.min(most, dialog.height - box.height + Math.max(content, LEAST));
}
