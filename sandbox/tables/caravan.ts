/**
 * Data tables that switch on the travelling merchant and the activity pop-up, and add the merchant's button to the city
 * screen.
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
