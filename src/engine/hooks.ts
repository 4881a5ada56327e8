/** What higher rooms may want to know of the engine's work; it imports none of them. */
import type { Node } from './Node';

export const engineHooks: {
  /** A picture was set on a node. */
  imageSet?: (url: string, node: Node) => void;
  /** A list's cell is about to get another row than it had. */
  rowChanged?: (cell: Node) => void;
  /** A node shows a skeleton. */
  skeletonUsed?: (url: string, node: Node) => void;
} = {};
