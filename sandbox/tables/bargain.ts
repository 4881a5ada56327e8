/**
 * Data tables of bargaining: in each stage, players pay for sales tricks to sell products, and then fight a battle
 * against a rich buyer.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type {
  BargainScoreRef as Score,
  BargainStageRef as Stage,
  BargainTypeRandomRef as Trick,
  BargainTypeLevelRef as TrickCost,
} from '../../src/model/bargain/BargainRefMgr';
import type { EnemyRef as Enemy } from '../../src/model/fight/config/EnemyRefMgr';
import { fightValues } from './mainline';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { stack, stacks } from './support/stacks';
import { talentCalled } from './support/story/cast';
import { mainTask } from './support/taskRow';
import { RewardGroupRef as medicines } from './talentGrowth';
import { RewardGroupRef as vehicles } from './vehicle';

export const keys = { BargainTypeLevelRef: ['stageRefId', 'level'] };

const { DOLLAR: COINS, DIAMONDS, ALUMINIUM, BargainNum, CUOSHANGMENGPIAO: TICKET } = eItem;

// ---- stages, rich buyers and grades

type Place = readonly [name: string, power: number, boss: string, title: string, desc: string, dialog: string];

const places: readonly Place[] = [
  [
    '秦淮早市',
    900,
    '周算盘',
    '米行周员外',
    '天刚亮，河边的摊子已经支了起来。',
    '一文是一文。你若算得过我，这一船我全要了。',
  ],
  ['巷口花集', 1_000, '柳婆婆', '花市柳行首', '满巷花香，识货的人都走得慢。', '姑娘嗓门不小，且看你的货有没有这么响。'],
  ['城南茶会', 1_100, '顾青棠', '茶商顾东家', '茶过三巡，正是开口谈价的时候。', '茶不急着喝，价也不急着降。'],
  ['雨花布市', 1_250, '黎锦娘', '染坊黎老板', '各家都把最亮的料子挂在了风口。', '这颜色，差了半刻的火候。说服我。'],
  ['西关马集', 1_400, '阿依娜', '马帮大掌柜', '驼铃一响，关外的客商就到了。', '马认得好草，我认得好货。亮出来吧。'],
  ['夫子庙灯市', 1_600, '段飞白', '灯坊段主人', '华灯初上，人比灯还多。', '字要一笔写成，买卖也该一口说定。'],
  ['运河码头', 1_900, '裴照川', '漕运裴东主', '船只在这里停一夜，生意也只有一夜。', '船五更开。五更之前，让我点头。'],
  ['百工坊', 2_300, '木玲珑', '机关木大师', '能自己响的算盘，能自己卖的货。', '我的木鸟说不值。你同它讲讲？'],
  ['海客番市', 2_800, '罗千帆', '海商罗船主', '带着盐味的香料，说着四海的价钱。', '七海我都还过价，还没在岸上输过。'],
  ['冰窖夏集', 3_500, '秦霜降', '冰行秦大掌柜', '三伏天里，最热闹的是最凉的地方。', '话说快些，冰会化，我的耐心也会。'],
  ['望江楼宴', 4_500, '凤九歌', '酒楼凤东家', '一楼听曲，二楼饮酒，三楼成交。', '先饮一杯。醒着说的价，我从来不信。'],
  ['万商大会', 6_000, '玄鹿先生', '天下第一估', '四国商人齐聚金陵，只等一声开市。', '你的货，十年之后值几何？'],
];

const GROUPS = 200_000;
/**
 * Basic price in coins, from which all prices of a stage are calculated. It rises with each stage, about as fast as the
 * income of the players' shops.
 */
const priceOf = (stage: number) => Math.round(8 * 1.24 ** (stage - 1)) * 10;
const coins = (count: number) => stack(COINS, count);
const [FEW, SOME, PERHAPS] = [1, 2, 4];
/** From this stage on, players can use one sales trick more than in earlier stages. */
const LONG = 7;

export const BargainStageRef: Stage[] = places.map(([name, recommendPower, , , desc, dialog], index) => {
  const refId = index + 1;
  return {
    refId,
    name,
    desc,
    bg2: `stage_${1 + (index % 4)}`,
    previewReward: stacks(
      [ALUMINIUM, SOME],
      [medicines[0].itemId, FEW],
      [vehicles[0].itemId, PERHAPS],
      [DIAMONDS, PERHAPS],
    ),
    recommendPower,
    preStageRefId: index,
    targetLevel: 10 + refId,
    count: refId < LONG ? 5 : 6,
    scoreRefId: refId,
    bossEnemyGroupRefId: GROUPS + refId,
    bossScore: 1_500,
    bossCost: coins(3 * priceOf(refId)),
    dialog,
  };
});

export const EnemyRef: Enemy[] = places.map(([, power, boss, title], index) => ({
  refId: 10 * (GROUPS + index + 1) + 1,
  groupId: GROUPS + index + 1,
  talentId: talentCalled(boss).talentId,
  title,
  level: Math.round(power / 50),
  hp: Math.round(power * 2.5),
  effect: fightValues(power),
}));

/** Scores for the grades C, B, A, S and SS. Every player gets at least a C, but an S needs good sales tricks. */
export const BargainScoreRef: Score[] = places.map((_, index) => {
  const more = index < LONG - 1 ? 60 * index : 60 * index + 600;
  const [b, a, s, ss] = [1_800, 2_600, 3_400, 4_400].map((score) => score + more);
  return {
    refId: index + 1,
    scoreRange1: `0_${b - 1}`,
    scoreRange2: `${b}_${a - 1}`,
    scoreRange3: `${a}_${s - 1}`,
    scoreRange4: `${s}_${ss - 1}`,
    scoreRange5: `${ss}_999999`,
  };
});

// ---- sales tricks

/** Label of the sales tricks that give the player an extra turn. In each turn, players use one trick. */
export const ENCORE = '带货次数+1';

type Method = readonly [name: string, level: number, share: number, desc2: string, encore?: true];

const methods: readonly Method[] = [
  ['沿街吆喝', 1, 200, '嗓子一亮，三条巷子都探出头来。'],
  ['糕点试吃', 1, 220, '先尝后买。尝过的人，多半不好意思空手走。'],
  ['街坊捎信', 1, 180, '柳婆婆知道了，便等于全城都知道了。'],
  ['满百赠礼', 1, 240, '礼不重，贵在系了一只好看的结。'],
  ['说书带货', 2, 360, '话到紧要处，先卖一轮货，再听下回分解。'],
  ['限量令牌', 2, 340, '只发五十枚。第五十一位客人当场红了眼。'],
  ['红包开市', 2, 260, '红包撒出去，人群围上来，再也散不开。', true],
  ['银秤公道', 2, 380, '当面过秤，分量只多不少。'],
  ['名士题字', 3, 560, '墨还没干，字旁边的货已经空了。'],
  ['歌女团扇', 3, 540, '扇面半掩，唱的是曲，夸的是货。'],
  ['彩灯夜市', 3, 580, '灯一亮，旧货也像新的，新货像宝贝。'],
  ['藏宝香囊', 3, 440, '每十只藏一张再来一回的签。', true],
  ['罗裙走秀', 4, 820, '走到第三步，已经有人在问衣裳的价。'],
  ['烟花压轴', 4, 660, '半城的人抬头，另外半城的人赶来。', true],
  ['御用金印', 4, 860, '印是真的。至于是哪位大人的，客官别问。'],
  ['清茶一席', 4, 800, '不谈买卖，只喝茶。茶喝完，货也卖完了。'],
];

/** Numbers of the pictures (`sale_1` and so on) that are shown for the sales tricks. */
const [STREET, GARDEN, NIGHT, RIVER] = [1, 2, 3, 4];
const scenes = [
  [STREET, STREET, GARDEN, STREET],
  [RIVER, STREET, STREET, RIVER],
  [GARDEN, RIVER, NIGHT, GARDEN],
  [STREET, NIGHT, STREET, GARDEN],
].flat();

export const BargainTypeRandomRef: Trick[] = methods.map(([name, level, share, desc2, encore], index) => ({
  refId: index + 1,
  name,
  desc: encore ? ENCORE : '',
  desc2,
  share,
  level,
  buildingPath: `trick_${index + 1}`,
  bigIcon: `sale_${scenes[index]}`,
}));

/** Price of a sales trick by its level, as a multiple of the stage's basic price. */
const dearness = [1, 2, 4, 7];

export const BargainTypeLevelRef: TrickCost[] = places.flatMap((_, index) =>
  dearness.map((times, level) => ({
    stageRefId: index + 1,
    level: level + 1,
    cost: coins(times * priceOf(index + 1)),
  })),
);

// ---- items, main task and texts

export const ItemRef: Item[] = [
  item(TICKET, '商盟票', '凭票多做一场买卖，议价秤添一杆。', 4, {
    useType: eUSE_TYPE.directUse,
    effectType: eEFFECT_TYPE.treasure,
    effectValue: stack(BargainNum, 1),
    obtainMethod: givenBy(eGetWay.Diamond_Shop),
  }),
];

export const ConstantRef: Constant[] = [{ refId: 'AcquisitionQuickNeedVipLevel', value: '3' }];

export const FunctionOpenRef = [
  stands(eFnId.Bargain, { name: '带货', getWayRefId: eGetWay.Bargain }),
  stands(eFnId.BargainQuick, { name: '带货扫荡' }),
  stands(eFnId.bargainSkip, { name: '跳过带货动画' }),
  stands(eFnId.bargainAuto, { name: '一键带货' }),
];

export const GetAwayRef: Way[] = [{ id: eGetWay.Bargain, name: '带货', jumpClass: eFnId.Bargain, showJump: 1 }];

export const MainTaskRef = [
  mainTask(10451, '去带货，说动1位大富豪', { type: 'bargain', target: 1 }, eGetWay.Bargain, '1_200151_1'),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid64);

export const ResultCodeRef: Result[] = [
  { refId: 3601, tip: '没有这一关' },
  { refId: 3602, tip: '关卡尚未解锁' },
  { refId: 3603, tip: '另一场带货还没有结束' },
  { refId: 3604, tip: '现在没有带货' },
  { refId: 3605, tip: '这个带货方式现在用不了' },
  { refId: 3606, tip: '大富豪还没有露面' },
  { refId: 3607, tip: '关卡达到SS评级才能扫荡' },
  { refId: 3608, tip: '势力不足，无法一键带货' },
  { refId: 3609, tip: '没有门客可以出战' },
  { refId: 3610, tip: '角色等级不足，还不能扫荡这一关' },
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.Bargain,
    desc:
      '带货_每场消耗一杆议价秤，可用数次带货方式。_越贵的方式卖得越多，有的还会添一次机会。<br><br>' +
      '大富豪_方式用完后大富豪现身，比势力胜出可添一大笔销量，败了可以再来。_提前结束最多得C。<br><br>' +
      '评级_销量决定评级。达到S解锁下一关，达到SS可以扫荡。',
  },
];
