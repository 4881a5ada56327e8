/**
 * Data tables that switch on two features: the travelling merchant, who sells different packs each day, and the pop-up
 * that shows current activities after the login.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.limitCaravan, {
    ...offer,
    name: '远方商队',
    icon: 'caravan',
    order: 45,
    getWayRefId: eGetWay.LIMIT_CARAVAN,
  }),
  stands(eFnId.activityPump),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.LIMIT_CARAVAN, name: '远方商队', jumpClass: eFnId.limitCaravan, showJump: 1 },
];
