/**
 * Data tables of the payment multiplier (充值扭蛋), where players draw a ball that multiplies the diamonds of their next
 * payment: its button on the city screen, and its rules.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eSysType } from '../../src/core/defs/eSysType';
import { offer, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.rechargeEgg, {
    ...offer,
    name: '充值扭蛋',
    icon: 'rechargeEgg',
    order: 41,
    getWayRefId: eGetWay.RECHARGE_EGG,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.RECHARGE_EGG, name: '充值扭蛋', jumpClass: eFnId.rechargeEgg, showJump: 1 },
];

export const ResultCodeRef: Result[] = [
  { refId: 6101, tip: '先用掉手中的扭蛋吧' },
  { refId: 6102, tip: '扭蛋已经抽完了' },
  { refId: 6103, tip: '充值后才能领取' },
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.rechargeEgg,
    desc: '充值扭蛋_抽出一枚扭蛋，上面的倍数用于随后的一次充值。_充值后回到此处，领取多得的钻石。<br><br>更换扭蛋_不满意机中的倍数，可以整机更换；每日前几次免费，其后需要钻石。',
  },
];
