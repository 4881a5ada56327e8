/**
 * Data tables of the scratch gift (刮刮有礼). Its button appears after the first payment, when the player can claim the
 * gift.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { StartScratchRechargeGiftRef as Gift } from '../../src/model/startScratch/StartScratchRechargeGiftRefMgr';
import { offer, stands } from './support/functions';

const { StartScratchRechargeGift: fnId } = eFnId;

export const FunctionOpenRef = [
  stands(fnId, {
    ...offer,
    name: '刮刮有礼',
    icon: 'StartScratchRechargeGift',
    order: 57,
    getWayRefId: eGetWay.StartScratchRechargeGift,
    openCondition: { type: 'pay', target: 1, condition: 11 },
    desc: '角色等级11级，任意充值后开启',
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.StartScratchRechargeGift, name: '刮刮有礼', jumpClass: fnId, showJump: 1 },
];

export const StartScratchRechargeGiftRef: Gift[] = [{ refId: 1, reward: '1_200118_3,1_100002_100,1_200012_1' }];
