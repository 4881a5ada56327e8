/** The main task's stops at the talents: each comes with the function that opens then, and she has what its first use takes. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { MainTaskRef as Task } from '../../src/model/task/MainTaskRefMgr';
import { hints } from './support/guideRows';

/** Coins for 20 seconds, and what every main task brings. */
const bringing = (coins: number, more = '') =>
  `1_${eItem.DOLLAR}_${coins},1_${eItem.GOLD}_250,1_${eItem.DIAMONDS}_30,1_100009_5,1_${eItem.RENOWN}_60${more}`;

const staff = String(eGetWay.TALENT);

export const GetAwayRef: Way[] = [{ id: eGetWay.Zodiac, name: '生肖守护', jumpClass: eFnId.Zodiac, showJump: 1 }];

export const MainTaskRef: Task[] = [
  {
    id: 10140,
    desc: '药香满院，给门客服下3份良药',
    finishCondition: { type: 'nurture', target: 3 },
    reward: bringing(240),
    targetLocation: staff,
  },
  {
    id: 10161,
    desc: '门客图鉴开卷了，为1位门客添上画像',
    finishCondition: { type: 'book', target: 1 },
    reward: bringing(370),
    targetLocation: staff,
  },
  {
    id: 10225,
    desc: '罗千帆天资过人：助他进修，再点亮1颗潜能之星',
    finishCondition: { type: 'awaken', target: 1 },
    reward: bringing(570, `,1_${eItem.ZhaoMuQuan}_1`),
    targetLocation: staff,
  },
  {
    id: 10265,
    desc: '带上拜帖去君山会，拜访越溪的黎锦娘',
    finishCondition: { type: 'visit', target: 1 },
    reward: bringing(700),
    targetLocation: String(eGetWay.Global_Talent),
  },
  {
    // A stall is taken by six.
    id: 10360,
    desc: '就快能摆摊了，守摊要六位门客：去招满6位',
    finishCondition: { type: 'talents', target: 6 },
    reward: bringing(1_200),
    targetLocation: String(eGetWay.TalentRecruit),
  },
  {
    id: 10620,
    desc: '生肖守护已开，点亮1处星位',
    finishCondition: { type: 'zodiac', target: 1 },
    reward: bringing(2_000),
    targetLocation: String(eGetWay.Zodiac),
  },
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid56, {
  10140: [CGuideUid.uid56, CGuideUid.uid143, CGuideUid.uid144],
  10161: CGuideUid.uid208,
  10225: CGuideUid.uid209,
  10265: CGuideUid.uid111,
  10360: CGuideUid.uid53,
  10620: CGuideUid.uid214,
});
