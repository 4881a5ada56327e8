/** Fits the height of a dialog to the content of a list or panel in it. */
import type { Node } from '../../../engine';

/** Minimum height of the content, so that an empty list has space for its hint. */
const LEAST = 280;

/**
 * Changes the height of a dialog so that `box` has space for `content` layout pixels.
 * The dialog never gets higher than `most`: longer content scrolls.
 */
export function endAfter(dialog: Node, box: Node, content: number, most: number) {
  dialog.height = Math.min(most, dialog.height - box.height + Math.max(content, LEAST));
}
