/**
 * Data tables that add a button for the benefit packs (限时福利) to the city screen. Players can buy some of these packs
 * only after others. The packs are in `sandbox/game/features/limitBenefits.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.LimitBene, { ...offer, name: '限时福利', icon: 'LimitBene', order: 57, getWayRefId: eGetWay.LimitBene }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.LimitBene, name: '限时福利', jumpClass: eFnId.LimitBene, showJump: 1 },
];
