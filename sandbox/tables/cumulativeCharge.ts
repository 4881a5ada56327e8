/**
 * Data tables that add the button for the total payment rewards (累充豪礼) to the city screen. Players claim these rewards
 * for the sum of their payments during an activity.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

const way = eGetWay.DyCumulativeCharge;

export const FunctionOpenRef = [
  stands(eFnId.DyCumulativeCharge, {
    ...offer,
    name: '累充豪礼',
    icon: 'cumulativeCharge',
    order: 45,
    getWayRefId: way,
  }),
];

export const GetAwayRef: Jump[] = [{ id: way, name: '累充豪礼', jumpClass: eFnId.DyCumulativeCharge, showJump: 1 }];
