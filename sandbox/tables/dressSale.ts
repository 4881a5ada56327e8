/**
 * Data tables of the clothing sale: its button on the city screen, and its tickets. The clothes on sale are in
 * `support/garmentSale.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';

/**
 * Sets up the entry to the clothing sale, the ticket that it takes and its error messages. The
 * button names a link by `eGetWay.DressSale`, and the link leads back to the feature by
 * `eFnId.DressSale`, so both have to stay in step.
 */
export const FunctionOpenRef = [
  stands(eFnId.DressSale, {
    ...event,
    name: '霓裳特卖',
    icon: 'dressSale',
    order: 41,
    getWayRefId: eGetWay.DressSale,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.DressSale, name: '霓裳特卖', jumpClass: eFnId.DressSale, showJump: 1 },
];

/**
 * Tickets come from the fashion show shop, so their link leads there and not to the sale that uses
 * them.
 */
export const ItemRef: Item[] = [
  item(eItem.DressSaleCost, '霓裳券', '霓裳特卖时用来换取华服，平日请收好。', 5, {
    obtainMethod: givenBy(eGetWay.FASHION_SHOW_SHOP),
  }),
];

export const ResultCodeRef: Result[] = [
  { refId: 9501, tip: '特卖里没有这件服饰' },
  { refId: 9502, tip: '已拥有该服装' },
  { refId: 9503, tip: '本次特卖的名额已用完' },
];
