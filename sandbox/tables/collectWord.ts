/**
 * Data tables of the word collection, where players collect words and exchange phrases for rewards: its button on the
 * city screen, and the words as items. The phrases are in `support/words.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { WORD, words } from './support/words';

export const FunctionOpenRef = [
  stands(eFnId.CollectWord, {
    ...event,
    name: '集字纳福',
    icon: 'CollectWord',
    order: 50,
    getWayRefId: eGetWay.CollectWord,
  }),
];

export const ResultCodeRef: Result[] = [
  { refId: 9901, tip: '刚刚讨过这个字，稍后再来' },
  { refId: 9902, tip: '这个字已经送出去了，问问别人吧' },
  { refId: 9903, tip: '对方已不在您的好友与会友之中' },
  { refId: 9904, tip: '这件事已经回复过了' },
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.CollectWord, name: '集字纳福', jumpClass: eFnId.CollectWord, showJump: 1 },
];

export const ItemRef: Item[] = words.map(({ refId, name }) =>
  item(refId, name, '集字纳福的福字，凑成吉语便可换礼，也可与好友互赠。', 4, {
    type: WORD,
    icon: String(refId),
    obtainMethod: givenBy(eGetWay.CollectWord),
  }),
);
