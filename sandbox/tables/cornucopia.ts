/**
 * Data tables of the treasure pot, which collects diamonds until the player pays to take them out: its button on the
 * city screen, and error messages.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.Cornucopia, {
    ...offer,
    name: '聚宝盆',
    icon: 'cornucopia',
    order: 45,
    getWayRefId: eGetWay.Cornucopia,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.Cornucopia, name: '聚宝盆', jumpClass: eFnId.Cornucopia, showJump: 1 },
];

export const ResultCodeRef: Result[] = [
  { refId: 2311, tip: '激活后才能领取盆中的钻石' },
  { refId: 2312, tip: '盆中还没有钻石' },
];
