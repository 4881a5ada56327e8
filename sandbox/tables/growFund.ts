/**
 * Data tables of the growth fund, which players buy once to get a reward for each goal: its button on the city screen.
 * The rewards are in `support/growFunds.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { offer, stands } from './support/functions';
import { hints } from './support/guideRows';
import { mainTask } from './support/taskRow';

export const FunctionOpenRef = [
  stands(eFnId.growFund, {
    ...offer,
    name: '成长基金',
    icon: 'growFund',
    order: 14,
    getWayRefId: eGetWay.Cheng_Zhang_Ji_Jing,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.Cheng_Zhang_Ji_Jing, name: '成长基金', jumpClass: eFnId.growFund, showJump: 1 },
];

export const MainTaskRef = [
  mainTask(10931, '成长基金随角色等级送礼，先领一份免费的', { type: 'fund', target: 1 }, eGetWay.Cheng_Zhang_Ji_Jing),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid199);
