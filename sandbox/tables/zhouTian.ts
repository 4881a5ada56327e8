/**
 * Data rows for the icon and the link that open the treasure tasks (周天进宝), where each task gives a reward once. The
 * tasks themselves are in `sandbox/game/features/zhouTian.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { event, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.ZhouTian, { ...event, name: '周天进宝', icon: 'ZhouTian', order: 45, getWayRefId: eGetWay.ZhouTian }),
];

export const GetAwayRef: Jump[] = [{ id: eGetWay.ZhouTian, name: '周天进宝', jumpClass: eFnId.ZhouTian, showJump: 1 }];
