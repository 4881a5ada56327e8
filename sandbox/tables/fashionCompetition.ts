/** Data tables of the fashion competition. Each week, players enter an outfit for a theme and vote for others. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import type { FashionCompetitionRef as Settings } from '../../src/model/fashionCompetition/FashionCompetitionRefMgr';
import type { FashionCompetitionRoundRef as Round } from '../../src/model/fashionCompetition/FashionCompetitionRoundRefMgr';
import { event, stands } from './support/functions';
import { hints } from './support/guideRows';
import { item } from './support/itemRows';
import { mainTask } from './support/taskRow';

/**
 * Provides the rows for a weekly contest: its entry points, a task with a guide hint, the vote
 * item, the settings, the rules text, the rounds and the error messages. The button, the jump
 * entry and the task share one eGetWay id. The rounds aren't written out but generated from a
 * short list of themes that repeats.
 */
export const FunctionOpenRef = [
  stands(eFnId.FashionCompetition, {
    ...event,
    name: '时装大赛',
    icon: 'fashionCompetition',
    order: 21,
    getWayRefId: eGetWay.FashionCompetition,
  }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.FashionCompetition, name: '时装大赛', jumpClass: eFnId.FashionCompetition, showJump: 1 },
];

export const MainTaskRef = [
  mainTask(10801, '时装大赛正在评选，递上您的穿搭', { type: 'compete', target: 1 }, eGetWay.FashionCompetition),
];

/**
 * Built from the task rows above, so MainTaskRef must be defined first.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid198);

export const ItemRef: Item[] = [
  item(eItem.FASHION_COMPETITION_LIKE_COUNT, '赞花', '投给中意的穿搭，每隔一阵便又开一朵。', 3),
];

/**
 * The rules text below also tells players that 10 votes earn a reward, so change likeRewardCount
 * and that text together.
 */
export const FashionCompetitionRef: Settings[] = [
  {
    refId: 1,
    likeTime: 0,
    likeTime2: 0,
    likeRewardCount: 10,
    friendLikeLimit: 3,
    thanking: '多谢抬爱，愿君也有好春光！',
  },
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.clothingActivity,
    desc: '参赛_每周一换新的主题，递上合宜的穿搭即可参赛。_再换一身，得赞从头计起。<br><br>点赞_每回从两身穿搭里挑一身，用去1朵赞花；每满10次，可领一份谢礼。_好友的穿搭每日另可点赞。<br><br>排行_得赞越多，名次越高。',
  },
];

/** Themes of the competition, each with the id of an outfit contest that defines which styles fit the theme. */
const themes = [
  ['春日游园', 1],
  ['月下清歌', 7],
  ['长街灯影', 3],
  ['雪夜围炉', 6],
  ['江湖快意', 5],
  ['书院晨读', 2],
  ['海棠花宴', 4],
  ['水乡行舟', 8],
] as const;
/** Number of weeks that have a theme. Each week is one round of the competition. */
const ROUNDS = 104;

/**
 * Gives each week one row, with refId counting from 1 to 104. The table ends there, so later weeks
 * need a higher ROUNDS.
 */
export const FashionCompetitionRoundRef: Round[] = Array.from({ length: ROUNDS }, (_, index) => {
  // The remainder restarts the list after its eight themes: index 8 (refId 9) gets the first theme
  // again, and index 103 (refId 104) gets the last. Adding or moving a theme shifts the themes of
  // existing rounds.
  const [title, clothingStageRefId] = themes[index % themes.length];
  return { refId: index + 1, title, open: 1, clothingStageRefId };
});

export const ResultCodeRef: Result[] = [
  { refId: 7201, tip: '没有这位参赛者' },
  { refId: 7202, tip: '请等下一组穿搭' },
  { refId: 7203, tip: '今日已经赞过她了' },
  { refId: 7204, tip: '点赞次数还不够' },
  { refId: 7205, tip: '今日好友点赞已用完' },
  { refId: 7206, tip: '投票还没有开始' },
];
