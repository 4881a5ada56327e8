/**
 * Data tables of the seven-day festival (七日庆典). Each day has two tabs of tasks and one of packs. Tasks and packs give
 * points, which unlock a suit.
 */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type {
  SevenDayActiveRewardRef,
  SevenDayGoalShopRef,
  SevenDayGoalTaskRef,
  SevenDayGoalTypeRef,
} from '../../../src/model/sevenDayActivity/sevenDayTables';
import type { Condition, Kind } from '../../game/conditions';
import { suitsOfClothes } from './garments';
import { stack, stacks } from './stacks';

/**
 * Turns lists of days into the tables of complete festivals. `opening` describes the first
 * festival, and `returning` reuses its daily tasks and packs with other themes and tasks.
 * `festival` then numbers the rows, adds points to each reward and ties the point thresholds to
 * the garments of one suit. It returns the tasks twice: once with their conditions for progress
 * checks, and once as plain table rows.
 */
const points = (count: number) => stack(eItem.SEVEN_DAY_ACTIVITY_SCORE, count);

/**
 * The kind and the target together form the finish condition. Points are not part of `reward`
 * here, because `festival` appends them.
 */
type Task = readonly [desc: string, kind: Kind, target: number, way: eGetWay, reward: string];
/**
 * `worth` and `price` are both in diamonds. They become the original and the real price, so
 * `worth` should be the higher one. `limit` is how many times a player can buy the pack.
 */
type Pack = readonly [name: string, limit: number, worth: number, price: number, reward: string];

interface DayOfRound {
  /** Title of the tab that lists `tasks`. The screen has three tabs for each day: `daily`, `tasks` and `packs`. */
  theme: string;
  /**
   * Tasks of the first tab, made by `chores` with the number of the day.
   */
  daily: readonly Task[];
  /**
   * Tasks of the second tab. Their order determines their ids.
   */
  tasks: readonly Task[];
  /**
   * Packs of the third tab. Points come with them too, but fewer than with a task.
   */
  packs: readonly Pack[];
}

const { BUILDING_RECRUIT, BUILDING_EXTENSION, BUILDING_1, mainShop, MARKETING_VIEW, LeafEvent, MAINLINE } = eGetWay;
const { TALENT, TalentRecruit, DressUp, Fu_Zhuan_Dian, SOUL_MATE_GIFT1, Yuan_You_Tian_Ding } = eGetWay;
const { Daily_Task, Yue_Qian_Dao, RENOWN_PATH, PET_LOTTERY, PetBag, DIAMOND_WISH, arena, rank } = eGetWay;

/** Tasks that return on each day of the festival, with slightly higher targets. */
const chores = (day: number): Task[] => [
  [`累计登录${day}天`, 'loginDay', day, Daily_Task, '1_100002_20'],
  [`为店铺招募${20 * day}位伙计`, 'hire', 20 * day, BUILDING_RECRUIT, '1_100005_300'],
  [`接待${10 * day}位访客`, 'visitor', 10 * day, LeafEvent, '1_200002_5'],
  [`扩建店铺${2 * day}次`, 'extend', 2 * day, BUILDING_EXTENSION, '1_200002_8'],
];

/** Days of the first festival, which takes place when the server is new. */
const opening: readonly DayOfRound[] = [
  {
    theme: '初开门面',
    daily: chores(1),
    tasks: [
      ['角色等级达到8级', 'level', 8, RENOWN_PATH, '1_100002_30'],
      ['通关6个剧情关卡', 'story', 6, MAINLINE, '1_200118_1'],
      ['举办庆典2次', 'firework', 2, MARKETING_VIEW, '1_200011_1'],
      ['福利签到1次', 'signIn', 1, Yue_Qian_Dao, '1_100005_300'],
    ],
    packs: [
      ['开张小礼', 1, 180, 60, '1_200118_1,1_100005_800'],
      ['扩建锦盒', 3, 160, 80, '1_200002_40'],
    ],
  },
  {
    theme: '招贤纳士',
    daily: chores(2),
    tasks: [
      ['招募门客15次', 'recruit', 15, TalentRecruit, '1_200118_2'],
      ['门客累计升级60次', 'train', 60, TALENT, '1_100005_800'],
      ['为门客培养5次', 'nurture', 5, TALENT, '1_200069_3'],
      ['门客总势力达到1200', 'power', 1_200, TALENT, '1_100002_40'],
    ],
    packs: [
      ['招贤锦囊', 2, 300, 180, '1_200118_3'],
      ['历练锦囊', 3, 200, 90, '1_100005_3000'],
    ],
  },
  {
    theme: '声名渐起',
    daily: chores(3),
    tasks: [
      ['通关12个剧情关卡', 'story', 12, MAINLINE, '1_200118_2'],
      ['挑战换装关卡3次', 'contest', 3, MAINLINE, '1_200067_3'],
      ['角色等级达到12级', 'level', 12, RENOWN_PATH, '1_100002_50'],
      ['举办庆典8次', 'firework', 8, MARKETING_VIEW, '1_200011_2'],
    ],
    packs: [
      ['银钱锦盒', 3, 200, 100, '1_200011_5'],
      ['庆典花篮', 2, 160, 70, '1_200127_5,1_200128_2'],
    ],
  },
  {
    theme: '知己相逢',
    daily: chores(4),
    tasks: [
      ['给知己送礼10次', 'gift', 10, SOUL_MATE_GIFT1, '1_200127_3'],
      ['与知己相遇5次', 'date', 5, Yuan_You_Tian_Ding, '1_200023_2'],
      ['招募门客30次', 'recruit', 30, TalentRecruit, '1_200118_3'],
      ['接待50位访客', 'visitor', 50, LeafEvent, '1_100005_800'],
    ],
    packs: [
      ['知己香囊', 2, 240, 120, '1_200128_5,1_200023_2'],
      ['招贤锦囊', 2, 300, 180, '1_200118_3'],
    ],
  },
  {
    theme: '霓裳满箱',
    daily: chores(5),
    tasks: [
      ['拥有75件服饰', 'clothes', 75, Fu_Zhuan_Dian, '1_200068_3'],
      ['保存新的装扮5次', 'dress', 5, DressUp, '1_100005_500'],
      ['挑战换装关卡8次', 'contest', 8, MAINLINE, '1_200067_5'],
      ['添置10件店铺家具', 'furnish', 10, BUILDING_1, '1_100002_50'],
    ],
    packs: [
      ['裁衣锦盒', 3, 200, 100, '1_200067_8,1_200068_8'],
      ['银钱锦盒', 3, 200, 100, '1_200011_5'],
    ],
  },
  {
    theme: '车马灵宠',
    daily: chores(6),
    tasks: [
      ['孵化3只灵宠', 'hatch', 3, PET_LOTTERY, '1_200115_30'],
      ['灵宠总势力达到300', 'petPower', 300, PetBag, '1_200116_2'],
      ['为门客配上4辆座驾', 'drive', 4, TALENT, '1_200009_50'],
      ['门客累计升级200次', 'train', 200, TALENT, '1_100005_2000'],
    ],
    packs: [
      ['车马锦盒', 3, 200, 100, '1_200009_100,1_200010_3'],
      ['灵宠锦盒', 3, 200, 100, '1_200115_80,1_200116_3'],
    ],
  },
  {
    theme: '名满都城',
    daily: chores(7),
    tasks: [
      ['角色等级达到16级', 'level', 16, RENOWN_PATH, '1_100002_100'],
      ['通关18个剧情关卡', 'story', 18, MAINLINE, '1_200118_5'],
      ['门客总势力达到2500', 'power', 2_500, TALENT, '1_100002_80'],
      ['每分钟收入达到8000铜钱', 'income', 8_000, mainShop, '1_200011_5'],
    ],
    packs: [
      ['盛典锦盒', 2, 600, 360, '1_200118_6,1_100005_3000'],
      ['扩建锦盒', 5, 160, 80, '1_200002_40'],
    ],
  },
];

/**
 * Tasks of later festivals. Only progress during the festival counts, otherwise players with high levels would complete
 * many tasks immediately.
 */
const tasksOfReturn: readonly (readonly [theme: string, tasks: readonly Task[]])[] = [
  [
    '重整旗鼓',
    [
      ['举办庆典3次', 'firework', 3, MARKETING_VIEW, '1_200011_1'],
      ['为门客升级40次', 'train', 40, TALENT, '1_100005_800'],
      ['在许愿树下许愿3次', 'wish', 3, DIAMOND_WISH, '1_100002_30'],
      ['福利签到1次', 'signIn', 1, Yue_Qian_Dao, '1_100005_300'],
    ],
  ],
  [
    '广纳贤才',
    [
      ['招募门客15次', 'recruit', 15, TalentRecruit, '1_200118_2'],
      ['为门客培养10次', 'nurture', 10, TALENT, '1_200069_3'],
      ['为门客升级100次', 'train', 100, TALENT, '1_100005_1500'],
      ['拜访榜首3次', 'worship', 3, rank, '1_100002_40'],
    ],
  ],
  [
    '以武会友',
    [
      ['在竞技场切磋10次', 'arenaFight', 10, arena, '1_200118_2'],
      ['在竞技场切磋20次', 'arenaFight', 20, arena, '1_200118_2'],
      ['举办庆典8次', 'firework', 8, MARKETING_VIEW, '1_200011_2'],
      ['为门客升级160次', 'train', 160, TALENT, '1_100005_2000'],
    ],
  ],
  [
    '知己重逢',
    [
      ['给知己送礼15次', 'gift', 15, SOUL_MATE_GIFT1, '1_200127_3'],
      ['与知己相遇15次', 'date', 15, Yuan_You_Tian_Ding, '1_200023_2'],
      ['招募门客30次', 'recruit', 30, TalentRecruit, '1_200118_3'],
      ['拜访榜首8次', 'worship', 8, rank, '1_100002_50'],
    ],
  ],
  [
    '新衣新客',
    [
      ['保存新的装扮8次', 'dress', 8, DressUp, '1_100005_500'],
      ['在许愿树下许愿10次', 'wish', 10, DIAMOND_WISH, '1_200067_5'],
      ['接待80位访客', 'visitor', 80, LeafEvent, '1_200002_20'],
      ['举办庆典12次', 'firework', 12, MARKETING_VIEW, '1_200011_3'],
    ],
  ],
  [
    '灵宠绕膝',
    [
      ['孵化5只灵宠', 'hatch', 5, PET_LOTTERY, '1_200115_60'],
      ['孵化10只灵宠', 'hatch', 10, PET_LOTTERY, '1_200116_3'],
      ['为门客升级300次', 'train', 300, TALENT, '1_100005_3000'],
      ['在竞技场切磋35次', 'arenaFight', 35, arena, '1_200118_3'],
    ],
  ],
  [
    '盛名不衰',
    [
      ['招募门客60次', 'recruit', 60, TalentRecruit, '1_200118_5'],
      ['接待150位访客', 'visitor', 150, LeafEvent, '1_100002_80'],
      ['在竞技场切磋50次', 'arenaFight', 50, arena, '1_100002_100'],
      ['举办庆典20次', 'firework', 20, MARKETING_VIEW, '1_200011_5'],
    ],
  ],
];

/**
 * Matches days by position, so `tasksOfReturn` needs an entry for each day of `opening`. A missing
 * one would throw while the module loads.
 */
const returning = opening.map((day, index): DayOfRound => {
  const [theme, tasks] = tasksOfReturn[index];
  // Only the theme and the second tab change. `daily` and `packs` are shared with the first
  // festival, so editing them there changes the later festivals as well.
  return { ...day, theme, tasks };
});

/**
 * The position is the tab's type, starting at 1. The empty name is deliberate: `name || theme`
 * replaces it with the theme of the day.
 */
const tabs = ['每日历练', '', '特惠礼包'];
/**
 * Type of the tab with packs. It must match the position of that tab in `tabs`, because the pack
 * rows refer to the tab by this number.
 */
const PACKS = 3;
/** Points that unlock each piece of the suit. Players who play every day get about one piece a day. */
const needs = [50, 120, 190, 270, 350, 430, 510];

/** Data row of a task, with the condition and the target that the server checks. */
export type SevenDayTask = SevenDayGoalTaskRef & { condition: Condition; target: number };

/**
 * Builds one festival without changing its arguments, so the same days can be passed again with
 * another suit. The suit needs a garment for each entry in `needs`, which is seven. Row ids are
 * the same in each festival and therefore identify a row only within one of them.
 */
function festival(days: readonly DayOfRound[], suit: (typeof suitsOfClothes)[number]) {
  // Ids are ten times the day plus the tab: the second tab of day 3 is 32. `canPayCount` is 1 only
  // for the tab with packs.
  const sevenDayGoalTypeRef: SevenDayGoalTypeRef[] = days.flatMap(({ theme }, index) =>
    tabs.map((name, place) => ({
      refId: 10 * (index + 1) + place + 1,
      days: index + 1,
      type: place + 1,
      typeName: name || theme,
      canPayCount: place + 1 === PACKS ? 1 : 0,
    })),
  );
  // The digits of an id are day, tab and position, so the third task in the second tab of day 3 is
  // 323. A tab can have at most nine tasks before ids overlap with the next tab. `condition` and
  // `finishCondition` are made from the same type and target, which keeps the progress check in
  // line with what the table says.
  const tasks: SevenDayTask[] = days.flatMap(({ daily, tasks }, index) =>
    [daily, tasks].flatMap((rows, tab) =>
      rows.map(([desc, type, target, way, reward], place) => ({
        sevenDayGoalTaskRefId: 100 * (index + 1) + 10 * (tab + 1) + place + 1,
        days: index + 1,
        type: tab + 1,
        desc,
        condition: { type },
        target,
        finishCondition: JSON.stringify({ type, target }),
        targetLocation: String(way),
        reward: `${reward},${points(10)}`,
      })),
    ),
  );
  // Leaves out the two fields that are not part of the table. Their content is still there as text
  // in `finishCondition`. The rows in `tasks` stay unchanged, because this makes new objects.
  const sevenDayGoalTaskRef: SevenDayGoalTaskRef[] = tasks.map(({ condition, target, ...row }) => row);
  // Ids are 100 times the day plus the position, so the second pack of day 7 is 702. They have no
  // digit for the tab, unlike the ids of tasks.
  const sevenDayGoalShopRef: SevenDayGoalShopRef[] = days.flatMap(({ packs }, index) =>
    packs.map(([name, canPayCount, worth, price, reward], place) => ({
      sevenDayGoalShopRefId: 100 * (index + 1) + place + 1,
      days: index + 1,
      type: PACKS,
      canPayCount,
      name,
      reward: `${reward},${points(5)}`,
      originalPrice: stack(eItem.DIAMONDS, worth),
      realPrice: stack(eItem.DIAMONDS, price),
    })),
  );
  // Entry n of `needs` unlocks garment n. The seventh needs 510 points and gives 140 diamonds and
  // 4 of item 200118. Each day has eight tasks worth 10 points, or 560 in seven days, so tasks
  // alone are enough for the whole suit, with 50 points to spare. Removing tasks or raising
  // `needs` uses up that margin.
  const sevenDayActiveRewardRef: SevenDayActiveRewardRef[] = needs.map((need, index) => ({
    refId: index + 1,
    needActive: points(need),
    reward: stacks(
      [suit.garments[index].refId, 1],
      [eItem.DIAMONDS, 20 * (index + 1)],
      [200118, Math.ceil((index + 1) / 2)],
    ),
  }));
  // `tasks` stays outside `tables` because its rows have the extra fields for checking progress.
  return { tasks, tables: { sevenDayGoalTypeRef, sevenDayGoalTaskRef, sevenDayGoalShopRef, sevenDayActiveRewardRef } };
}

/**
 * Derived from the function, so a table added to its result appears here without further changes.
 */
export type Festival = ReturnType<typeof festival>;

/** The first festival takes place once. The others take turns after it, each with its own suit. */
export const festivals: readonly Festival[] = [
  festival(opening, suitsOfClothes[11]),
  ...[14, 16, 18].map((suit) => festival(returning, suitsOfClothes[suit])),
];
