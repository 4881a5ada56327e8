/**
 * Data tables of the diamond spending rewards. They only add the feature's button to the city screen: the rewards are
 * in `sandbox/game/features/diamondConsume.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { event, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.DiamondConsume, {
    ...event,
    name: '千金散尽',
    icon: 'DiamondConsume',
    order: 52,
    getWayRefId: eGetWay.DiamondConsume,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.DiamondConsume, name: '千金散尽', jumpClass: eFnId.DiamondConsume, showJump: 1 },
];
