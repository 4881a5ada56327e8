/**
 * Data tables of gift codes, which players enter for rewards: an item that reveals such a code, and an error message.
 */
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import { item } from './support/itemRows';

export const ItemRef: Item[] = [
  item(eItem.CDK_ITEM, '锦匣礼券', '翻开可得一枚激活码，在「设置」的「激活码」里使用，也可以赠给好友。', 4, {
    type: eITEM_TYPE.cdk,
    obtainMethod: [29],
  }),
];

export const ResultCodeRef: Result[] = [{ refId: 1609, tip: '礼券已过期' }];
