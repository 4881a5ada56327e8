/** Keeps small widgets that come and go with the data of list cells, instead of building each anew. */
import type { Node } from '../../../../engine';
import type { ItemPoolSign } from './ItemPoolSign';

/** No list shows more at a time. */
const MOST = 60;

const pools = new Map<ItemPoolSign, Node[]>();

export class ItemPoolUtils {
  /** The parent's widget of a name; it gets one where it has none. */
  static createItemByParent<T extends Node>(sign: ItemPoolSign, name: string, parent: Node, type: new () => T): T {
    const known = parent.getChildByName<T>(name);
    if (known) return known;
    const item = (pools.get(sign)?.pop() as T | undefined) ?? new type();
    item.name = name;
    return parent.addChild(item);
  }

  /** Takes the widget of a name off its parent, for the next one that needs it. */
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
