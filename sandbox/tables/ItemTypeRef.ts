/** Data table with the names of the item types. */
import type { ItemTypeRef as Row } from '../../src/model/item/ItemTypeRefMgr';

export const ItemTypeRef: Row[] = [
  { refId: 1, name: '道具' },
  { refId: 2, name: '门客碎片' },
  { refId: 5, name: '服饰' },
  { refId: 16, name: '头像' },
  { refId: 17, name: '头像框' },
  { refId: 18, name: '气泡框' },
  { refId: 19, name: '称号' },
  { refId: 27, name: '赠礼' },
  { refId: 999, name: '资源' },
];
