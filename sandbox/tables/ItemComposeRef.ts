/** Sample data table of recipes, by which players combine items into others. */
import type { ItemComposeRef as Row } from '../../src/model/item/ItemComposeRefMgr';

export const ItemComposeRef: Row[] = [
  { refId: 1, consumeGoods: '1_200011_60', targetGoods: '1_200012_1', condition: 0, order: 1, show: 1 },
];
