/** Data tables of online time rewards (在线奖励), which players claim for the time spent in the game today. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { OnlinerewardsRef as Row } from '../../src/model/onlineRewards/OnlinerewardsRefMgr';
import { event, stands } from './support/functions';
import { hints } from './support/guideRows';
import { mainTask } from './support/taskRow';

/**
 * The button and the jump share `eGetWay.Onlinerewards`, and the main task names it too.
 * `MainTaskRef` must stay above `GuideNewRef`, which is computed from it while the module loads.
 * The reward rows come from `marks`.
 */
export const FunctionOpenRef = [
  stands(eFnId.Onlinerewards, {
    ...event,
    name: '在线奖励',
    icon: 'onlineRewards',
    order: 12,
    getWayRefId: eGetWay.Onlinerewards,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.Onlinerewards, name: '在线奖励', jumpClass: eFnId.Onlinerewards, showJump: 1 },
];

export const MainTaskRef = [
  mainTask(10761, '忙了这许久，去领一份在线奖励', { type: 'onlineReward', target: 1 }, eGetWay.Onlinerewards),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid193);

const marks: readonly (readonly [minutes: number, reward: string])[] = [
  [5, '1_100005_200'],
  [10, '1_200002_3'],
  [20, '1_100002_20'],
  [30, '1_200118_1'],
  [45, '1_200011_2'],
  [60, '1_100002_40'],
  [90, '1_200010_1'],
  [120, '1_200118_2'],
];

/**
 * Ids follow the position in `marks`: the third entry, 20 minutes, gets `refId` 3 and the text
 * 在线20分钟. Inserting a mark before the end therefore shifts the ids of all later rows; appending
 * one keeps them.
 */
export const OnlinerewardsRef: Row[] = marks.map(([onlineminute, reward], index) => ({
  refId: index + 1,
  onlineminute,
  vipLevel: 1,
  reward,
  desc: `在线${onlineminute}分钟`,
}));
