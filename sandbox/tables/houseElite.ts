/**
 * Data tables of the club where players claim rewards for their payments. Some of its tabs are locked until the player
 * has paid enough.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';

const parentId = eFnId.HouseElite;

export const FunctionOpenRef = [
  stands(eFnId.HouseElite, {
    ...offer,
    name: '贵客雅集',
    icon: 'HouseElite',
    order: 65,
    getWayRefId: eGetWay.HouseElite,
  }),
  stands(eFnId.HouseEliteAccountbookSub, { parentId, name: '贵客账本', order: 1 }),
  stands(eFnId.HouseEliteClothing, { parentId, name: '贵客锦衣', order: 2, cumulativeCharge: 6 }),
  stands(eFnId.HouseEliteHaoli, { parentId, name: '贵客厚礼', order: 3, cumulativeCharge: 30 }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.HouseElite, name: '贵客雅集', jumpClass: eFnId.HouseElite, showJump: 1 },
];
