/** Data tables of the first-payment packs, which players can buy only once: their button on the city screen. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.dyFirstCharge, {
    ...offer,
    name: '首充豪礼',
    icon: 'firstCharge',
    order: 30,
    getWayRefId: eGetWay.DyFirstRecharge,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.DyFirstRecharge, name: '首充豪礼', jumpClass: eFnId.dyFirstCharge, showJump: 1 },
];
