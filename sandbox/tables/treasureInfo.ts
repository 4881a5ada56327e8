/**
 * Data rows for the icon and the link that open the treasure packs (聚宝礼包), which players buy singly or all at once. The
 * packs themselves are in `sandbox/game/features/treasureInfo.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

const { TreasureInfo } = eGetWay;

export const FunctionOpenRef = [
  stands(eFnId.TreasureInfo, {
    ...offer,
    name: '聚宝礼包',
    icon: 'TreasureInfo',
    order: 53,
    getWayRefId: TreasureInfo,
  }),
];

export const GetAwayRef: Jump[] = [{ id: TreasureInfo, name: '聚宝礼包', jumpClass: eFnId.TreasureInfo, showJump: 1 }];
