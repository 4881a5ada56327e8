/**
 * Functions that the engine calls if other parts of the client have set them, because the engine can't import those
 * parts.
 */
import type { Node } from './Node';

export const engineHooks: {
  /** Called when a node shows a picture. */
  imageSet?: (url: string, node: Node) => void;
  /** Called before a list cell shows another list entry. */
  rowChanged?: (cell: Node) => void;
  /** Called when a node shows a skeleton, which is a character or effect with animated parts. */
  skeletonUsed?: (url: string, node: Node) => void;
} = {};
