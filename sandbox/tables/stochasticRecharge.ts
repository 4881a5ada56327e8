/**
 * Data tables that add a button for the daily payment goal (今日豪礼) to the city screen. Players who pay a certain sum
 * today get a reward. The rewards are in `sandbox/game/features/stochasticRecharge.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.StochasticRecharge, {
    ...offer,
    name: '今日豪礼',
    icon: 'StochasticRecharge',
    order: 58,
    getWayRefId: eGetWay.StochasticRecharge,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.StochasticRecharge, name: '今日豪礼', jumpClass: eFnId.StochasticRecharge, showJump: 1 },
];
