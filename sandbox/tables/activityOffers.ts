/**
 * Data tables of two features that sell packs, the limited packs and the small daily packs: their buttons on the city
 * screen, and their tabs on the top-up screen.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

const icons = [
  { fnId: eFnId.dyLimitBuyGift3680, name: '佳节市集', icon: 'holidayGift', way: eGetWay.DyLimitBuy439 },
  { fnId: eFnId.DyOneYuanBuy70, name: '早市特惠', icon: 'morningOffer', way: eGetWay.DyOneYuanBuy436 },
  { fnId: eFnId.DyOneYuanBuy71, name: '夜市特惠', icon: 'eveningOffer', way: eGetWay.DyOneYuanBuy437 },
];

export const FunctionOpenRef = [
  ...icons.map(({ fnId, name, icon, way }, index) =>
    stands(fnId, { ...offer, name, icon, order: 50 + index, getWayRefId: way }),
  ),
  stands(eFnId.dyOneYuanBuy, { name: '一元特惠', order: 1, wxGameHide: 1 }),
  stands(eFnId.dyLimitBuyGift, { name: '限购礼包', order: 2, wxGameHide: 1 }),
];

export const GetAwayRef: Jump[] = [
  ...icons,
  { fnId: eFnId.dyOneYuanBuy, name: '一元特惠', way: eGetWay.DyOneYuanBuy },
  { fnId: eFnId.dyLimitBuyGift, name: '限购礼包', way: eGetWay.DyLimitBuy },
].map(({ fnId, name, way }) => ({ id: way, name, jumpClass: fnId, showJump: 1 }));

export const ResultCodeRef: Result[] = [{ refId: 2102, tip: 'VIP等级不足' }];
