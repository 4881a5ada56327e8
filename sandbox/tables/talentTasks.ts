/**
 * Main tasks about talents (staff members). Players get each task when they unlock the feature that it is about. By
 * then, they have enough items to use the feature once.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { hints } from './support/guideRows';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';

const staff = eGetWay.TALENT;

export const GetAwayRef: Way[] = [{ id: eGetWay.Zodiac, name: '生肖守护', jumpClass: eFnId.Zodiac, showJump: 1 }];

export const MainTaskRef = [
  mainTask(10016, '对手越来越强，空着的位子别浪费：让4位门客上阵', { type: 'onBattle', target: 4 }, staff),
  mainTask(10411, '药香满院，给门客服下3份良药', { type: 'nurture', target: 3 }, staff),
  mainTask(10791, '门客图鉴开卷了，为1位门客添上画像', { type: 'book', target: 1 }, staff),
  mainTask(
    10581,
    '罗千帆天资过人：助他进修，再点亮1颗潜能之星',
    { type: 'awaken', target: 1 },
    staff,
    stack(eItem.ZhaoMuQuan, 1),
  ),
  mainTask(10541, '带上拜帖去君山会，拜访越溪的黎锦娘', { type: 'visit', target: 1 }, eGetWay.Global_Talent),
  // Prepares players for the stalls (摆摊), which need a team of six talents (staff members).
  mainTask(10631, '摆摊要六位门客守着：去招满6位', { type: 'talents', target: 6 }, eGetWay.TalentRecruit),
  mainTask(10891, '生肖守护已开，点亮1处星位', { type: 'zodiac', target: 1 }, eGetWay.Zodiac),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid56, {
  10016: CGuideUid.uid189,
  10411: [CGuideUid.uid56, CGuideUid.uid143, CGuideUid.uid144],
  10791: CGuideUid.uid208,
  10581: CGuideUid.uid209,
  10541: CGuideUid.uid111,
  10631: CGuideUid.uid53,
  10891: CGuideUid.uid214,
});
