/**
 * Data tables of mystery boxes (奇趣盲盒), of which players open one a day for free: the button on the city screen, and the
 * rules. The rewards are in `support/puckyRound.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eSysType } from '../../src/core/defs/eSysType';
import { sellingEvent, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.Pucky, { ...sellingEvent, name: '奇趣盲盒', icon: 'pucky', order: 43, getWayRefId: eGetWay.PUCKY }),
];

export const GetAwayRef: Jump[] = [{ id: eGetWay.PUCKY, name: '奇趣盲盒', jumpClass: eFnId.Pucky, showJump: 1 }];

export const ResultCodeRef: Result[] = [{ refId: 6061, tip: '所有盲盒都已开启' }];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.pucky,
    desc: '开盒_每日免费开一盒，每充值1元另得一次。_一轮十二盒，开尽便进入下一轮，好礼更丰。<br><br>次数_未用的次数保留至活动结束。',
  },
];
