/**
 * Data tables of the seven-day festival (七日庆典), where players do each day's tasks for points that unlock a suit: its
 * button on the city screen, its points and its rules. The tasks and rewards are in `support/sevenDays.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { event, stands } from './support/functions';
import { item } from './support/itemRows';

export const FunctionOpenRef = [
  stands(eFnId.sevenDayActivity, {
    ...event,
    name: '七日庆典',
    icon: 'sevenDayActivity',
    order: 12,
    getWayRefId: eGetWay.SEVEN_DAY_ACTIVITY,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.SEVEN_DAY_ACTIVITY, name: '七日庆典', jumpClass: eFnId.sevenDayActivity, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(eItem.SEVEN_DAY_ACTIVITY_SCORE, '庆典积分', '七日庆典中积满即可换取霓裳，活动结束后清空。', 4, {
    obtainMethod: [eGetWay.SEVEN_DAY_ACTIVITY],
  }),
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.sevenDayActivity,
    desc: '七日庆典_每日零点开启新一天的任务与礼包，往日的任务仍可继续。_庆典期间所做的都算数。<br><br>庆典积分_完成任务、购买礼包可得积分，积满即可领取霓裳部件。_第七日结束后任务停止，奖励可再领两日，随后积分清空。',
  },
];
