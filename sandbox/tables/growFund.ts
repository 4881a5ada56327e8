/** The grow funds' door in the city. What they bring stands in `support/growFunds.ts`. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { MainTaskRef as MainTask } from '../../src/model/task/MainTaskRefMgr';
import { offer, stands } from './support/functions';
import { hints } from './support/guideRows';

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

export const MainTaskRef: MainTask[] = [
  {
    id: 10325,
    desc: '成长基金步步有礼，先领一份免费的',
    finishCondition: { type: 'fund', target: 1 },
    reward: '1_100001_900,1_100005_250,1_100002_30,1_100009_5,1_100004_60',
    targetLocation: String(eGetWay.Cheng_Zhang_Ji_Jing),
  },
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid199);
