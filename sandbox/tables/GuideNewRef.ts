/** Sample guide: the opening story, a first walk around the city, and hints where main tasks are done. */
import type { GuideNewRef as Row } from '../../src/core/config/GuideNewRef';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { EGuideSkip } from '../../src/core/defs/EGuideSkip';
import { EGuideTipLayout } from '../../src/core/defs/EGuideTipLayout';
import { EGuideTips } from '../../src/core/defs/EGuideTips';
import { EGuideTrigger } from '../../src/core/defs/EGuideTrigger';
import { EnumGuideType } from '../../src/core/defs/EnumGuideType';
import { eGetWay } from '../../src/core/defs/eGetWay';

const step = {
  must: 0,
  exeCount: 1,
  skipType: EGuideSkip.MaskAndNoSkip,
  tipType: EGuideTips.Dialog,
  tipLayout: EGuideTipLayout.None,
  uiId: 0,
  triggerType: EGuideTrigger.GameInit,
  triggerId: 0,
  triggerState: 0,
  guideType: EnumGuideType.force,
  resetRefId: '',
};

const inCity = (text: string) => ({ name: 'MainCityView', text });

/** Every main task: where its "前往" leads, and the control there. */
const hints: readonly (readonly [taskId: number, place: eGetWay, uiId: number])[] = [
  [10001, eGetWay.BUILDING_2, CGuideUid.uid18],
  [10002, eGetWay.BUILDING_RECRUIT, CGuideUid.uid26],
  [10003, eGetWay.BUILDING_1, CGuideUid.uid49],
  [10004, eGetWay.TALENT, CGuideUid.uid56],
  [10005, eGetWay.MAINLINE, CGuideUid.uid13],
  [10006, eGetWay.Email, CGuideUid.uid190],
  [10007, eGetWay.HOME, CGuideUid.uid2],
  [10008, eGetWay.Email, CGuideUid.uid191],
  [10009, eGetWay.Diamond_Shop, CGuideUid.uid77],
  [10010, eGetWay.SOUL_MATE_GIFT1, CGuideUid.uid192],
  [10011, eGetWay.BUILDING_3, CGuideUid.uid18],
  [10012, eGetWay.BUILDING_1, CGuideUid.uid20],
  [10013, eGetWay.TalentRecruit, CGuideUid.uid53],
  [10014, eGetWay.MAINLINE, CGuideUid.uid205],
  [10015, eGetWay.BUILDING_2, CGuideUid.uid49],
  [10080, eGetWay.LeafEvent, CGuideUid.uid70],
  [10090, eGetWay.Daily_Task, CGuideUid.uid206],
  [10100, eGetWay.ACHIEVEMENT_TASK_VIEW, CGuideUid.uid216],
  [10110, eGetWay.BUILDING_4, CGuideUid.uid18],
  [10115, eGetWay.Yue_Qian_Dao, CGuideUid.uid201],
  [10120, eGetWay.MAINLINE, CGuideUid.uid205],
  [10140, eGetWay.TALENT, CGuideUid.uid56],
  [10142, eGetWay.Fu_Zhuan_Dian, CGuideUid.uid203],
  [10145, eGetWay.Onlinerewards, CGuideUid.uid193],
  [10147, eGetWay.TALENT, CGuideUid.uid56],
  [10160, eGetWay.MARKETING_VIEW, CGuideUid.uid194],
  [10165, eGetWay.IDENTITY_UPGRADE, CGuideUid.uid207],
  [10170, eGetWay.MAINLINE, CGuideUid.uid205],
  [10180, eGetWay.BUILDING_5, CGuideUid.uid18],
  [10185, eGetWay.arena, CGuideUid.uid68],
  [10190, eGetWay.TALENT, CGuideUid.uid208],
  [10200, eGetWay.CLOTHES_TARGET, CGuideUid.uid217],
  [10220, eGetWay.PET_LOTTERY, CGuideUid.uid195],
  [10225, eGetWay.TALENT, CGuideUid.uid209],
  [10230, eGetWay.MAINLINE, CGuideUid.uid205],
  [10240, eGetWay.Chat, CGuideUid.uid210],
  [10245, eGetWay.Friends, CGuideUid.uid196],
  [10250, eGetWay.rank, CGuideUid.uid202],
  [10260, eGetWay.MAINLINE, CGuideUid.uid205],
  [10265, eGetWay.Global_Talent, CGuideUid.uid111],
  [10270, eGetWay.INTERACT_TARGET, CGuideUid.uid200],
  [10320, eGetWay.BUILDING_6, CGuideUid.uid18],
  [10325, eGetWay.Cheng_Zhang_Ji_Jing, CGuideUid.uid199],
  [10330, eGetWay.EenterGame, CGuideUid.uid215],
  [10335, eGetWay.Bargain, CGuideUid.uid64],
  [10340, eGetWay.IDENTITY_UPGRADE, CGuideUid.uid207],
  [10350, eGetWay.Yuan_You_Tian_Ding, CGuideUid.uid98],
  [10365, eGetWay.FASHION_SHOW, CGuideUid.uid197],
  [10400, eGetWay.MAINLINE, CGuideUid.uid205],
  [10450, eGetWay.MAINLINE, CGuideUid.uid205],
  [10455, eGetWay.COLOURED_GLAZE, CGuideUid.uid211],
  [10515, eGetWay.Climbing, CGuideUid.uid212],
  [10530, eGetWay.FashionCompetition, CGuideUid.uid198],
  [10550, eGetWay.MAINLINE, CGuideUid.uid205],
  [10570, eGetWay.SoulmateMeetCard, CGuideUid.uid213],
  [10600, eGetWay.mihui_MY, CGuideUid.uid157],
  [10610, eGetWay.DesignWorkshop, CGuideUid.uid161],
  [10800, eGetWay.MAINLINE, CGuideUid.uid205],
  [10990, eGetWay.Zodiac, CGuideUid.uid214],
];

export const GuideNewRef: Row[] = [
  // Whoever has it behind her comes to the city at once.
  { ...step, refId: 110, group: 1, order: 1, tipType: EGuideTips.None, exeInfo: { external: 'GuideExeAnimationBO' } },

  {
    ...step,
    refId: 201,
    group: 2,
    order: 1,
    uiId: CGuideUid.uid103,
    exeInfo: inCity('掌柜的，恭喜商号开张！先去城坊走一走，认认路。'),
  },
  { ...step, refId: 203, group: 2, order: 3, uiId: CGuideUid.uid1, exeInfo: inCity('累了，就回家园歇歇脚。') },
  {
    ...step,
    refId: 204,
    group: 2,
    order: 4,
    uiId: CGuideUid.uid102,
    must: 1,
    exeInfo: inCity('生意都在商街：铺子时时进账，您多来照看。祝掌柜的财源广进！'),
  },
  { ...step, refId: 205, group: 2, order: 5, uiId: CGuideUid.uid28, exeInfo: inCity('接下来该做什么，这里都写着。') },

  // One tap beside it ends a hint.
  ...hints.map(([taskId, eventId, uiId]) => ({
    ...step,
    ...{ refId: taskId, group: taskId, order: 1, uiId },
    skipType: EGuideSkip.MaskAndSkip,
    tipType: EGuideTips.Finger,
    triggerType: EGuideTrigger.MainTaskEvent,
    guideType: EnumGuideType.skip,
    exeInfo: { taskId: String(taskId), eventId },
  })),
];

/** Steps that lead back into a group at a later login; in the city there is no way back to show. */
export const GuideNewAuxiliaryRef: Row[] = [];
