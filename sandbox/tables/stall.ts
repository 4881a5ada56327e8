/**
 * Data tables of stalls (摆摊): players take a stall with a team of talents (staff members) and earn every minute, on
 * their own server or in the cross-server market (南唐商圈).
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eChatFilterMsgShowType } from '../../src/core/defs/eChatFilterMsgShowType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { ePrivilegeEffectRefId } from '../../src/core/defs/ePrivilegeEffectRefId';
import { eShopId } from '../../src/core/defs/eShopId';
import { eSysType } from '../../src/core/defs/eSysType';
import type { EnemyRef as Enemy } from '../../src/model/fight/config/EnemyRefMgr';
import type { PrivilegeCardRef as Card, PrivilegeEffectRef as Effect } from '../../src/model/privilege/PrivilegeRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { KFStallRef as MarketStall } from '../../src/model/stall/KFStallMgr';
import type { StallAreaRef as Area } from '../../src/model/stall/StallAreaRefMgr';
import type { StallRef as Stall } from '../../src/model/stall/StallRefMgr';
import type { StallTeamRef as Team } from '../../src/model/stall/StallTeamRefMgr';
import { fightValues } from './mainline';
import { stands } from './support/functions';
import { STAR_SAND, ZODIAC_JADE } from './support/growth';
import { givenBy, item, resource } from './support/itemRows';
import { link, say } from './support/sayings';
import { goodsOf, type Line, shop } from './support/shopRows';
import { stack, stacks } from './support/stacks';
import { talentCalled } from './support/story/cast';
import { leadsTo } from './support/taskRow';

/**
 * Builds the static rows for both kinds of stall when the module loads. Two private lists,
 * `levels` and `grades`, hold income and guard power, and both the guard groups and the stall rows
 * are derived from them, so a stall and its guards cannot drift apart. The link between them is
 * the group number, which `EnemyRef`, `StallRef` and `KFStallRef` compute in the same way. Coins
 * earned at stalls are the currency of the shop, whose better goods depend on last week's rank.
 * Limits quoted in the rules and messages are plain text and must be changed along with the rows
 * that set them.
 */
export const keys = {
  StallRef: ['stallRefId'],
  StallAreaRef: ['stallAreaRefId'],
  StallTeamRef: ['stallTeamRefId'],
  KFStallRef: ['stallRefId'],
};

const { STALL_STRENGTH, STALL_ITEM, DIAMONDS, GOLD } = eItem;
const OPENS_AT = 11;

/**
 * The market is a child of the stall function through `parentId`. Each `getWayRefId` must have a
 * row in `GetAwayRef`, which points back to the same function through `jumpClass`.
 */
export const FunctionOpenRef = [
  stands(eFnId.stall, { name: '摆摊', icon: 'stall', getWayRefId: eGetWay.STALL }),
  stands(eFnId.kfStall, { name: '南唐商圈', parentId: eFnId.stall, getWayRefId: eGetWay.kfStall }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.STALL, name: '摆摊', jumpClass: eFnId.stall, showJump: 1 },
  { id: eGetWay.STALL_SHOP, name: '摆摊商店', jumpClass: eFnId.stall, showJump: 1 },
  { id: eGetWay.kfStall, name: '南唐商圈', jumpClass: eFnId.kfStall, showJump: 1 },
];

/**
 * Stall strength takes just these three fields from the shared resource row, so it is classed and
 * piled like other resources while keeping its own name, text and quality.
 */
const { type, group, maxPile } = resource;

export const ItemRef: Item[] = [
  item(STALL_STRENGTH, '摆摊体力', '抢一回摊位用去一点，歇一歇便会回来。', 3, { type, group, maxPile }),
  item(STALL_ITEM, '市井铜钱', '摊位上一文一文攒下来的，摆摊商店只收这个。', 4, {
    obtainMethod: givenBy(eGetWay.STALL),
  }),
];

/**
 * All values are strings, also the plain numbers. Costs go through `stack`, which joins an item
 * with its amount. The price of 1 strength for an attempt and the limit of 3 extensions are
 * repeated in the text of `SystemDescRef`, so change both places together.
 */
export const ConstantRef: Constant[] = [
  { refId: 'stallPowerConsume', value: stack(STALL_STRENGTH, 1) },
  { refId: 'kfStallPowerConsume', value: stack(STALL_STRENGTH, 1) },
  { refId: 'stallOvertime1BuyMax', value: '3' },
  { refId: 'stallOvertime1Consume', value: stack(DIAMONDS, 30) },
  { refId: 'successLootPercent', value: '2000' },
  { refId: 'kfSuccessLootPercent', value: '3000' },
  { refId: 'KFSTALL_ITEM_IMG', value: '3001' },
];

// ---- guards of the stalls

const GROUPS = 240_000;

/** Stalls by level: income per minute, power of all guards together, and the title of the guards. */
const levels: readonly (readonly [income: number, power: number, captain: string])[] = [
  [4, 330, '巡街差役'],
  [6, 800, '市令'],
  [9, 1_500, '坊正'],
  [13, 2_600, '行头'],
  [18, 4_500, '牙行主事'],
  [24, 8_000, '榷场监官'],
  [32, 13_000, '市舶使'],
];
/**
 * Stalls in the cross-server market by grade: income per minute, power of all guards together, and the title of the
 * guards.
 */
const grades: readonly (readonly [income: number, power: number, keeper: string])[] = [
  [20, 1_600, '南唐摊主'],
  [30, 4_000, '南唐掌柜'],
  [45, 9_000, '南唐东家'],
];

/**
 * The order of the names matters, because the position of a talent becomes the last digit of the
 * guard's `refId`. Each name must be one that `talentCalled` knows. There are six guards, the same
 * number of talents that players have to send.
 */
const guards = ['石敢言', '马三更', '吴铁口', '叶轻舟', '木玲珑', '白鹭洲'].map((name) => talentCalled(name).talentId);

/**
 * Divides the power of a group evenly among the guards and derives level and health from each
 * share. With a power of 330, each of the six guards gets 55, which gives level 7 (55 / 8 = 6.875,
 * rounded) and 138 health (137.5, rounded). The minimum of 1 keeps a very weak group from getting
 * level 0. Group 240001 gets the ids 2400011 to 2400016; with more than ten guards, ids would run
 * into those of the next group.
 */
const groupOf = (groupId: number, power: number, title: string): Enemy[] =>
  guards.map((talentId, index) => ({
    refId: 10 * groupId + index + 1,
    groupId,
    talentId,
    title,
    level: Math.max(1, Math.round(power / guards.length / 8)),
    hp: Math.round((power / guards.length) * 2.5),
    effect: fightValues(power / guards.length),
  }));

/**
 * The offset of 100 keeps market groups (240101 to 240103) apart from the groups of the home
 * server (240001 to 240007). The guards and the stalls of the market both use this function, so
 * their group numbers agree.
 */
const marketGroup = (grade: number) => GROUPS + 100 + grade;

/**
 * Levels and grades count from 1 but array positions from 0, hence `index + 1`. The result is ten
 * groups of six guards, 60 rows. Stalls of the same level share one group, so a change to a group
 * affects each stall that refers to it.
 */
export const EnemyRef: Enemy[] = [
  ...levels.flatMap(([, power, captain], index) => groupOf(GROUPS + index + 1, power, captain)),
  ...grades.flatMap(([, power, keeper], index) => groupOf(marketGroup(index + 1), power, keeper)),
];

// ---- stalls of the player's own server

const streets = ['青石街', '锦绣坊', '听雨巷', '望江渡', '金谷市', '凌霄台'];
/**
 * Stall ids leave room for 100 numbers per street, so a street can grow well beyond ten stalls
 * before its ids reach those of the next one.
 */
const SPOTS = 10;
/** How many stalls at the beginning of each street are one level better than the others. */
const CORNERS = 3;

/**
 * Makes ten stalls for each of the six streets, with ids 101 to 110 for the first and 601 to 610
 * for the last. The order of `streets` sets page, level and id together, so inserting a street in
 * the middle renumbers the stalls after it.
 */
export const StallRef: Stall[] = streets.flatMap((stallPageName, street) =>
  Array.from({ length: SPOTS }, (_, index) => {
    // The first street has three stalls of level 2 and seven of level 1; the last has three of
    // level 7 and seven of level 6. The best stalls thus use up the seven rows of `levels`.
    // Another street needs another row there, or the lookup of the reward below fails while the
    // module loads.
    const stallLevel = street + (index < CORNERS ? 2 : 1);
    // Stall 101, for example, has level 2, so its guards are group 240002 and it earns 6 coins per
    // minute. Background types repeat after four streets, so the fifth street has type 1 again.
    // Icons shift by one from street to street, so neighbouring streets share most of their
    // pictures.
    return {
      stallRefId: 100 * (street + 1) + index + 1,
      stallAreaRefId: 1,
      stallPage: street + 1,
      stallPageName,
      stallLevel,
      rank: index + 1,
      groupId: GROUPS + stallLevel,
      reward: stack(STALL_ITEM, levels[stallLevel - 1][0]),
      stallBG: `stall_street_${street + 1}`,
      stallBGType: 1 + (street % 4),
      stallIcon: `stall_${street + index}`,
    };
  }),
);

/**
 * The home server has a single area, and each row of `StallRef` refers to it by the number 1. The
 * range shown to players comes from the first and last row of `levels`, now `4~32`, so that list
 * must stay sorted by income.
 */
export const StallAreaRef: Area[] = [
  {
    stallAreaRefId: 1,
    name: '京都商圈',
    itemRefId: STALL_ITEM,
    level: OPENS_AT,
    vip: 0,
    rewardLimit: `${levels[0][0]}~${levels[levels.length - 1][0]}`,
  },
];

/**
 * Base row with each condition at zero. A team then names just the conditions that differ.
 */
const nothing = { level: 0, vip: 0, unlockAmount: 0, privilegeEffectRefId: 0 };

/**
 * Team numbers come from the position in the list, 1 to 7, so add new teams at the end to keep the
 * existing numbers. The first team has no condition. The last depends on the privilege effect that
 * `PrivilegeCardRef` below includes in its card.
 */
export const StallTeamRef: Team[] = [
  { ...nothing },
  { ...nothing, level: 12 },
  { ...nothing, level: 16 },
  { ...nothing, level: 22, vip: 3 },
  { ...nothing, level: 30, vip: 6 },
  { ...nothing, unlockAmount: 328 },
  { ...nothing, privilegeEffectRefId: ePrivilegeEffectRefId.Privige12 },
].map((row, index) => ({ ...row, stallTeamRefId: index + 1 }));

/** Bonuses that a privilege card gives for stalls: one more team, and more income on the player's own server. */
export const PrivilegeEffectRef: Effect[] = [
  {
    refId: ePrivilegeEffectRefId.Privige12,
    type: 0,
    effectId: 0,
    addEffect: 1,
    desc: '多一支<font color="#b23a22">摆摊队伍</font>',
  },
  {
    refId: ePrivilegeEffectRefId.Privige14,
    type: 0,
    effectId: 0,
    addEffect: 11_000,
    desc: '京都摊位收益<font color="#b23a22">+10%</font>',
  },
];

/**
 * The card lists its effects as ids joined by `#`. Both must exist in `PrivilegeEffectRef`, as the
 * bonuses themselves are defined there.
 */
export const PrivilegeCardRef: Card[] = [
  {
    refId: 3,
    name: '市井令',
    order: 3,
    fnrefid: eFnId.stall,
    opendays: 1,
    productId: 1303,
    effect: `${ePrivilegeEffectRefId.Privige12}#${ePrivilegeEffectRefId.Privige14}`,
    reward: stacks([DIAMONDS, 980], [STALL_ITEM, 2_000]),
    dailyReward: stacks([DIAMONDS, 50], [STALL_ITEM, 300]),
  },
];

// ---- cross-server market

/** Stalls of the cross-server market. `trade` is the number of the stall's picture. */
const market: readonly (readonly [name: string, trade: number, grade: number, seats: number, x: number, y: number])[] =
  [
    ['秦淮灯市', 7, 3, 1, 265, 20],
    ['玄武画舫', 6, 2, 3, 30, 150],
    ['钟山茶肆', 0, 2, 3, 500, 150],
    ['乌衣布行', 1, 2, 3, 265, 290],
    ['朱雀桥头', 4, 1, 5, 30, 430],
    ['白鹭药圃', 10, 1, 5, 500, 430],
    ['桃叶渡口', 9, 1, 5, 265, 570],
    ['长干酒垆', 3, 3, 1, 30, 710],
    ['凤台玉作', 8, 3, 1, 500, 710],
  ];

/**
 * Turns each tuple into a stall with an id from 9001 to 9009, far from the ids of home stalls. The
 * first one becomes icon `market_7`, position `265#20`, guard group 240103 and an income of 45 per
 * minute for 480 minutes. Since `redStar` depends on the position in the list, moving another
 * stall to the front also moves the extra difficulty.
 */
export const KFStallRef: MarketStall[] = market.map(([name, trade, grade, maxPlayers, x, y], index) => ({
  stallRefId: 9001 + index,
  name,
  icon: `market_${trade}`,
  scaleX: 1,
  position: `${x}#${y}`,
  level: grade,
  maxPlayers,
  itemRefId: STALL_ITEM,
  groupId: marketGroup(grade),
  // The first stall is harder: players must beat its holder twice to take it.
  redStar: index ? 0 : 1,
  income: String(grades[grade - 1][0]),
  minutes: 8 * 60,
}));

// ---- shop

const [DAY, WEEK] = [1, 4];
/** Sells an item only to players whose stalls had at least this rank on their own server last week. */
const homeRank = (rank: number) => ({
  purchaseAuthority: 8,
  parameter: String(rank),
  taskDesc: `上周京都商圈前${rank}名可购买`,
});
/** Sells an item only to players whose stalls had at least this rank in the cross-server market last week. */
const marketRank = (rank: number) => ({
  purchaseAuthority: 6,
  parameter: String(rank),
  taskDesc: `上周南唐商圈前${rank}名可购买`,
});

export const ShopRef: Shop[] = [
  shop(eShopId.StallShop, '摆摊商店', {
    desc: '摊上赚来的铜钱，都能在这里换成好货',
    funcOpenId: eFnId.stall,
    consumeResources: [STALL_ITEM],
    exchange: 15,
  }),
];

/**
 * Each line holds a label, the goods, the price, how often it can be bought and the period for
 * that limit, then optional conditions. The first sells 500 silver for 240 coins, five times a
 * day; a stall of the lowest level earns that price in an hour (4 × 60). Prices must use
 * `STALL_ITEM`, the one currency that the shop row lists.
 */
const lines: Line[] = [
  ['银两', [GOLD, 500], [STALL_ITEM, 240], 5, DAY],
  ['营造图', [eItem.OLD_CITY_ITEM2, 10], [STALL_ITEM, 400], 3, DAY],
  ['招募令', [eItem.ZhaoMuQuan, 1], [STALL_ITEM, 900], 2, DAY, { purchaseAuthority: 5, parameter: '1' }],
  ['账簿', [eItem.ZhangPu, 10], [STALL_ITEM, 800], 3, DAY],
  ['星砂', [STAR_SAND, 2], [STALL_ITEM, 500], 3, DAY],
  ['生肖玉', [ZODIAC_JADE, 2], [STALL_ITEM, 600], 3, DAY],
  ['云锦', [eItem.CLOTH, 3], [STALL_ITEM, 1_500], 5, WEEK],
  ['行商秘籍', [eItem.Miji, 5], [STALL_ITEM, 1_800], 5, WEEK, homeRank(100)],
  ['陶朱宝典', [eItem.BaoDian, 3], [STALL_ITEM, 2_600], 3, WEEK, homeRank(20)],
  ['钻石', [DIAMONDS, 200], [STALL_ITEM, 4_000], 1, WEEK, marketRank(50)],
];

export const ShopItemRef: Goods[] = goodsOf(eShopId.StallShop, lines);

// ---- tasks, rules and messages

export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.stall,
  '可以摆摊了，去抢下一个摊位',
  { type: 'stall', target: 1 },
  eGetWay.STALL,
  CGuideUid.uid170,
);

/**
 * The numbers in this text are not computed: six talents, 1 strength per attempt, 3 extensions and
 * one stall per market. Check it whenever one of these rules changes.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.Stall,
    desc: '抢占摊位_派出六位门客，胜过守摊的人，摊位便归您。_每次抢占用去1点摆摊体力，不论胜负。<br><br>摊位收益_摊位每分钟都有进项，收摊时一并入账，也可提前收摊。_被人抢走摊位时，对方会分走一部分进项。_每次出摊可用钻石延时3次。<br><br>南唐商圈_三城同市，每处最多占一个摊位。_每次进攻都会消耗守摊者的体力，摊主歇下后便由原摊主看守。<br><br>排行_每周一零点重新计算，上周的名次可解锁摆摊商店的好货。',
  },
];

/**
 * Appears three times in the message, so three values are filled in by order: who lost the stall,
 * where it was, and who took it. Reordering the sentence would also require another order of
 * values.
 */
const seller = '<font color="#b23a22">%s</font>';
export const GameServerMsgRef: Template[] = [
  say(
    eGameServerMsgRefId.stallGuild,
    `${seller}在${seller}的摊位被${seller}抢走了，${link('去夺回来')}`,
    eChatFilterMsgShowType.None,
  ),
];

export const ResultCodeRef: Result[] = [
  { refId: 3201, tip: '需要派遣6位自己的门客' },
  { refId: 3202, tip: '有门客正在别处摆摊' },
  { refId: 3203, tip: '没有空闲的队伍' },
  { refId: 3204, tip: '不能挑战自己' },
  { refId: 3205, tip: '这个摊位已经不是您的了' },
  { refId: 9701, tip: '在该闹市最多可设1个摊位' },
];
