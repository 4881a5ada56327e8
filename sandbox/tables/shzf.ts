/**
 * Data tables that add a button for the fortune festival (四海招福) to the city screen. Players do tasks and exchange items
 * there. The tasks and rewards are in `support/shzfRound.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.Shzf, { ...offer, name: '四海招福', icon: 'Shzf', order: 54, getWayRefId: eGetWay.Shzf }),
];

export const GetAwayRef: Jump[] = [{ id: eGetWay.Shzf, name: '四海招福', jumpClass: eFnId.Shzf, showJump: 1 }];
