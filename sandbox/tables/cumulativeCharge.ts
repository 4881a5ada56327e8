/**
 * Data tables of the total payment rewards, which players claim for all payments during an activity. They only add the
 * feature's button to the city screen.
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
