/** Functions that fill and empty a box of list entries. Removed entries are kept and reused. */
import type { Node } from '../../../engine';
import { ObjPool } from '../../../framework/ObjPool';

export interface PooledRow<Data> extends Node {
  update(data: Data): void;
}

export function emptyBox(box: Node) {
  for (const row of [...box.children] as Node[]) {
    box.removeChild(row);
    ObjPool.it.giveBack(row);
  }
}

export function fillBox<Data>(box: Node, type: new () => PooledRow<Data>, rows: readonly Data[]) {
  emptyBox(box);
  for (const data of rows) {
    const row = ObjPool.it.getObj(type);
    row.update(data);
    box.addChild(row);
  }
}
