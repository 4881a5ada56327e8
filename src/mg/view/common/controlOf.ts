/** Returns a control of a layout by a name that is put together in code, such as `slot3`. */
import type { Node } from '../../../engine';

export function controlOf<T = Node>(view: Node, name: string): T {
  return (view as unknown as Record<string, T>)[name];
}
