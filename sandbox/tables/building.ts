/**
 * Data tables of the player's shops: prices, workers, fireworks that earn coins, and visitors whom the player helps for
 * rewards.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eBUILDING_RANDOM_EVENT_TYP } from '../../src/core/defs/eBUILDING_RANDOM_EVENT_TYP';
import { eBUILDING_TUPE } from '../../src/core/defs/eBUILDING_TUPE';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { BuildingRandomEventRef as Event } from '../../src/model/building/config/BuildingRandomEventRefMgr';
import type { BuildingRef as Shop } from '../../src/model/building/config/BuildingRefMgr';
import type { IndustryLevelRef as Level } from '../../src/model/building/config/IndustryLevelRefMgr';
import type { MarketingActivityOrderRef as Fireworks } from '../../src/model/building/config/MarketingActivityOrderRefMgr';
import type { WorkerPriceRef as Wages } from '../../src/model/building/config/WorkerPriceRefMgr';
import { CmdRankType } from '../../src/runtime/net/protocol/enums';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item, resource } from './support/itemRows';
import { stack } from './support/stacks';
import { mainTask, payOf } from './support/taskRow';

/**
 * Rows of `WorkerPriceRef` have no `refId`. This entry names the field that identifies them
 * instead: `industryRefId`, which `industryOf` computes.
 */
export const keys = { WorkerPriceRef: ['industryRefId'] };

/**
 * The arrow function matters. `stands` takes an options object as its second argument, and a bare
 * `.map(stands)` would pass the array index there. `buildingKj` is appended separately because it
 * needs a name of its own.
 */
export const FunctionOpenRef = [
  eFnId.industry,
  eFnId.mainShop,
  eFnId.chatTween,
  eFnId.marketing,
  eFnId.makeMoney,
  eFnId.activitySkip,
  eFnId.LeafEvent,
  eFnId.leafEvent,
  eFnId.leafEventAuto,
]
  .map((id) => stands(id))
  .concat(stands(eFnId.buildingKj, { name: '扩建店铺' }));

// ---- shops

type Own = readonly [
  name: string,
  picture: string,
  desc: string,
  level: number,
  price: number,
  earns: number,
  next: number,
];

/**
 * The position in this list is the identity of a shop: index 0 is shop 1, index 7 is shop 8. Ids,
 * trades, map names, links and rank types are all computed from it, and the main tasks below refer
 * to shops by these numbers. Insert or reorder rows only together with those tasks. `earns`
 * becomes the profit per worker in `BuildingRef`, whereas `next` is read only for
 * `WorkerPriceRef`.
 */
const shops: readonly Own[] = [
  ['香粉铺', 'maincity_building_cxf', '胭脂水粉，十里飘香', 1, 0, 3, 6],
  ['针线坊', 'maincity_building_zxj', '一针一线，皆是心意', 1, 200, 3, 10],
  ['茶点斋', 'mainshop_building_kz', '新茶配点心，坐下便不想走', 3, 600, 4, 25],
  ['云锦庄', 'maincity_building_yhc', '织云为锦，裁月作衣', 5, 1_500, 6, 60],
  ['珍玩阁', 'mainshop_building_zxj', '四海奇珍，识货者来', 7, 2_500, 10, 130],
  ['玉器行', 'mainshop_building_yzp', '石中藏玉，玉中藏光', 10, 6_000, 16, 300],
  ['字画斋', 'mainshop_building_zhp', '满壁山水，一室墨香', 14, 60_000, 25, 700],
  ['金石堂', 'mainshop_building_jst', '镇店之宝，概不还价', 18, 250_000, 40, 1_600],
];

/**
 * Returns the id of a shop's trade (its kind of business). Worker prices and guild skills use this id instead of the
 * shop's id.
 */
const industryOf = (shop: number) => 100 + shop;
/**
 * Workers that come with a shop: 20 in the first, 10 in the others. Both `BuildingRef` and
 * `WorkerPriceRef` take the number from here, so the two tables can't disagree.
 */
const startNum = (shop: number) => (shop === 1 ? 20 : 10);

/** Returns a text with the conditions for buying a shop: the previous shop and, for most shops, a player level. */
function conditionOf(index: number) {
  // Skips name, picture and description to reach the fourth column, the player level.
  const [, , , level] = shops[index];
  // Index 0 is the first shop, which has no predecessor to name. Without this check, `shops[-1]`
  // would be undefined and reading its name would throw while the module loads.
  const previous = index ? [`买下${shops[index - 1][0]}`] : [];
  // Level 1 isn't worth mentioning, since players begin with it. Shop 2 therefore gets just
  // "买下香粉铺", while shop 3 gets "买下针线坊，角色等级3级". For shop 1 both parts drop out, and joining nothing
  // gives an empty text.
  return [...previous, ...(level > 1 ? [`角色等级${level}级`] : [])].join('，');
}

/**
 * `rankType` and `targetLocation` are offsets from the first member of an enum, so the values for
 * the eight shops must be consecutive there. Shop 3 has index 2, for example: its rank type is the
 * first one plus 2, its trade is 103, and its link is `BUILDING_1 + 1`, which is shop 2.
 * `Math.max` makes shop 1 link to itself instead of to the value before `BUILDING_1`.
 */
export const BuildingRef: Shop[] = shops.map(([name, imgBuilding, desc, playerLevel, price, workerProfit], index) => ({
  refId: index + 1,
  name,
  type: eBUILDING_TUPE.shop,
  imgBuilding,
  desc,
  taskDesc: conditionOf(index),
  playerLevel,
  cost: stack(eItem.DOLLAR, price),
  // Link for players who can't buy this shop yet. It leads to the previous shop, which they buy or extend first.
  targetLocation: eGetWay.BUILDING_1 + Math.max(0, index - 1),
  rankType: CmdRankType.buildingFurnitureValue1 + index,
  industryRefId: industryOf(index + 1),
  workerProfit,
  workerNum: startNum(index + 1),
  map: `shop${index + 1}`,
  enterSound: '',
  enterSoundLoop: 1,
}));

/** Maximum number of workers in a shop, even at the highest player level. */
export const MOST_WORKERS = 300;

/**
 * `price` here is the seventh column (`next`), not the price of the shop itself: the six commas
 * skip everything before it. Shop 3 gets trade 103, price 25 and 10 starting workers. The limit is
 * the same for every shop, and the worker targets in the main tasks have to stay below it.
 */
export const WorkerPriceRef: Wages[] = shops.map(([, , , , , , price], index) => ({
  industryRefId: industryOf(index + 1),
  itemRefId: eItem.DOLLAR,
  price,
  startNum: startNum(index + 1),
  rise: 500,
  maxNum: MOST_WORKERS,
}));

/**
 * Highest shop level. It sets the number of rows in `IndustryLevelRef` and marks the row that has
 * no further extension to pay for.
 */
const HIGHEST = 50;
/** Shop levels that unlock another slot for a talent (staff member). */
const seatsFrom = [1, 3, 6, 10, 15];

/**
 * The cost in a row pays for the step to the next level, which is why the last row has none. Level
 * 1 asks for 5 building plans and level 2 for 10, so the 15 plans from one task in `growing` cover
 * both steps. The multiplier grows by 0.2 per level, from 1 at level 1 to 10.8 at level 50;
 * dividing whole numbers by 10 keeps such values free of accumulated rounding errors. Slots are
 * counted from `seatsFrom`: level 6 has reached 1, 3 and 6, which makes 3 slots, and from level 15
 * on there are 5.
 */
export const IndustryLevelRef: Level[] = Array.from({ length: HIGHEST }, (_, index) => {
  // Levels count from 1, array indexes from 0.
  const level = index + 1;
  return {
    refId: level,
    cost: level < HIGHEST ? stack(eItem.OLD_CITY_ITEM2, 5 * level) : '',
    buffMultiple: (10 + 2 * index) / 10,
    seatNum: seatsFrom.filter((from) => from <= level).length,
  };
});

// ---- shop celebrations and visitors

export const MarketingActivityOrderRef: Fireworks[] = [
  { refId: 1, targetVipLevel: 0, rewardMinute: 4 },
  { refId: 2, targetVipLevel: 0, rewardMinute: 5 },
  { refId: 3, targetVipLevel: 0, rewardMinute: 6 },
  { refId: 4, targetVipLevel: 3, rewardMinute: 8 },
  { refId: 5, targetVipLevel: 6, rewardMinute: 10 },
];

/**
 * Kinds of visits: `choice` offers two answers, `thank` just tells something, and `talent` asks
 * for a helper.
 */
const { choice, talent, thank } = eBUILDING_RANDOM_EVENT_TYP;
/**
 * Attributes of talents. The errands below put one of them into `configType`.
 */
const { operate, minAtk, minHp } = eAttributeType;
/**
 * Defaults for all events. Spread it first in a row, because later fields override earlier ones;
 * at the end, it would wipe out the texts. A zero in `gender` or `country` means that the visitor
 * makes no such demand, as in errand 7, which accepts any talent.
 */
const visitor = {
  text1: '',
  text2: '',
  cost1: '',
  cost2: '',
  result1: '',
  result2: '',
  gender: 0,
  country: 0,
  configType: 0,
};

/**
 * `result1` belongs to the answer in `text1`, and `result2` to the one in `text2`, so swap them
 * only in pairs. Visitors of type `thank` have no answers and keep the empty defaults. Two `push`
 * calls further down add more rows to this same array, with ids 101 to 104 and 7 to 9. A new
 * visitor needs an id outside those ranges.
 */
export const BuildingRandomEventRef: Event[] = [
  {
    ...visitor,
    id: 1,
    type: choice,
    npc: '900001',
    title: '柳婆婆的花篮破了，鲜花撒了一地，几位客人正绕道而行。',
    text1: '请伙计帮她拾花，再借她一只新篮子',
    text2: '买下一束，插在店门口',
    result1: '婆婆连声道谢，第二天逢人便夸您的铺子。',
    result2: '花香引来一串客人，比招牌还管用。',
  },
  {
    ...visitor,
    id: 2,
    type: choice,
    npc: '900002',
    title: '邻铺的账房先生算了三遍，还是差一文钱，急得满头大汗。',
    text1: '陪他再算一遍',
    text2: '悄悄在桌下放一文钱',
    result1: '原来那一文夹在账本里。他笑着请您喝了碗茶。',
    result2: '他捡起钱，愣了愣，朝您拱手一笑。',
  },
  {
    ...visitor,
    id: 3,
    type: thank,
    npc: '900021',
    title: '前日在店里避雨的姑娘又来了，捧着自家蒸的米糕。',
  },
  {
    ...visitor,
    id: 4,
    type: choice,
    npc: '900033',
    title: '说书先生想借您的店门口摆摊，保证只讲半个时辰。',
    text1: '请他进店里讲',
    text2: '让他在门口讲，给他一把椅子',
    result1: '一段书讲完，茶点卖空了两回。',
    result2: '听书的人围了三层，顺手都买了点东西。',
  },
  {
    ...visitor,
    id: 5,
    type: thank,
    npc: '900014',
    title: '打更的老人路过，说昨夜替您看了一宿的门。',
  },
  {
    ...visitor,
    id: 6,
    type: choice,
    npc: '900032',
    title: '采茶女带来一筐新茶，说是今年头一场雨后的。',
    text1: '请街坊们一起尝尝',
    text2: '留着招待贵客',
    result1: '一条街都知道您这儿有好茶了。',
    result2: '贵客喝了三杯，买了三匹布。',
  },
];

/** Item that adds a visitor to the council hall. Players get it by using an invitation card. */
export const VISITOR = 100_199;

/**
 * The two rows work together: using the card yields one `VISITOR`, as its `effectValue` says. The
 * visitor row has an empty `obtainMethod`, while the card points players to the diamond shop. Main
 * task 10171 also gives a card.
 */
export const ItemRef: Item[] = [
  { ...resource, refId: VISITOR, name: '访客', desc: '在议事堂等您接待。', icon: '200059', order: 3, obtainMethod: [] },
  item(eItem.LeafEventCard, '访客帖', '送出一张，议事堂便多一位访客。', 3, {
    effectType: eEFFECT_TYPE.treasure,
    effectValue: stack(VISITOR, 1),
    obtainMethod: givenBy(eGetWay.Diamond_Shop),
  }),
];

/** Event type for people who wait in front of a shop for a while and have a reward for the player. */
const OUTSIDE = 4;
/**
 * The position determines the event id, starting at 101. Append new texts at the end, so that the
 * existing ids stay the same.
 */
const passers = [
  '老主顾路过，留下几枚铜钱，说是上回忘了给。',
  '街坊捡到您店里的木牌，一路小跑送了回来。',
  '过路的客人照着您的招牌画了一张画，引来一圈人看。',
  '有人来还伞：那日大雨，多亏您店里借了一把。',
];
// The story of a passer-by goes into `text1`, and `title` stays empty, unlike for the visitors
// above. Ids from 101 keep clear of the single-digit ids of the other events. The cast lets the
// compiler accept `OUTSIDE`, a plain number, as an event type.
BuildingRandomEventRef.push(
  ...passers.map(
    (text1, index) => ({ ...visitor, id: 101 + index, type: OUTSIDE, npc: '', title: '', text1 }) as Event,
  ),
);

/**
 * Visitors who ask the player to send a talent (staff member) as a helper. The first visitor accepts any talent, the
 * second only a woman, the third only somebody from the country Liang.
 */
const errands: Event[] = [
  {
    ...visitor,
    id: 7,
    type: talent,
    npc: '900004',
    title: '酒楼今日摆寿宴，账房先生却病倒了。掌柜想借一位会算账的帮手。',
    text1: '流水一般的账，经帮手一念都成了趣谈。掌柜连夸三声好。',
    text2: '账是对上了，只是把寿桃算成了包子。掌柜笑着摆摆手。',
    configType: operate,
  },
  {
    ...visitor,
    id: 8,
    type: talent,
    npc: '900024',
    title: '渡口的船娘要送一船瓷器过险滩，想请一位姑娘同去壮胆。',
    text1: '浪头打来，姑娘一把稳住了船舵。瓷器一件没碎。',
    text2: '碎了两只碗。船娘说，人没事就好，碗值几个钱。',
    gender: 2,
    configType: minHp,
  },
  {
    ...visitor,
    id: 9,
    type: talent,
    npc: '900014',
    title: '打更的老人昨夜听见怪声，想找一位北凉来的帮手陪他走一夜。',
    text1: '怪声原来是一窝小猫。两人一人抱了两只回来。',
    text2: '走到半路两人都怕了，在馄饨摊上坐到天亮。',
    country: 2,
    configType: minAtk,
  },
];
// In these rows, `text1` and `text2` aren't answers to choose from, but two endings: in the first
// the helper does well, in the second things go less smoothly.
BuildingRandomEventRef.push(...errands);

// ---- links and main tasks

export const GetAwayRef: Way[] = [
  ...shops.map(([name], index) => ({ id: eGetWay.BUILDING_1 + index, name, jumpClass: eFnId.industry, showJump: 1 })),
  { id: eGetWay.BUILDING_RECRUIT, name: '招募伙计', jumpClass: eFnId.industry, showJump: 1 },
  { id: eGetWay.BUILDING_EXTENSION, name: '扩建店铺', jumpClass: eFnId.buildingKj, showJump: 1 },
  { id: eGetWay.BUILDING_SEND, name: '门客入驻', jumpClass: eFnId.industry, showJump: 1 },
  { id: eGetWay.MARKETING_VIEW, name: '庆典活动', jumpClass: eFnId.marketing, showJump: 1 },
  { id: eGetWay.EARNINGS, name: '赚钱速度', jumpClass: eFnId.industry, showJump: 1 },
  { id: eGetWay.LeafEvent, name: '议事堂', jumpClass: eFnId.LeafEvent, showJump: 1 },
];

/**
 * For `shopLevel`, `condition` is the shop number and `target` the level to reach. Buying a shop
 * brings it to level 1, so "buy shop 3" is condition 3 with target 1. The descriptions repeat
 * numbers by hand: task 11001 mentions 60,000 coins, the price of shop 7 in `shops`, and others
 * name their target. Change both together.
 */
export const MainTaskRef = [
  mainTask(
    10001,
    '买下针线坊，让街上有您的第二块招牌',
    { type: 'shopLevel', condition: 2, target: 1 },
    eGetWay.BUILDING_2,
  ),
  mainTask(10002, '客人多了，招募10名伙计', { type: 'hire', target: 10 }, eGetWay.BUILDING_RECRUIT),
  mainTask(10003, '香粉铺太挤了，把它扩建到2级', { type: 'shopLevel', condition: 1, target: 2 }, eGetWay.BUILDING_1),
  mainTask(
    10004,
    '门客在等您点名：为他们升级4次',
    { type: 'train', target: 4 },
    eGetWay.TALENT,
    stack(eItem.ZhaoMuQuan, 1),
  ),
  mainTask(10010, '等级够了，买下茶点斋', { type: 'shopLevel', condition: 3, target: 1 }, eGetWay.BUILDING_3),
  mainTask(10013, '伙伴招募今日有一次免费，去请1位门客', { type: 'recruit', target: 1 }, eGetWay.TalentRecruit),
  mainTask(
    10015,
    '针线坊也忙起来了，把它扩建到3级',
    { type: 'shopLevel', condition: 2, target: 3 },
    eGetWay.BUILDING_2,
    stack(eItem.ZhaoMuQuan, 1),
  ),
  mainTask(
    10171,
    '议事堂里有人等您，接待1位访客',
    { type: 'visitor', target: 1 },
    eGetWay.LeafEvent,
    stack(eItem.LeafEventCard, 1),
  ),
  mainTask(10191, '老铺的账要人看，共为门客升级40次', { type: 'train', target: 40 }, eGetWay.TALENT),
  mainTask(10201, '买下云锦庄，半条街都认得您了', { type: 'shopLevel', condition: 4, target: 1 }, eGetWay.BUILDING_4),
  mainTask(10251, '买下珍玩阁，请行家来掌眼', { type: 'shopLevel', condition: 5, target: 1 }, eGetWay.BUILDING_5),
  mainTask(10331, '攒够100点庆典值，办一场庆典', { type: 'firework', target: 1 }, eGetWay.MARKETING_VIEW),
  mainTask(10286, '买下玉器行，城里最亮的一块招牌', { type: 'shopLevel', condition: 6, target: 1 }, eGetWay.BUILDING_6),
  mainTask(
    11001,
    '字画斋的匾额写好了，攒六万铜钱买下它',
    { type: 'shopLevel', condition: 7, target: 1 },
    eGetWay.BUILDING_7,
  ),
];

/**
 * Main tasks in which players invest in their shops: they hire workers, or extend a shop. The rewards include building
 * plans, which the next extension needs.
 */
const growing: readonly (readonly [
  id: number,
  shop: number,
  type: 'workers' | 'shopLevel',
  target: number,
  desc: string,
])[] = [
  [10006, 2, 'workers', 45, '针线坊的绣架还空着一半，把伙计添到45名'],
  [10012, 3, 'workers', 40, '新铺开张缺人手，把茶点斋的伙计添到40名'],
  [10017, 1, 'workers', 80, '香粉铺门口排起了队，把伙计添到80名'],
  [10221, 4, 'workers', 35, '云锦庄接了嫁衣的大单，把伙计添到35名'],
  [10283, 5, 'workers', 25, '珍玩阁的宝贝没人看着，把伙计添到25名'],
  [10296, 6, 'workers', 25, '玉器行刚开张，把伙计添到25名'],
  [10306, 5, 'workers', 40, '新到的古玩摆满了架，把珍玩阁的伙计添到40名'],
  [10341, 5, 'workers', 50, '行家一拨接一拨，把珍玩阁的伙计添到50名'],
  [10351, 5, 'shopLevel', 3, '新到的屏风进不了门，把珍玩阁扩建到3级'],
  [10354, 6, 'workers', 40, '城里人人想要一块好玉，把玉器行的伙计添到40名'],
  [10421, 5, 'workers', 60, '满城的行家都往珍玩阁去，把伙计添到60名'],
  [10431, 6, 'shopLevel', 3, '看玉的人围了三层，把玉器行扩建到3级'],
  [10471, 6, 'workers', 55, '茶商带来了远客，把玉器行的伙计添到55名'],
  [10478, 4, 'workers', 65, '绸缎卖到了邻城，把云锦庄的伙计添到65名'],
  [10536, 3, 'workers', 75, '茶点斋的蒸笼转得飞快，把伙计添到75名'],
  [10621, 4, 'workers', 75, '布匹堆到了门外，把云锦庄的伙计添到75名'],
  [10681, 6, 'workers', 60, '求玉的帖子堆成了山，把玉器行的伙计添到60名'],
  [10741, 5, 'workers', 65, '珍玩阁的名声传出了城，把伙计添到65名'],
  [10781, 4, 'workers', 80, '榜首也穿云锦庄的衣裳，把那里的伙计添到80名'],
  [10821, 5, 'workers', 75, '大赛的看客来看宝，把珍玩阁的伙计添到75名'],
  [10881, 6, 'workers', 65, '百里外有人来选玉，把玉器行的伙计添到65名'],
  [10911, 3, 'workers', 90, '画舫也订茶点斋的点心，把伙计添到90名'],
  [10941, 2, 'workers', 70, '针线坊的活计排到了月底，把伙计添到70名'],
  [10971, 1, 'workers', 100, '老铺的香粉供不应求，把香粉铺的伙计添到100名'],
];
// `condition` is the shop number, and the link is derived from it: task 10006 is about shop 2 and
// leads to `BUILDING_1 + 1`. The reward text joins the usual pay and 15 building plans with a
// comma. Keep this call above `GuideNewRef`, so that `hints` receives the list with these tasks in
// it.
MainTaskRef.push(
  ...growing.map(([id, condition, type, target, desc]) => ({
    id,
    desc,
    finishCondition: { type, condition, target },
    // These tasks give no renown (experience points), so that players don't reach higher levels too early.
    reward: `${payOf(id)},${stack(eItem.OLD_CITY_ITEM2, 15)}`,
    targetLocation: String(eGetWay.BUILDING_1 + condition - 1),
  })),
);

/**
 * The map assigns a guide to particular tasks. Entries for `growing` are generated: tasks about
 * workers share the guide of the hiring task 10002, and extensions share that of 10003 and 10015.
 * A new row in `growing` thus needs no edit here. The generated entries come last and would win
 * over a handwritten one with the same id, but at present no id occurs in both.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid18, {
  10002: CGuideUid.uid26,
  10003: CGuideUid.uid49,
  10004: CGuideUid.uid56,
  10013: CGuideUid.uid53,
  10015: CGuideUid.uid49,
  10191: CGuideUid.uid56,
  10171: CGuideUid.uid70,
  10331: CGuideUid.uid194,
  ...Object.fromEntries(growing.map(([id, , type]) => [id, type === 'workers' ? CGuideUid.uid26 : CGuideUid.uid49])),
});

/**
 * Several messages mirror rules from the tables above: 1503 the level limit `HIGHEST`, 1504 the
 * slots in `seatsFrom`, and 1506 the demands of the visitors in `errands`.
 */
export const ResultCodeRef: Result[] = [
  { refId: 1005, tip: '伙计已满，提升角色等级可招募更多' },
  { refId: 1501, tip: '此店铺尚不能购买' },
  { refId: 1502, tip: '请先买下此店铺' },
  { refId: 1503, tip: '店铺已扩建到最高等级' },
  { refId: 1504, tip: '此座位尚未开启' },
  { refId: 1506, tip: '这位门客不合访客的要求' },
  { refId: 1505, tip: '这位访客已经离开了' },
];
