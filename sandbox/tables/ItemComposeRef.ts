/** Sample data table of recipes. With a recipe, players combine several items into another one. */
import type { ItemComposeRef as Row } from '../../src/model/item/ItemComposeRefMgr';

export const ItemComposeRef: Row[] = [
  { refId: 1, consumeGoods: '1_200011_60', targetGoods: '1_200012_1', condition: 0, order: 1, show: 1 },
];
