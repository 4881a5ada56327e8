/**
 * Data tables of the soulmate chapters: stories about characters who grow fond of the player. Each chapter begins and
 * ends with a dialogue, and has outfit contests in between.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { ESoulmateId } from '../../src/core/defs/ESoulmateId';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSoulmateStageType } from '../../src/core/defs/eSoulmateStageType';
import { eSysType } from '../../src/core/defs/eSysType';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type { SoulmateChapterRef as Chapter } from '../../src/model/soulmate/config/SoulmateChapterRefMgr';
import type { SoulmateGiftRef as Gift } from '../../src/model/soulmate/config/SoulmateGiftRefMgr';
import type { SoulmateItemStageRef as Source } from '../../src/model/soulmate/config/SoulmateItemStageRefMgr';
import type { SoulmateStageRef as Stage } from '../../src/model/soulmate/config/SoulmateStageRefMgr';
import { clothingOf, clubOf } from './soulmate';
import { companions } from './support/companions';
import { DRAWING } from './support/drawing';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { chapterSceneId, soulmateScenes } from './support/soulmateScenes';
import { stack, stacks } from './support/stacks';
import { mainTask } from './support/taskRow';

/**
 * Builds a tree of stories from `companions` and `soulmateScenes`: the chapters of each companion,
 * then the four stages of `parts` in each chapter. Ids encode the place in the tree, and the links
 * to the previous and next entry are computed from them. Story stages point to a scene, the others
 * to an outfit contest. The contests give sweets, sweets raise intimacy, and intimacy opens the
 * next chapter, so rewards, gifts and targets have to be balanced together.
 */
const { DIAMONDS, GOLD, PHYSICAL, THE_KEY_OF_MIND: KEY, MemoryHourglass: HOURGLASS } = eItem;
const { plot, reloading } = eSoulmateStageType;
/** Present for soulmates. Players get it only in the outfit contests of the soulmate chapters. */
const CANDY = 200_410;

/**
 * Has to equal both the length of `targets` and the number of chapters that each companion has in
 * `soulmateScenes`, because the link to the next chapter is decided by this number and not by the
 * data.
 */
const CHAPTERS = 2;
/** How much intimacy with the soulmate each chapter requires. */
const targets = [0, 300];

/**
 * Chapter ids are ten times the companion's id plus the position, so companion 3 has chapters 31
 * and 32; this leaves room for nine chapters. The companion's name is stored as `owner` because
 * `name` already holds the title of the chapter.
 */
const chapters = companions.flatMap(({ id, name }) =>
  soulmateScenes[id].chapters.map((chapter, index) => ({
    ...chapter,
    id,
    owner: name,
    index,
    refId: 10 * id + index + 1,
  })),
);

/**
 * A 0 means that there is no neighbour. Chapter 31 has 0 before it and 32 after it; chapter 32 has
 * 31 before it and 0 after it.
 */
export const SoulmateChapterRef: Chapter[] = chapters.map(({ refId, id, index, name, desc }) => ({
  refId,
  soulmateRefId: id,
  preChapterRefId: index ? refId - 1 : 0,
  nextChapterRefId: index + 1 < CHAPTERS ? refId + 1 : 0,
  name,
  desc,
  targetIntimacy: targets[index],
  reward: index ? stacks([clothingOf(id, 3), 1], [DIAMONDS, 100]) : stacks([HOURGLASS, 6], [DIAMONDS, 60]),
}));

/** Reward for each star, every time that the player passes an outfit contest. */
export const starReward = stacks([CANDY, 1], [GOLD, 100]);
/**
 * Three times `starReward`, written out by hand, so both need the same change.
 */
const threeStars = stacks([CANDY, 3], [GOLD, 300]);

/**
 * `{}` stands for the companion's name. Since `replace` with a string changes just the first
 * match, a text can hold only one.
 */
const parts = [
  ['相约', plot, '{}有话要说。'],
  ['梳妆', reloading, '赴约之前，先挑一身合宜的衣裳。'],
  ['赴约', reloading, '{}在老地方等您，走近时，他正看着您的衣襟。'],
  ['归途', plot, '天色晚了，路却还长。'],
] as const;

/** Number of outfit contests that the stages use. The ids of these contests begin at 1. */
const CONTESTS = 8;

/**
 * Stage ids add one more digit to the chapter id: chapter 32 has stages 321 to 324. In a story
 * stage, `at > 0` tells the closing scene from the opening one, and the reward fields stay empty.
 * For a contest, the remainder keeps the id between 1 and `CONTESTS` while varying it by
 * companion, chapter and stage: companion 3, second chapter, second stage gives 1 + (6 + 3 + 1) %
 * 8 = 3.
 */
export const SoulmateStageRef: Stage[] = chapters.flatMap(({ refId: chapter, id, index, owner }) =>
  parts.map(([name, type, desc], at) => ({
    refId: 10 * chapter + at + 1,
    chapterRefId: chapter,
    preStageRefId: at ? 10 * chapter + at : 0,
    nextStageRefId: at + 1 < parts.length ? 10 * chapter + at + 2 : 0,
    sort: at + 1,
    name,
    barrierName: `${index + 1}-${at + 1}`,
    desc: desc.replace('{}', owner),
    type,
    conditionRefId: type === plot ? chapterSceneId(id, index, at > 0) : 1 + ((2 * id + 3 * index + at) % CONTESTS),
    starReward3: type === plot ? '' : threeStars,
    reward: type === plot ? '' : stacks([KEY, 1], [DIAMONDS, 20]),
  })),
);

export const SoulmateItemStageRef: Source[] = [{ refId: CANDY, stageRefIds: [0] }];

/**
 * At 10 intimacy each, the 300 that the second chapter requires equal 30 sweets, or ten contests
 * passed with three stars.
 */
export const SoulmateGiftRef: Gift[] = [{ refId: CANDY, soulmateIds: [], intimacy: 10 }];

/**
 * The honey restores 10 `PHYSICAL`. By the rules text below, a contest costs 1, so one jar pays
 * for ten.
 */
export const ItemRef: Item[] = [
  item(CANDY, '梅子蜜饯', '蜜会上分着吃的，一颗一颗，话便多了。', 3, { obtainMethod: givenBy(eGetWay.mihui_MY) }),
  item(eItem.SoulmateHoney, '桂花蜜', '兑水一盏，赴约便不觉得累。', 4, {
    useType: eUSE_TYPE.directUse,
    effectType: eEFFECT_TYPE.treasure,
    effectValue: stack(PHYSICAL, 10),
    obtainMethod: givenBy(eGetWay.SoulmateShop),
  }),
];

/**
 * The rules text below repeats the first two values in words, three tries a day and two stars for
 * a quick pass, so it has to be edited along with them.
 */
export const ConstantRef: Constant[] = [
  { refId: 'SOULMATE_STAGE_DAILY_COUNT', value: '3' },
  { refId: 'SOULMATE_QUICK_PASS_STAR', value: '2' },
  { refId: 'SOULMATE_DEFAULT_FAVORITE_ID', value: String(ESoulmateId.MY) },
];

export const FunctionOpenRef = [stands(eFnId.mihui, { name: '蜜会' })];

/**
 * The rows differ in id and name but all lead to the same screen. `clubOf` needs an entry for each
 * companion, or the row has no id.
 */
export const GetAwayRef: Way[] = companions.map(({ id, name }) => ({
  id: clubOf[id],
  name: `${name}的蜜会`,
  jumpClass: eFnId.mihui,
  showJump: 1,
}));

export const MainTaskRef = [
  // The reward includes drawings for making clothes, because players need them for a later main task.
  mainTask(10721, '赴一场蜜会，听傅归砚说1段往事', { type: 'club', target: 1 }, eGetWay.mihui_MY, stack(DRAWING, 2)),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid157);

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.honeyClub,
    desc: '赴约_每章以一段往事开始，换上合宜的衣裳赢得星数，再以一段往事作结。<br><br>次数_每次换装消耗1点体力，每关每日可换三回；得两星以上的关卡可以扫荡。<br><br>奖励_每关三星、每章满星，各有一份心意可领。亲密度足够，便会开启新的一章。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 1965, tip: '前置关卡未通关' },
  { refId: 1966, tip: '还没有可以领取的奖励' },
  { refId: 1967, tip: '通关评价不足，不能扫荡' },
  { refId: 1968, tip: '这一关不存在' },
];
