/** Data tables of limited-time goals (限时活动): players claim rewards for what they gain or spend within some days. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.limitActivity, {
    parentId: eFnId.welfare,
    name: '限时活动',
    order: 35,
    getWayRefId: eGetWay.LIMIT_TIME_ACTIVTY,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.LIMIT_TIME_ACTIVTY, name: '限时活动', jumpClass: eFnId.limitActivity, showJump: 1 },
];
