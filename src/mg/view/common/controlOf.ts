/** A layout's control whose name is put together, such as `slot3`. */
import type { Node } from '../../../engine';

export function controlOf<T = Node>(view: Node, name: string): T {
  return (view as unknown as Record<string, T>)[name];
}
