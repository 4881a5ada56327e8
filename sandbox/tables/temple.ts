/** Data tables of the temple (五路财神): players summon five gods, who strengthen talents (staff members) and shops. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { EffectRow } from '../../src/model/talent/FightAttributionVO';
import type {
  TempleBuyRef as Buy,
  TempleLevelRef as Level,
  TemplePartRef as Part,
  TempleSkillRef as Skill,
  TempleStageRef as Stage,
  TempleRef as Temple,
} from '../../src/model/temple/TempleRefMgr';
import { offer, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { goodsOf, LAST_LEVEL } from './support/shopRows';
import { stack, stacks } from './support/stacks';
import { leadsTo, type TaskRow } from './support/taskRow';

export const keys = {
  TempleStageRef: ['godRefId', 'stage'],
  TempleLevelRef: ['godRefId', 'level'],
};

const COIN = eItem.TempleCoin;
/** Item that raises a god's grade (品). */
const TABLET = 200470;
const OPENS_AT = 14;

const { operate, minAtk, maxAtk, minHp, maxHp, crit, def } = eAttributeType;

/** Icons of the god packs (恭请财神), in which the player buys a god for the temple with real money. */
const doors = [
  { functionId: eFnId.GodBuy1, way: eGetWay.GodBuy1, name: '请招财神', icon: 'GodBuy1' },
  { functionId: eFnId.GodBuy2, way: eGetWay.GodBuy2, name: '请利市神', icon: 'GodBuy2' },
  { functionId: eFnId.GodBuy3, way: eGetWay.GodBuy3, name: '请增福神', icon: 'GodBuy3' },
];

export const FunctionOpenRef = [
  // Because of `parentId`, the badge (red dot) of the temple also appears on the tab that opens the main street.
  stands(eFnId.Temple, { name: '五路财神', icon: 'temple', parentId: eFnId.industry, getWayRefId: eGetWay.Temple }),
  ...doors.map(({ functionId, way, name, icon }, index) =>
    stands(functionId, { ...offer, name, icon, order: 67 + index, getWayRefId: way }),
  ),
];

interface Theme {
  name: string;
  opens: Pick<Temple, 'openCondition' | 'unlockCost'>;
  /** Attributes of talents (staff members) that the god increases, as ids from `eAttributeType`. */
  types: readonly number[];
  skill: string;
  /** Additional coins per minute in each shop, for each grade of the god. */
  coins?: number;
  /** Additional income of the shops in ten-thousandths, for each grade of the god. */
  rate?: number;
}

const atLevel = (target: number) => ({ type: 'targetLevel', target, condition: 0 });

const gods: readonly Theme[] = [
  {
    name: '招宝',
    opens: { openCondition: null, unlockCost: stack(COIN, 20) },
    types: [operate],
    skill: '开门见喜',
    coins: 15,
  },
  {
    name: '纳珍',
    opens: { openCondition: atLevel(15), unlockCost: '' },
    types: [minHp, maxHp],
    skill: '聚沙成塔',
    coins: 20,
  },
  {
    name: '招财',
    opens: { openCondition: null, unlockCost: stack(COIN, 200) },
    types: [minAtk, maxAtk],
    skill: '日进斗金',
    coins: 30,
  },
  {
    name: '利市',
    opens: { openCondition: atLevel(20), unlockCost: stack(COIN, 400) },
    types: [def],
    skill: '一本万利',
    rate: 100,
  },
  { name: '增福', opens: { openCondition: atLevel(25), unlockCost: '' }, types: [crit], skill: '福泽绵长', rate: 150 },
];

const places = [eGetWay.Temple1, eGetWay.Temple2, eGetWay.Temple3, eGetWay.Temple4, eGetWay.Temple5];

export const GetAwayRef: Way[] = [
  { id: eGetWay.Temple, name: '五路财神', jumpClass: eFnId.Temple, showJump: 1 },
  ...gods.map(({ name }, index) => ({ id: places[index], name: `${name}神`, jumpClass: eFnId.Temple, showJump: 1 })),
  ...doors.map(({ way, name, functionId }) => ({ id: way, name, jumpClass: functionId, showJump: 1 })),
];

export const TempleRef: Temple[] = gods.map(({ name, opens }, index) => ({
  refId: index + 1,
  name: `${name}神`,
  ...opens,
  consumeResources: [COIN, TABLET],
}));

// ---- grades and levels of the gods, and parts of the temple

const grades = ['六品', '五品', '四品', '三品', '二品', '一品'];
const colours = ['c9d99a', '9fe0b6', 'a9d2f5', 'dcbcf7', 'ffd08a', 'ffab98'];
const LEVELS_OF_GRADE = 10;
const PARTS = 6;

const percentages: readonly number[] = [operate, minAtk, maxAtk];
/**
 * Returns the bonus that a god adds to an attribute of talents (staff members). Attack and the income from shops grow
 * by a percentage, other attributes by a fixed amount.
 */
const gift = (type: number, amount: number): EffectRow =>
  percentages.includes(type) ? [type, 0, 5 * amount] : [type, amount];

export const TempleStageRef: Stage[] = gods.flatMap(({ types }, index) =>
  grades.map((name, grade): Stage => {
    const stage = grade + 1;
    const god = `god${index + 1}`;
    return {
      godRefId: index + 1,
      stage,
      name,
      title: `wlcs_tilte_0${stage + 1}`,
      colour: colours[grade],
      levelMax: LEVELS_OF_GRADE * stage,
      stageUpCost: stack(TABLET, 2 * stage),
      stageEffect: types.map((type): EffectRow => gift(type, 20 * stage)),
      levelEffect: types.map((type): EffectRow => gift(type, stage)),
      shenti: `${god}_body`,
      pibo: `${god}_shawl`,
      tou: `${god}_head`,
      toushi: `${god}_ornament`,
      youshouchi: `${god}_right`,
      zuoshouchi: `${god}_left`,
    };
  }),
);

export const TempleLevelRef: Level[] = gods.flatMap((_, index) =>
  Array.from({ length: LEVELS_OF_GRADE * grades.length }, (_, before): Level => {
    const level = before + 1;
    return {
      godRefId: index + 1,
      level,
      effect: [minHp, maxHp].map((type): EffectRow => [type, 4 * level]),
      stageLevelCost: stack(COIN, 2 + Math.floor(level / 2)),
      partsId: Math.ceil((level * PARTS) / (LEVELS_OF_GRADE * grades.length)),
    };
  }),
);

export const TemplePartRef: Part[] = Array.from({ length: PARTS }, (_, index) => ({
  refId: index + 1,
  pic: `part${index + 1}`,
  lockPic: `part${index + 1}_off`,
}));

export const TempleSkillRef: Skill[] = gods.flatMap(({ skill, coins = 0, rate = 0 }, index) =>
  grades.map((_, grade) => ({
    refId: 100 * (index + 1) + grade + 1,
    godRefId: index + 1,
    godStage: grade + 1,
    name: skill,
    level: grade + 1,
    icon: `temple${index + 1}`,
    makeMoneySpeed: coins * (grade + 1),
    makeMoneySpeedRate: rate * (grade + 1),
  })),
);

/** Gods that are sold for real money. Players can buy them only in this order. */
const sold = [
  { god: 3, coins: 150, tablets: 4 },
  { god: 4, coins: 300, tablets: 8 },
  { god: 5, coins: 600, tablets: 16 },
];

export const TempleBuyRef: Buy[] = sold.map(({ god, coins, tablets }, index) => {
  const own = TempleStageRef.filter(({ godRefId }) => godRefId === god);
  const { shenti, pibo, tou, toushi, youshouchi, zuoshouchi } = own[own.length - 1];
  const top = LEVELS_OF_GRADE * grades.length;
  const [[, stamina = 0]] = TempleLevelRef.find((row) => row.godRefId === god && row.level === top)?.effect ?? [[0, 0]];
  return {
    refId: index + 1,
    functionId: doors[index].functionId,
    godId: god,
    level: 15,
    openDay: index + 1,
    preBuy: index,
    productId: 7801 + index,
    reward: stacks([COIN, coins], [TABLET, tablets]),
    name: `${gods[god - 1].name}神`,
    icon: `temple${god}`,
    shenti,
    pibo,
    tou,
    toushi,
    youshouchi,
    zuoshouchi,
    desc1: top,
    desc2: stamina,
  };
});

// ---- items, shop and tasks

export const ItemRef: Item[] = [
  item(COIN, '功德铜钱', '投进五路财神庙的功德箱，一砖一瓦都记得您。', 4, {
    obtainMethod: givenBy(eGetWay.Daily_Task, eGetWay.Diamond_Shop),
  }),
  item(TABLET, '鎏金匾', '挂上殿门，神位便升一品。', 5, { obtainMethod: givenBy(eGetWay.Diamond_Shop) }),
];

const late = { parameter: `${OPENS_AT}_${LAST_LEVEL}`, taskDesc: `角色等级${OPENS_AT}级可购买` };

const DAY = 1;
const WEEK = 4;
/** First id of the goods that this file adds to the item shop. The shop's own goods have lower ids. */
const SHELF = 1000 * eShopId.HundredGoodsShop + 700;

export const ShopItemRef: Goods[] = goodsOf(eShopId.HundredGoodsShop, [
  ['功德铜钱', [COIN, 10], [eItem.GOLD, 400], 3, DAY, { id: SHELF, sort: 700, ...late }],
  ['鎏金匾', [TABLET, 1], [eItem.DIAMONDS, 80], 5, WEEK, { id: SHELF + 1, sort: 701, ...late }],
]);

export const DailyTaskRef: TaskRow[] = [
  {
    id: 1701,
    sort: 17,
    desc: '接待8位访客，积些功德',
    count: 8,
    finishCondition: { type: 'visitor' },
    reward: stacks([COIN, 12], [100010, 10]),
    targetLocation: String(eGetWay.LeafEvent),
  },
];

export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.Temple,
  '生意人信个好彩头，去五路财神那里请一位',
  { type: 'god', target: 1 },
  eGetWay.Temple,
  CGuideUid.uid121,
);

export const ResultCodeRef: Result[] = [
  { refId: 9610, tip: '这位财神还请不动' },
  { refId: 9611, tip: '这位财神已经请到了' },
  { refId: 9612, tip: '先修缮殿宇，才能继续捐建' },
  { refId: 9613, tip: '已经修到最高了' },
];
