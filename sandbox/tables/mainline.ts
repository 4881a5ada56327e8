/**
 * Data tables of the story (剧情): stages, steps, story events, opponents and dialogues. The texts are in
 * `support/story/`.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { MainlineEventType } from '../../src/core/defs/MainlineEventType';
import { MainlineLevelType } from '../../src/core/defs/MainlineLevelType';
import type { EnemyRef as Enemy } from '../../src/model/fight/config/EnemyRefMgr';
import type { ChapterRef as Chapter } from '../../src/model/mainline/config/ChapterRefMgr';
import { chapterGroup } from '../../src/model/mainline/config/chapterGroup';
import type { MainlineRewardClothesRef as RewardClothes } from '../../src/model/mainline/config/MainlineRewardClothesRefMgr';
import type { Outcome, StageEventRef as StageEvent } from '../../src/model/mainline/config/StageEventRefMgr';
import type { StagePathRef as StagePath } from '../../src/model/mainline/config/StagePathRefMgr';
import type { StageRef as Stage } from '../../src/model/mainline/config/StageRefMgr';
import type { StepProcessRef as StepProcess } from '../../src/model/mainline/config/StepProcessRefMgr';
import type { StepRow } from '../../src/model/mainline/config/StepRefMgr';
import type { StepShowCommentRef as Comment } from '../../src/model/mainline/config/StepShowCommentRefMgr';
import type { StepShowRef as Shown } from '../../src/model/mainline/config/StepShowRefMgr';
import type { DialogueRef } from '../../src/model/plot/config/DialogueRefMgr';
import { stands } from './support/functions';
import { suitsOfClothes } from './support/garments';
import { hints } from './support/guideRows';
import { stack } from './support/stacks';
import { faceOf, talentCalled } from './support/story/cast';
import { chapters } from './support/story/chapters';
import { dialogue } from './support/story/dialogue';
import { isContest, isErrand, isWalk, type Level, type Passer, type Walk } from './support/story/levels';
import { mainTask } from './support/taskRow';

export const keys = {
  StageRef: ['stageRefId'],
  StepRef_1: ['stageRefId'],
  StepRef_2: ['stageRefId'],
  DialogueMainRef_1: ['dialogueId'],
  DialogueMainRef_2: ['dialogueId'],
  DialogueOtherRef: ['dialogueId'],
  DialogueSoulmateRef: ['dialogueId'],
  MainlineRewardClothesRef: ['stageRefId'],
  StepShowRef: ['stageRefId'],
};

const { DOLLAR: COINS, GOLD: SILVER, RENOWN } = eItem;

interface Place {
  id: number;
  chapter: number;
  level: Level;
}

const places: readonly Place[] = chapters.flatMap(({ levels }, index) =>
  levels.map((level, at) => ({ id: 100 * (index + 1) + at + 1, chapter: index + 1, level })),
);

const walks = places.flatMap(({ id, chapter, level }) => (isWalk(level) ? [{ id, chapter, level }] : []));

const rewardSuits = suitsOfClothes.filter(({ quality }) => quality === 3).slice(0, 3);
const pieces = rewardSuits.flatMap(({ id, garments }) => garments.map(({ refId }) => ({ suit: id, refId })));

/**
 * Garments in the reward boxes of the stages: one in each box, beginning with the first stage, until all suits in
 * `rewardSuits` are complete.
 */
export const MainlineRewardClothesRef: RewardClothes[] = pieces.map(({ suit, refId }, index) => ({
  stageRefId: places[index].id,
  clothingSuitRefId: suit,
  clothingRefId: refId,
  getType: 1,
  desc: `通关${Math.floor(places[index].id / 100)}-${places[index].id % 100}`,
}));

/** Last digits of the ids of a stage's steps. One step ends at a box, one at a story event, and one at the boss. */
const ENDS = [1, 4, 7];
const stepsOf = (id: number) => ENDS.map((end) => Math.floor(id / 100) * 1000 + (id % 100) * 10 + end);

export const ChapterRef: Chapter[] = chapters.map(({ name, desc, level }, index) => ({
  refId: index + 1,
  name,
  desc,
  identityId: level,
  openCondition: 1,
}));

const typeOf = (level: Level) => {
  if (isWalk(level)) return MainlineLevelType.Normal;
  return isContest(level) ? MainlineLevelType.Clothes : MainlineLevelType.Dialog;
};

/** Missions always succeed if the talent (staff member) has at least this share of the opponents' total power. */
const ALONE = 0.25;

const scriptOf = (id: number, text: string | undefined, part: number) => (text ? id * 10 + part : 0);

export const StageRef: Stage[] = places.map(({ id, chapter, level }, index) => {
  const back = isWalk(level) ? `${stack(COINS, level.price)},` : '';
  // Stages with a walk through the town end with a boss. He gives silver, too, so the stage itself gives less.
  const silver = isWalk(level) ? 400 : 500;
  const friend = level.joins ? `${stack(talentCalled(level.joins).talentId, 1)},` : '';
  const piece = pieces[index] ? `${stack(pieces[index].refId, 1)},` : '';
  return {
    stageRefId: id,
    chapterRefId: chapter,
    levelId: id % 100,
    name: level.name,
    nextStageRefId: places[index + 1]?.id ?? 0,
    type: typeOf(level),
    stepIds: isWalk(level) ? stepsOf(id).join('#') : '',
    enterScriptId: scriptOf(id, level.before, 1),
    passScriptId: scriptOf(id, level.after, 2),
    passReward: `${friend}${back}${stack(SILVER, silver)},${stack(RENOWN, 200)}`,
    boxReward: piece + level.box,
    powerRequire: isWalk(level) ? Math.round(level.power * ALONE) : 0,
    pathId: isWalk(level) ? id : 0,
    clothingStageRefId: isContest(level) ? level.contest : 0,
    levelIcon: faceOf(level.face),
    levelDesc: level.desc,
  };
});

// ---- dialogues

const dialoguesOf = (group: number): DialogueRef[] =>
  places
    .filter(({ chapter }) => chapterGroup(chapter) === group)
    .flatMap(({ id, level: { before, after } }) => [
      ...(before ? dialogue(scriptOf(id, before, 1), before) : []),
      ...(after ? dialogue(scriptOf(id, after, 2), after) : []),
    ]);

export const DialogueMainRef_1 = dialoguesOf(1);
export const DialogueMainRef_2 = dialoguesOf(2);

// ---- steps, story events and opponents

const [BOX, WAY, BOSS] = [0, 1, 2];

const stepRows = (group: number): StepRow[] =>
  walks
    .filter(({ chapter }) => chapterGroup(chapter) === group)
    .flatMap(({ id, level }) => {
      const way = isErrand(level.event) ? MainlineEventType.DISPATCH : MainlineEventType.DECISION;
      const types = [MainlineEventType.BOX, way, MainlineEventType.BOSS];
      return stepsOf(id).map((stageRefId, step) => ({
        stageRefId,
        powerRequire: level.power,
        forwardCost: level.price,
        lastEventType: types[step],
        enemy: step === BOSS ? groupOf(id) : '',
      }));
    });

const groupOf = (id: number) => String(100_000 + id);

export const StepRef_1 = stepRows(1);
export const StepRef_2 = stepRows(2);

const outcome = (item: number, count: number): Outcome => [item, count, count];
/** The result texts have three parts. The client doesn't show the second part, so it is empty. */
const SPARE = '';

function wayEvent(refId: number, event: Walk['event']): StageEvent {
  const empty = { optAText: '', optBText: '', optAResultText: '', optBResultText: '' };
  if (isErrand(event)) {
    const { title, suits, brings } = event;
    return {
      refId,
      title,
      buff: suits.map((row) => [...row]),
      ...empty,
      optAResult: [outcome(...brings)],
      optBResult: [],
    };
  }
  const { title, bold, careful } = event;
  return {
    refId,
    title,
    buff: [],
    optAText: bold[0],
    optBText: careful[0],
    optAResult: [outcome(bold[2], bold[3])],
    optBResult: [outcome(careful[2], careful[3])],
    optAResultText: ['慷慨总有回响', SPARE, bold[1]].join(';'),
    optBResultText: ['稳当也是本事', SPARE, careful[1]].join(';'),
  };
}

/**
 * Returns the story event in which the player finds a box. The box contains some silver, and half of the coins that the
 * way to it costs.
 */
const boxEvent = (refId: number, { price }: Walk): StageEvent => ({
  ...wayEvent(refId, { title: '路边的木箱', suits: [], brings: [SILVER, 50] }),
  optAResult: [outcome(COINS, Math.round(price / 2)), outcome(SILVER, 50)],
});

/** Story events at the end of the first and the second step of each stage. An event and its step have the same id. */
export const StageEventRef: StageEvent[] = walks.flatMap(({ id, level }) => {
  const steps = stepsOf(id);
  return [boxEvent(steps[BOX], level), wayEvent(steps[WAY], level.event)];
});

/** Share of the group's power that each opponent has, by the number of opponents in the group. */
const shares: Record<number, readonly number[]> = { 1: [1], 2: [0.6, 0.4], 3: [0.45, 0.3, 0.25] };

/**
 * Returns the attributes of an opponent with this power. Half of the power comes from attack, half from health: a point
 * of health counts a fifth of a point of attack.
 */
export function fightValues(power: number): Enemy['effect'] {
  return [
    [2, Math.round(power * 0.4), 0],
    [3, Math.round(power * 0.6), 0],
    [4, Math.round(power * 2.3), 0],
    [5, Math.round(power * 2.7), 0],
  ];
}

export const EnemyRef: Enemy[] = walks.flatMap(({ id, level }) =>
  level.boss.map(([name, title], index) => {
    const power = level.power * shares[level.boss.length][index];
    return {
      refId: id * 10 + index + 1,
      groupId: Number(groupOf(id)),
      talentId: talentCalled(name).talentId,
      title,
      level: Math.max(1, Math.round(power / 50)),
      hp: Math.round(power * 2.5),
      effect: fightValues(power),
    };
  }),
);

// ---- map and characters

export const StagePathRef: StagePath[] = walks.map(({ id, level }) => ({
  refId: id,
  path: [...level.path],
  npcGroup: [1, 2, 3],
}));

const nobody: Omit<StepProcess, 'refId' | 'npcURL'> = {
  npcMiss: 1,
  scale: 0.5,
  startWord: '',
  startWordTime: 0,
  npcTalk: '',
  npcTalkTime: 0,
  meTalk: '',
  meTalkTime: 0,
  npcAction: '',
  meAction: '',
  endWord: '',
  endWordTime: 0,
};
const passersBy: readonly Passer[] = ['Aunt', 'Boy', 'Uncle', 'Girl', 'Granny'];
const figure = (name: Passer | number) => `effect/map/qTalent${name}.sk`;

/**
 * Each stage has three steps, with a character at the end of each: one beside a box, one at a story event, and the
 * boss. A character's id is the stage's id, followed by the number of the step.
 */
export const StepProcessRef: StepProcess[] = walks.flatMap(({ id, level }, index) => {
  const [challenge, answer, end] = level.words;
  return [
    {
      ...nobody,
      refId: id * 10 + 1,
      npcURL: figure(passersBy[index % 5]),
      npcTalk: '掌柜的，箱子在这儿！',
      npcTalkTime: 900,
    },
    { ...nobody, refId: id * 10 + 2, npcURL: figure(level.event.who ?? passersBy[(index + 2) % 5]) },
    {
      ...nobody,
      refId: id * 10 + 3,
      npcMiss: 0,
      npcURL: figure(talentCalled(level.boss[0][0]).talentId),
      npcTalk: challenge,
      npcTalkTime: 1600,
      meTalk: answer,
      meTalkTime: 1200,
      npcAction: 'move',
      endWord: `${level.boss[0][0]}：${end}`,
      endWordTime: 200,
    },
  ];
});

export const StepShowRef: Shown[] = [];
export const StepShowCommentRef: Comment[] = [];

// ---- texts, links, tasks and rules

/** Empty here, because the rows of these tables are in other files: `soulmate.ts` and `buildingNewStar.ts`. */
export const DialogueSoulmateRef: DialogueRef[] = [];
export const DialogueOtherRef: DialogueRef[] = [];

export const FightWordRef = [
  { refId: 0, words: ['请指教！', '看招！', '生意归生意！', '承让承让！', '这一下可不便宜！'] },
  { refId: 900002, words: ['一加一，等于你输。'] },
  { refId: 900004, words: ['我清醒得很！'] },
  { refId: 900011, words: ['我从不虚晃。'] },
  { refId: 900021, words: ['小心烫手！'] },
  { refId: 900022, words: ['再刨一下！'] },
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.mainlineClothes, name: '剧情华服', jumpClass: eFnId.mainlineClothes, showJump: 1 },
];

/** Adds a note to a feature's description: players with a certain monthly card can use the feature earlier. */
const orWith = (card: string, row: ReturnType<typeof stands>) => ({ ...row, desc: `${row.desc}，${card}可提前开启` });

export const FunctionOpenRef = [
  stands(eFnId.main),
  orWith('银月卡', stands(eFnId.mainlineAutoForward)),
  stands(eFnId.mainlineSpeed2),
  orWith('金月卡', stands(eFnId.mainlineSpeed3)),
  orWith('终身月卡', stands(eFnId.mainlineAutoFight)),
  stands(eFnId.mainlineClothes),
  stands(eFnId.skipBattle),
];

/**
 * Main tasks for the story. If a text says "一路" ("all the way"), players must first pass other stages, for which there
 * is no main task.
 */
export const MainTaskRef = (
  [
    [10005, 101, '推开老铺的门，看看剧情1-1'],
    [10014, 103, '换一身衣裳开张，一路通关到剧情1-3'],
    [10181, 104, '柜台该修了，通关剧情1-4'],
    [10231, 106, '雨夜有人来借火，一路通关到剧情1-6'],
    [10271, 108, '说服茶商，一路通关到剧情1-8'],
    [10281, 109, '点亮整条长街，通关剧情1-9'],
    [10356, 201, '去渡口赴约，通关剧情2-1'],
    [10486, 203, '画舫有请，一路通关到剧情2-3'],
    [10566, 204, '找回最后一页账，通关剧情2-4'],
    [11041, 305, '新的一章翻开了，一路通关到剧情3-5'],
  ] as const
).map(([id, condition, desc]) =>
  mainTask(id, desc, { type: 'story', condition, target: 1 }, eGetWay.MAINLINE, stack(eItem.ZhaoMuQuan, 1)),
);

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid205, { 10005: CGuideUid.uid13 });

export const ConstantRef: Constant[] = [
  { refId: 'mainlineWalkSpeed', value: '200_400_700' },
  { refId: 'MAIN_AUTO_FORWARD_MCID', value: '1,2,3' },
  { refId: 'FightLoseViewBeStrongWay', value: [eGetWay.TALENT, eGetWay.TalentRecruit, eGetWay.VEHICLE_GARAGE].join() },
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.mainline,
    desc: '前行_每走一步花费铜钱；门客总势力越高，花费越少。_沿途会有木箱、差事和抉择，关底有人等着与你比试。<br><br>比试_势力高于对手两成，必胜无疑；输了可提升门客后再来。<br><br>奖励_每关的木匣可在章节页领取，剧情套装也藏在其中。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 1301, tip: '还没有走到这一关' },
  { refId: 1302, tip: '先处理眼前的事吧' },
  { refId: 1303, tip: '这里没有需要处理的事' },
  { refId: 1304, tip: '这一关已经走到尽头了' },
  { refId: 1305, tip: '角色等级不足，无法进入本章' },
  { refId: 1306, tip: '没有可领取的奖励' },
  { refId: 1307, tip: '没有这位门客' },
  { refId: 1308, tip: '还没有门客可以出战' },
  { refId: 1309, tip: '功能尚未开启' },
];
