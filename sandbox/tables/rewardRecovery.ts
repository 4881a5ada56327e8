/**
 * Data tables of missed rewards (奖励找回), which players can still claim some days later: the button on the city screen,
 * and the rules. On the server, each feature decides which of its rewards a player has missed.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eSysType } from '../../src/core/defs/eSysType';
import { event, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.rewardRecovery, {
    ...event,
    name: '奖励找回',
    icon: 'rewardRecovery',
    order: 4,
    getWayRefId: eGetWay.rewardRecovery,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.rewardRecovery, name: '奖励找回', jumpClass: eFnId.rewardRecovery, showJump: 1 },
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.rewardRecovery,
    desc: '找回奖励_忙起来忘了领的每日奖励，次日起可以在这里一次找回。_只保留最近3天的奖励，过时不候。<br><br>可找回的奖励_每日任务的活跃宝箱、在线奖励、名士速递。',
  },
];
