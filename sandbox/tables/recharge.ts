/** Recharging: its functions, the card for life, and why an order is refused. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { MonthlyCardRef as Card } from '../../src/core/config/MonthlyCardRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eMonthCardType } from '../../src/core/defs/eMonthCardType';
import { largeIcon, smallIcon, stands } from './support/functions';

const { RECHARGE_DIAMOND, SoulJadeRecharge, DyRechargeActivity, LifelongPrivilege } = eGetWay;

/** The recharge screen's tabs stand in this order, with the offers of `activityOffers.ts` before them. */
export const FunctionOpenRef = [
  stands(eFnId.dyRechargeActivity, { name: '充值有礼', order: 3 }),
  stands(eFnId.DyDailyRecharge),
  stands(eFnId.DySignInRecharge),
  stands(eFnId.diamondsRecharge, {
    ...smallIcon,
    name: '钻石充值',
    icon: 'recharge',
    order: 4,
    getWayRefId: RECHARGE_DIAMOND,
  }),
  stands(eFnId.SoulJadeRecharge, { name: '魂玉充值', order: 5 }),
  stands(eFnId.LifelongPrivilege, {
    ...largeIcon,
    name: '终身特权',
    icon: 'lifelongPrivilege',
    order: 46,
    getWayRefId: LifelongPrivilege,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: RECHARGE_DIAMOND, name: '充值', jumpClass: eFnId.diamondsRecharge, showJump: 1 },
  { id: SoulJadeRecharge, name: '魂玉充值', jumpClass: eFnId.SoulJadeRecharge, showJump: 1 },
  { id: DyRechargeActivity, name: '充值有礼', jumpClass: eFnId.dyRechargeActivity, showJump: 1 },
  { id: LifelongPrivilege, name: '终身特权', jumpClass: eFnId.LifelongPrivilege, showJump: 1 },
];

export const MonthlyCardRef: Card[] = [
  {
    refId: eMonthCardType.lifePrivilege,
    name: '终身特权卡',
    productId: 1201,
    days: 0,
    mainReward: '1_100002_980,1_1600003_1,1_1800003_1,1_1900003_1',
    desc: '一次开通，终身有效_立得980钻石_专属头像“金玉满堂”_专属气泡“描金笺”_专属称号“一诺千金”',
    effect: [],
  },
];

export const ResultCodeRef: Result[] = [{ refId: 2301, tip: '此商品现在不能购买' }];
