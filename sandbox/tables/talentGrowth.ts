/**
 * Data tables for improving talents (staff members): levels, stars, skills, training, potential and aureoles (bonuses),
 * with their costs.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import { eTalentPotentialType } from '../../src/core/defs/eTalentPotentialType';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type { RewardGroupRef as Prize } from '../../src/model/item/RewardGroupRefMgr';
import type { SkillConfigRef as Skill } from '../../src/model/talent/config/SkillConfigRefMgr';
import type { TalentAureoleRef as Aureole } from '../../src/model/talent/config/TalentAureoleRefMgr';
import type { TalentLevelRef as Level } from '../../src/model/talent/config/TalentLevelRefMgr';
import type { TalentMaxRef as Caps } from '../../src/model/talent/config/TalentMaxRefMgr';
import type { TalentProficiencyRef as Potential } from '../../src/model/talent/config/TalentProficiencyRefMgr';
import type { TalentStarMapRef as StarMap } from '../../src/model/talent/config/TalentStarMapRefMgr';
import type { TalentStarRef as Star } from '../../src/model/talent/config/TalentStarRefMgr';
import type { TalentTrainingRef as Training } from '../../src/model/talent/config/TalentTrainingRefMgr';
import type { EffectRow } from '../../src/model/talent/FightAttributionVO';
import { count } from './support/count';
import { stands } from './support/functions';
import { ORANGE_LAMP, RED_LAMP, STAR_SAND } from './support/growth';
import { givenBy, item } from './support/itemRows';
import { RewardGroup } from './support/RewardGroup';
import { stack } from './support/stacks';
import { bookValues, type Growth, HIGHEST_LEVEL, levelValues, starValues, weights } from './support/talentValues';

/**
 * `refId` or `qualification` alone repeats across many rows in most of these tables, so a row is
 * found by the combination of the listed columns. Only the levels of `TalentProficiencyRef` are
 * unique by themselves, because they run on across all star maps.
 */
export const keys = {
  TalentLevelRef: ['refId', 'level'],
  TalentStarRef: ['refId', 'lv'],
  TalentMaxRef: ['qualification', 'star'],
  TalentTrainingRef: ['qualification', 'level'],
  TalentAureoleRef: ['order', 'refId', 'level'],
  TalentProficiencyRef: ['level'],
  SkillConfigRef: ['id', 'level'],
};

/**
 * Used for the unlock condition, its description and the constant below, so that the three cannot
 * disagree.
 */
const DRAWS_TO_WISH = 10;

/**
 * The arrow function around `stands` matters: passing `stands` straight to `map` would hand it the
 * index as its second argument, where it takes the optional settings.
 */
export const FunctionOpenRef = [
  eFnId.talent,
  eFnId.talentFormation,
  eFnId.talentTen,
  eFnId.talentHundred,
  eFnId.talentTraining,
  eFnId.talentAureole,
  eFnId.talentBook,
]
  .map((id) => stands(id))
  .concat(
    stands(eFnId.talentRecruit, { name: '伙伴招募' }),
    stands(eFnId.talentRecruitWish, {
      openCondition: { type: 'recruit', target: DRAWS_TO_WISH, condition: 0 },
      desc: `累计招募${DRAWS_TO_WISH}次开启`,
    }),
  );

const { operate, minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;

const ORDERS = [1, 2, 3, 4, 5, 6];
const MOST_STARS = 15;
const MOST_SKILL = 10;

export const AttrSrcParamRef = weights;

/**
 * Growth types 1 to 3 each get a row for every level from 1 to `HIGHEST_LEVEL`. The cost rises by
 * 10 per level, so the row of level 20 holds 200.
 */
export const TalentLevelRef: Level[] = ([1, 2, 3] satisfies Growth[]).flatMap((refId) =>
  count(HIGHEST_LEVEL, (index) => ({
    refId,
    level: index + 1,
    order: [1, 2, 3, 4, 5, 6, 7],
    cost: 10 * (index + 1),
    effect: levelValues(refId, index + 1),
  })),
);

/**
 * Stars start at 0, hence 16 rows for each quality. The cost goes up with every second star: 0 at
 * star 0, 5 at stars 1 and 2, 10 at 3 and 4, and 40 at star 15.
 */
export const TalentStarRef: Star[] = ORDERS.flatMap((refId) =>
  count(MOST_STARS + 1, (lv) => ({
    refId,
    lv,
    cost: 5 * Math.ceil(lv / 2),
    effect: starValues(refId, lv),
    bookEffect: bookValues(refId, lv),
  })),
);

// ---- skills: their highest level is 2 at first, and rises with each star

export const TalentMaxRef: Caps[] = ORDERS.flatMap((order) =>
  count(MOST_STARS + 1, (star) => {
    // The limit reaches 10 at star 8 and stays there, because `SkillConfigRef` has no rows above
    // `MOST_SKILL`.
    const level = Math.min(MOST_SKILL, star + 2);
    return {
      qualification: 10 * order + 10,
      star,
      moneySkillLv: level,
      buildingSkillLv: level,
      battleSkillLv: level,
      pivSkillLv: level,
      onSkillLv: level,
      operateSkillLv: level,
    };
  }),
);

interface SkillKind {
  /**
   * Each name becomes a separate skill. `skillsOf` in `talent.ts` picks one of four by the
   * talent's id, so every kind needs exactly four.
   */
  names: string[];
  cost: eItem;
  /**
   * Shows players the percentage that `effect` grants, so a change to one formula needs the same
   * change in the other.
   */
  text: (level: number) => string;
  effect: (level: number) => EffectRow[];
  /**
   * Kinds that leave this out get 0 in the table.
   */
  combat?: (level: number) => number;
  target: number;
}

/**
 * Builds rows that leave the fixed amount at 0 and put the bonus in the third place, in hundredths
 * of a percent: 200 means 2%.
 */
const ratio = (types: readonly number[], value: number): EffectRow[] => types.map((type) => [type, 0, value]);
const fight = [minAtk, maxAtk, minHp, maxHp];
const [OWNER, ALL] = [1, 2];

/**
 * The order of the kinds is fixed, because the position gives the hundreds of the skill ids, and
 * `skillsOf` assigns those ids to the talent's skill columns. Insert a new kind only at the end.
 */
const skillKinds: readonly SkillKind[] = [
  {
    names: ['笑脸迎客', '货比三家', '熟客回头', '薄利多销'],
    cost: eItem.BiTong,
    text: (level) => `所在店铺的收益提升${2 * level}%`,
    effect: (level) => ratio([operate], 200 * level),
    target: OWNER,
  },
  {
    names: ['得心应手', '镇店之宝', '门庭若市', '独家秘方'],
    cost: eItem.ZhangPu,
    text: (level) => `在拿手的店铺中，收益再提升${3 * level}%`,
    effect: (level) => ratio([operate], 300 * level),
    target: OWNER,
  },
  {
    names: ['舌灿莲花', '一掷千金', '以退为进', '当头棒喝'],
    cost: eItem.Miji,
    text: (level) => `战斗时重创一名对手，造成${110 + 10 * level}%的伤害`,
    // This skill acts in battle and raises no attribute, so its effect list stays empty.
    effect: () => [],
    combat: (level) => 5 + 5 * level,
    target: OWNER,
  },
  {
    names: ['勤能补拙', '铁打筋骨', '处变不惊', '闻鸡起舞'],
    cost: eItem.Miji,
    text: (level) => `自身的武力与体力提升${2 * level}%`,
    effect: (level) => ratio(fight, 200 * level),
    target: OWNER,
  },
  {
    names: ['众志成城', '运筹帷幄', '同舟共济', '振臂一呼'],
    cost: eItem.BaoDian,
    text: (level) => `上阵时，全体上阵门客的武力与体力提升${0.5 * level}%`,
    // Half a percent per level is 50 in the table: level 4 gives 200, which the text shows as 2%.
    effect: (level) => ratio(fight, 50 * level),
    combat: (level) => 4 * level,
    target: ALL,
  },
  {
    names: ['财源广进', '商道通天', '万商来朝', '点石成金'],
    cost: eItem.BaoDian,
    text: (level) => `全体门客的经营力提升${0.5 * level}%`,
    effect: (level) => ratio([operate], 50 * level),
    target: ALL,
  },
];

/**
 * Each skill's id begins with the number of its kind: the first kind has the skills 101 to 104, the second 201 to 204.
 */
export const SkillConfigRef: Skill[] = skillKinds.flatMap(({ names, cost, text, effect, combat, target }, kind) =>
  names.flatMap((name, index) =>
    count(MOST_SKILL, (before) => ({
      id: 100 * (kind + 1) + index + 1,
      level: before + 1,
      name,
      desc: text(before + 1),
      icon: `skill_${kind + 1}${index + 1}`,
      cost: before + 1 < MOST_SKILL ? stack(cost, before + 1) : '',
      combat: combat?.(before + 1) ?? 0,
      effect: effect(before + 1),
      target,
      targetType: '0',
      targetNum: 0,
    })),
  ),
);

// ---- training: medicines raise attributes up to a limit, which rises with the talent's level

const medicines: readonly (readonly [attrType: number, small: string, large: string, gain: number])[] = [
  [operate, '明账散', '通商丸', 2],
  [minAtk, '舒筋散', '虎骨丸', 2],
  [maxAtk, '壮骨散', '龙胆丸', 2],
  [minHp, '参片', '老山参', 10],
  [maxHp, '当归片', '千年归', 10],
];
/** Id of the first small medicine. The ids of large medicines are higher by 10. */
const FIRST_MEDICINE = 200301;
const medicine = {
  type: eITEM_TYPE.training,
  useType: eUSE_TYPE.directUse,
  effectType: eEFFECT_TYPE.training,
  funcOpenId: eFnId.talentTraining,
  group: 4,
};

/**
 * Small medicines get the ids 200301 to 200305 with order 2, large ones 200311 to 200315 with
 * order 4. A large one has ten times the gain, so the last pair gives 10 and 100. An eleventh kind
 * of medicine would collide with the first large id.
 */
const medicineRows = medicines.flatMap(([attrType, small, large, gain], index) =>
  [small, large].map((name, size) =>
    item(FIRST_MEDICINE + 10 * size + index, name, '门客培养所用的良药，苦口，见效。', 2 + 2 * size, {
      ...medicine,
      effectValue: `${attrType}_${size ? 10 * gain : gain}`,
      obtainMethod: givenBy(eGetWay.Bargain),
    }),
  ),
);

/**
 * Quality separates the two groups: small medicines have order 2, large ones order 4. Equal
 * weights favour no medicine within a group.
 */
export const RewardGroupRef: Prize[] = medicineRows.map(({ refId, order }) => ({
  rewardGroupId: order > 2 ? RewardGroup.StrongMedicines : RewardGroup.Medicines,
  itemId: refId,
  amount: 1,
  weight: 1,
  isShowPreview: 1,
}));

/**
 * Talent levels at which the training limits rise. They must stay in ascending order, since the
 * position decides how high the limit is.
 */
const thresholds = [1, 10, 20, 30, 40, 50, 60, 80, 100, 120, 150, 200, 250, 300, 350];

export const TalentTrainingRef: Training[] = ORDERS.flatMap((order) =>
  thresholds.map((level, index) => {
    // Counts how many small medicines fit into each attribute. At the first threshold every
    // quality has 5. After that, better talents pull ahead: at the third, order 1 has 15 + 2 = 17
    // and order 6 has 15 + 12 = 27.
    const doses = 5 * (index + 1) + order * index;
    // The factors 2 and 10 equal the gains of the small medicines above. If a gain changes, its
    // factor must change too, or `doses` no longer counts medicines.
    return {
      level,
      qualification: 10 * order + 10,
      operate: 2 * doses,
      atkLowerLimitMax: 2 * doses,
      atkUpperLimitMax: 2 * doses,
      hpLowerLimitMax: 10 * doses,
      hpUpperLimitMax: 10 * doses,
    };
  }),
);

// ---- potential: four star maps, each with more stars than the one before

const { STAR, STARS, STAR_MAP } = eTalentPotentialType;

const maps = [
  { name: '启明', stars: 12, unlockStar: 1, tip: '初窥门径，武力与体力渐长' },
  { name: '长庚', stars: 18, unlockStar: 4, tip: '技艺日精，暴击与抗暴渐长' },
  { name: '紫微', stars: 24, unlockStar: 8, tip: '融会贯通，出手更重，受创更轻' },
  { name: '北斗', stars: 30, unlockStar: 12, tip: '点满之后，门客的品质更上一层' },
];

export const TalentStarMapRef: StarMap[] = maps.map(({ name, unlockStar, tip }, index) => ({
  refId: index + 1,
  name,
  unlockStar,
  icon: `map_${index + 1}`,
  previewName: `${name}星图`,
  desc: tip,
  desc2: tip,
}));

/**
 * Ordinary stars alternate: even indexes raise health, odd ones attack. Together with the
 * breakthrough at every sixth star, each group of six has three health stars, two attack stars and
 * one breakthrough. Amounts are fixed and scale with the map, so an attack star of map 2 adds 6
 * and 8.
 */
function potentialEffect(map: number, index: number, isBreakthrough: boolean): EffectRow[] {
  if (!isBreakthrough)
    return index % 2
      ? [
          [minAtk, 3 * map, 0],
          [maxAtk, 4 * map, 0],
        ]
      : [
          [minHp, 15 * map, 0],
          [maxHp, 20 * map, 0],
        ];
  // Breakthroughs of the first two maps add fixed amounts of `crit` and `def`. Those of maps 3 and
  // 4 use the ratio column instead: 60 and 80 in hundredths of a percent.
  return map < 3
    ? [
        [crit, 4 * map, 0],
        [def, 4 * map, 0],
      ]
    : [
        [damageAdd, 0, 20 * map],
        [damageDel, 0, 20 * map],
      ];
}

const stars = maps.flatMap(({ name, stars }, index) =>
  count(stars, (star) => {
    const [map, isLast] = [index + 1, star === stars - 1];
    // Indexes start at 0, so the 6th, 12th and 18th stars match. Testing `isLast` as well keeps
    // the end of a map a breakthrough even if its length is not a multiple of six.
    const isBreakthrough = isLast || star % 6 === 5;
    // The last star is also a breakthrough, so `STAR_MAP` has to be tested before `STARS`. In map
    // 3 an ordinary star costs 3 sand, and a breakthrough costs 9 sand and 6 fragments.
    return {
      starMap: map,
      type: isLast ? STAR_MAP : isBreakthrough ? STARS : STAR,
      name: `${name}${star + 1}星`,
      cost: stack(STAR_SAND, map * (isBreakthrough ? 3 : 1)),
      costFragment: isBreakthrough ? 2 * map : 0,
      effect: potentialEffect(map, star, isBreakthrough),
    };
  }),
);

/**
 * Level 0 is the free starting state without effects. The levels then run through all maps without
 * a gap: map 1 covers 1 to 12, map 2 begins at 13, and map 4 ends at 84. Adding a star to an early
 * map therefore shifts every later level.
 */
export const TalentProficiencyRef: Potential[] = [
  { level: 0, starMap: 1, type: STAR, name: '未启', cost: '', costFragment: 0, effect: [] },
  ...stars.map((row, index) => ({ level: index + 1, ...row })),
];

// ---- aureoles: bonuses for talents of orange quality or better

const aureoles = [
  { name: '招财光环', icon: 'aureole_1', types: [operate] },
  { name: '威武光环', icon: 'aureole_2', types: [minAtk, maxAtk] },
  { name: '长生光环', icon: 'aureole_3', types: [minHp, maxHp] },
];

/**
 * Level 0 is an unlit aureole without effect. A row's cost pays for the next level, so it goes
 * from 1 lamp at level 0 to 10 at level 9, and level 10 has none. The ratio depends on quality
 * alone: 100, 150 and 200 for orders 4, 5 and 6.
 */
export const TalentAureoleRef: Aureole[] = [4, 5, 6].flatMap((order) =>
  aureoles.flatMap(({ name, icon, types }, index) =>
    count(11, (level) => ({
      order,
      refId: index + 1,
      level,
      name,
      icon,
      cost: level < 10 ? stack(order > 4 ? RED_LAMP : ORANGE_LAMP, level + 1) : '',
      effect: level ? ratio(types, 50 * (order - 2)) : [],
    })),
  ),
);

export const ItemRef = [
  ...medicineRows,
  item(STAR_SAND, '星砂', '落在河滩上的星光，碾碎成砂，可点亮门客的潜能。', 4, {
    obtainMethod: givenBy(eGetWay.Daily_Task, eGetWay.Arena_Shop),
  }),
  item(ORANGE_LAMP, '琉璃灯', '一盏暖灯，照得橙色门客身后生辉。', 4, { obtainMethod: givenBy(eGetWay.Daily_Task) }),
  item(RED_LAMP, '长明灯', '终年不灭的灯火，照得红色以上的门客身后生辉。', 5, {
    obtainMethod: givenBy(eGetWay.Climbing),
  }),
];

/**
 * `AureoleUnlock` is the level 20 that the rules on aureoles below mention, so the two belong
 * together.
 */
export const ConstantRef: Constant[] = [
  { refId: 'AureoleUnlock', value: '20' },
  { refId: 'TALENT_FREE_RESET_TIMES', value: '99' },
  { refId: 'WISH_LIST_UNLOCK_RECRUIT_COUNT', value: String(DRAWS_TO_WISH) },
];

export const ResultCodeRef: Result[] = [
  { refId: 1201, tip: '没有这位门客' },
  { refId: 1202, tip: '这位门客已在门下' },
  { refId: 1203, tip: '上阵人数已达到上限' },
  { refId: 1204, tip: '编队中需保留至少1位门客' },
  { refId: 1205, tip: '已达到当前等级上限' },
  { refId: 1206, tip: '已升至最高级' },
  { refId: 1207, tip: '尚未满足条件' },
  { refId: 1208, tip: '门客星级不足' },
  { refId: 1209, tip: '培养已达到上限' },
  { refId: 1210, tip: '没有可用的培养道具' },
  { refId: 1211, tip: '该门客未经过任何培养，无法重修' },
  { refId: 1212, tip: '上阵门客，无法重修' },
  { refId: 1213, tip: '无法许愿此门客' },
  { refId: 1214, tip: '已招募的心愿门客当日无法移除' },
];

/**
 * These texts repeat rules that the tables above define, such as the lamp for each quality and the
 * skill limit that rises with stars. They are plain strings and do not follow when a table
 * changes.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: 79,
    desc: '升级_用银两提升门客等级，等级上限随角色等级提高。<br><br>进修_集齐碎片即可升星，练技的上限也随之提高。<br><br>培养_服用良药，提升经营力、武力与体力。<br><br>重修_下阵的门客可重修，返还升级、练技、培养与潜能的全部消耗，星级保留。<br><br>助阵_未上阵的门客也会出一份力，所以战斗中的武力与体力，比此处所写的更高。',
  },
  {
    refId: 34,
    desc: '激活图鉴_招募到门客后，便可激活他的图鉴。_图鉴的加成对所有门客生效。<br><br>提升图鉴_门客的星级高于图鉴时，图鉴可随之提升。',
  },
  {
    refId: 120,
    desc: '点亮光环_橙色及以上品质的门客达到20级后，可点亮光环。<br><br>升级光环_橙色门客使用琉璃灯，红色以上门客使用长明灯。_每位门客的光环只加成自己。',
  },
];
