/** Data tables of the welcome gifts: some for every newcomer, and one for each of the first levels. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { EnterGameRewardsRef as Row } from '../../src/model/enterGame/EnterGameRewardsRefMgr';
import type { MainTaskRef as Task } from '../../src/model/task/MainTaskRefMgr';
import { event, stands } from './support/functions';
import { hints } from './support/guideRows';
import { mainTask } from './support/taskRow';

/**
 * Exports static rows that make the gift event reachable, give it a task and list its rewards. One
 * eGetWay id links the button, the jump entry and the main task, so these must agree. The guide
 * hint derives from the task rows, and the reward rows from the lists gifts and ladder.
 */
export const FunctionOpenRef = [
  stands(eFnId.EenterGame, {
    ...event,
    name: '进城贺礼',
    icon: 'enterGame',
    order: 9,
    getWayRefId: eGetWay.EenterGame,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.EenterGame, name: '进城贺礼', jumpClass: eFnId.EenterGame, showJump: 1 },
];

export const MainTaskRef: Task[] = [
  mainTask(10981, '每升一级都有贺礼，领满5份', { type: 'levelGifts', target: 5 }, eGetWay.EenterGame),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid215);

const gifts = [
  '1_100002_30,1_100005_200,1_200118_1',
  '1_200002_5,1_200011_1,1_200127_2',
  '1_200069_2,1_200067_5,1_100002_20',
];

const ladder: readonly (readonly [level: number, reward: string])[] = [
  [4, '1_200118_1'],
  [5, '1_200002_5'],
  [6, '1_100002_30'],
  [7, '1_200010_1'],
  [8, '1_200011_2'],
  [9, '1_200118_2'],
  [10, '1_100002_60'],
  [11, '1_200128_2'],
  [12, '1_200118_3'],
];

/**
 * Ids come from list positions: gifts take refId and row 1 to 3, and ladder entries take refId 4
 * to 12, all in row 4. Level 7, at index 3, gets refId 7 and order 4. A fourth gift would collide
 * with refId 4 unless both offsets change.
 */
export const EnterGameRewardsRef: Row[] = [
  ...gifts.map((reward, index) => ({ refId: index + 1, row: index + 1, order: index + 1, level: 1, reward })),
  ...ladder.map(([level, reward], index) => ({ refId: index + 4, row: 4, order: index + 1, level, reward })),
];
