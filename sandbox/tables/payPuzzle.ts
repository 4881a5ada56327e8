/**
 * Data tables that add a button for the payment puzzle (良辰拼图) to the city screen. Each day with a payment adds a piece
 * to a picture. The pictures are in `support/payPuzzles.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.PayPuzzle, { ...offer, name: '良辰拼图', icon: 'PayPuzzle', order: 66, getWayRefId: eGetWay.PayPuzzle }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.PayPuzzle, name: '良辰拼图', jumpClass: eFnId.PayPuzzle, showJump: 1 },
];
