/** What higher rooms may want to know of the engine's work; it imports none of them. */
import type { Node } from './Node';

export const engineHooks: {
  /** A picture was set on a node. */
  imageSet?: (url: string, node: Node) => void;
  /** A view was built from a layout; a list's cell has no path. */
  sceneBuilt?: (view: Node, nodes: readonly Node[], path: string) => void;
  /** A node shows a skeleton. */
  skeletonUsed?: (url: string, node: Node) => void;
} = {};
