/** Data tables of pet egg gifts (万宠相送), which players claim at certain levels. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { SendWanChongRef as Row } from '../../src/model/sendWanChong/SendWanChongRefMgr';
import { event, stands } from './support/functions';
import { stack } from './support/stacks';

export const FunctionOpenRef = [
  stands(eFnId.SendWanChong, {
    ...event,
    name: '万宠相送',
    icon: 'petGift',
    order: 5,
    getWayRefId: eGetWay.SendWanChong,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.SendWanChong, name: '万宠相送', jumpClass: eFnId.SendWanChong, showJump: 1 },
];

/**
 * Keep the levels ascending and add new steps at the end, because the position of a step becomes
 * its id. A step inserted in the middle would renumber all later ones. The ten steps add up to 40
 * eggs.
 */
const ladder: readonly (readonly [level: number, eggs: number])[] = [
  [10, 1],
  [12, 1],
  [14, 2],
  [16, 2],
  [18, 3],
  [20, 3],
  [25, 5],
  [30, 5],
  [40, 8],
  [50, 10],
];

/**
 * The eggs are given as `PET_TICKET` items. For example, the sixth step, level 20 with 3 eggs,
 * becomes row 6 with a stack of 3 tickets.
 */
export const SendWanChongRef: Row[] = ladder.map(([requirementLevel, eggs], index) => ({
  refId: index + 1,
  requirementLevel,
  reward: stack(eItem.PET_TICKET, eggs),
}));

export const ResultCodeRef: Result[] = [{ refId: 2531, tip: '角色等级还不够' }];
