/** Reuses small parts of list cells, such as a countdown, instead of creating them again and again. */
import type { Node } from '../../../../engine';
import type { ItemPoolSign } from './ItemPoolSign';

/** How many unused nodes of each kind are kept. No list shows more at the same time. */
const MOST = 60;

const pools = new Map<ItemPoolSign, Node[]>();

export class ItemPoolUtils {
  /** Returns the parent's child with this name. If there is none, adds an unused node from the pool, or a new one. */
  static createItemByParent<T extends Node>(sign: ItemPoolSign, name: string, parent: Node, type: new () => T): T {
    const known = parent.getChildByName<T>(name);
    if (known) return known;
    const item = (pools.get(sign)?.pop() as T | undefined) ?? new type();
    item.name = name;
    return parent.addChild(item);
  }

  /** Removes the child with this name from its parent, and keeps it for reuse. */
  static recoverItem(sign: ItemPoolSign, name: string, parent: Node) {
    const item = parent.getChildByName(name);
    if (!item) return;
    const pool = pools.get(sign) ?? [];
    pools.set(sign, pool);
    parent.removeChild(item);
    if (pool.length < MOST) pool.push(item);
    else item.destroy();
  }

  static destroy(sign: ItemPoolSign) {
    for (const item of pools.get(sign) ?? []) item.destroy();
    pools.delete(sign);
  }
}
