/** Data tables of product development (研制坊): players pay to develop a product, then sell it with a partner. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eInvestmentType } from '../../src/core/defs/eInvestmentType';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eSpecialIndex } from '../../src/core/defs/eSpecialIndex';
import { eSysType } from '../../src/core/defs/eSysType';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import { TASK_TYPE } from '../../src/core/defs/TASK_TYPE';
import type {
  InvestmentRef as Kind,
  InvestmentOrderRef as Look,
  InvestmentRewardRef as Reward,
  InvestmentStepRef as Step,
} from '../../src/model/investment/InvestmentRefMgr';
import { panelMotions } from '../../src/model/investment/panelMotions';
import type { RewardGroupRef as Prize } from '../../src/model/item/RewardGroupRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import { stands } from './support/functions';
import { givenBy, item, resource } from './support/itemRows';
import { RewardGroup } from './support/RewardGroup';
import { goodsOf, LAST_LEVEL } from './support/shopRows';
import { stack, stacks } from './support/stacks';
import { leadsTo, type TaskRow } from './support/taskRow';

export const keys = {
  InvestmentRewardRef: ['identityRefId'],
  InvestmentStepRef: ['id', 'comicGrid', 'process'],
  InvestmentOrderRef: ['investmentRefId', 'order'],
};

const { DOLLAR: COINS, GOLD: SILVER, DIAMONDS, RENOWN, INJECTION_NUM, INJECTION_CARD, PROJECT_CARD } = eItem;
const PRAISE = eItem.item200003;
const OPENS_AT = 10;
/** Fields for items that the bag doesn't show, such as coins. */
const { type, group, maxPile } = resource;

export const FunctionOpenRef = [
  // With this parent, the feature's badge (red dot) also appears on the main street's tab in the main city.
  stands(eFnId.investor, {
    name: '研制坊',
    icon: 'investor',
    parentId: eFnId.industry,
    getWayRefId: eGetWay.investor,
  }),
  stands(eFnId.autoInvestor, { name: '自动注资' }),
  stands(eFnId.quickInvestor, { name: '一键研制' }),
];

export const GetAwayRef: Way[] = [{ id: eGetWay.investor, name: '研制坊', jumpClass: eFnId.investor, showJump: 1 }];

// ---- kinds of products

const { Soap, Glass, Perfume, Alcohol, Amber } = eInvestmentType;
const after = (target: number) => ({ type: TASK_TYPE.listingInvestment, target });
const afterSo = (condition: eInvestmentType, target: number) => ({
  type: TASK_TYPE.listingTargetInvestment,
  condition,
  target,
});

/**
 * Quick development makes all payments for a product at once. It starts only if the player has enough coins for this
 * many payments.
 */
const times = 20;

export const InvestmentRef: Kind[] = [
  {
    id: Soap,
    name: '香胰子',
    specialIndex: eSpecialIndex.specialIndex1,
    times,
    unlockCondition: null,
    specialDesc: '上市后多得银两',
  },
  {
    id: Glass,
    name: '琉璃樽',
    specialIndex: eSpecialIndex.specialIndex4,
    times,
    unlockCondition: after(3),
    specialDesc: '上市后多得铜钱',
  },
  {
    id: Perfume,
    name: '百花露',
    specialIndex: eSpecialIndex.specialIndex3,
    times,
    unlockCondition: afterSo(Soap, 5),
    specialDesc: '上市后多得荐书',
  },
  {
    id: Alcohol,
    name: '桂花酿',
    specialIndex: eSpecialIndex.specialIndex2,
    times,
    unlockCondition: after(15),
    specialDesc: '上市后多得声望',
  },
  {
    id: Amber,
    name: '琥珀坠',
    specialIndex: eSpecialIndex.specialIndex5,
    times,
    unlockCondition: afterSo(Glass, 8),
    specialDesc: '上市后多得钻石',
  },
];

const QUALITIES = [1, 2, 3, 4, 5];

export const InvestmentOrderRef: Look[] = InvestmentRef.flatMap(({ id }) =>
  QUALITIES.map((order) => ({ investmentRefId: id, order, imgIcon: `${id}_${order}` })),
);

// ---- comics that show how products are made

/**
 * Captions of the comic about each product. Each inner list belongs to one part of the comic, and has a caption for
 * each picture.
 */
const stories: Record<eInvestmentType, readonly (readonly string[])[]> = {
  [Soap]: [
    ['挑花瓣，晒香草', '草木灰水兑油，慢慢搅匀'],
    ['小火熬到起泡', '滴入花露，满屋生香'],
    ['倒进木模，压上字号', '脱模晾干，装盒上架'],
  ],
  [Glass]: [
    ['拣石英，筛细砂', '配色料，一钱都不能差', '封窑，点火'],
    ['料浆烧得通红', '吹气成泡，手不能停'],
    ['剪口，塑形', '描金线', '入窑慢慢退火', '迎着光看，剔透无瑕'],
  ],
  [Perfume]: [
    ['天没亮就去采花', '百花分色，各装一篮', '花瓣入甑', '添柴，听水声'],
    ['蒸气凝成第一滴', '滤去花渣', '几种花露试着相配'],
    ['封坛静置', '请街坊来闻', '灌进小瓶，系上丝带'],
  ],
  [Alcohol]: [
    ['新米淘净', '上甑蒸饭', '摊凉，拌曲'],
    ['入缸，盖严', '缸里咕嘟咕嘟响', '撒一层桂花', '再等几日，急不得'],
    ['压榨出清酒', '温一壶，先尝', '封泥贴红纸'],
  ],
  [Amber]: [
    ['江边收来原石', '对着灯，看里头的虫与叶', '定下样子'],
    ['切去外皮', '粗磨', '细磨，水不能断', '歇一歇，看纹路'],
    ['雕出轮廓', '开脸', '刻云纹', '穿孔', '上油', '绒布抛光', '配上红绳，成了'],
  ],
};

/** Number of payments that a product needs: fewer for the player's first product, more for all others. */
const [FIRST, ALWAYS] = [12, 20];

/**
 * Each payment advances the comic about a product. Returns how many payments one picture of the comic lasts: one for
 * the last picture, and an even share of the rest for the others.
 */
const shareOf = (total: number, pictures: number, index: number) => {
  const others = pictures - 1;
  if (index === others) return 1;
  return Math.floor(((index + 1) * (total - 1)) / others) - Math.floor((index * (total - 1)) / others);
};

export const InvestmentStepRef: Step[] = InvestmentRef.flatMap(({ id }) => {
  const story = stories[id as eInvestmentType];
  const pictures = story.flat().length;
  let index = 0;
  return story.flatMap((lines, grid) =>
    lines.map((tip, process): Step => {
      const clickCount = shareOf(ALWAYS, pictures, index);
      // Players develop a product by clicking, and each click costs coins. The first soap needs fewer clicks, because
      // soap is every player's first product.
      const firstClickCount = id === Soap ? shareOf(FIRST, pictures, index) : clickCount;
      index++;
      return {
        id,
        comicGrid: grid + 1,
        process: process + 1,
        clickCount,
        firstClickCount,
        tip,
        // Empty if the picture doesn't move.
        progressEffectName: panelMotions[id][grid][process] ? `grid${grid + 1}` : '',
        mode: 1,
        effect: '',
        effectMode: 0,
      };
    }),
  );
});

// ---- costs and rewards by merchant rank

const byQuality = (reward: (order: number) => string) => QUALITIES.map(reward).join('#');
/**
 * Coins for each payment towards a new product, by merchant rank. At the second rank, a dozen payments cost as much as
 * the player's shops earn in a minute.
 */
const prices = [100, 220, 400, 1_200, 4_000];

export const InvestmentRewardRef: Reward[] = prices.map((price, index) => {
  const rank = index + 1;
  return {
    identityRefId: rank,
    // Players get back the coins that they paid for the development, and 20 % more for each level of quality.
    reward: byQuality((order) =>
      [
        stack(COINS, Math.round(price * ALWAYS * (1 + order / 5))),
        stack(eItem.OLD_CITY_ITEM2, order),
        `2_${RewardGroup.Sales}_1`,
      ].join(),
    ),
    goldReward: byQuality((order) => stack(SILVER, 60 * rank * (1 + order))),
    expReward: byQuality((order) => stack(RENOWN, 20 * (rank + order))),
    connectionsReward: byQuality((order) => stack(PRAISE, 2 + 2 * order)),
    aurumReward: byQuality((order) => stack(COINS, price * 2 * (1 + order))),
    diamondReward: byQuality((order) => stack(DIAMONDS, 5 + 5 * order)),
    onceReward: byQuality((order) => stack(SILVER, 4 * rank + 2 * order)),
    onceCost: stack(COINS, price),
  };
});

/** Bonus items that players get when they sell a product. Each sale gives one of them, chosen by chance. */
export const RewardGroupRef: Prize[] = [
  { itemId: eItem.BiTong, weight: 5_000 },
  { itemId: eItem.ZhangPu, weight: 3_500 },
  { itemId: eItem.ZhaoMuQuan, weight: 1_500 },
].map((prize) => ({ rewardGroupId: RewardGroup.Sales, amount: 1, isShowPreview: 0, ...prize }));

export const ConstantRef: Constant[] = [
  { refId: 'investmentCapacity', value: '10' },
  // Additional coins, in ten-thousandths, if the player sells a product together with a friend or a guild member.
  { refId: 'investmentFriendBuff', value: '1000' },
  { refId: 'investmentGuildBuff', value: '500' },
  // Seconds after which an invitation to a friend expires.
  { refId: 'sendPersonalCD', value: '1800' },
  { refId: 'investmentApplicationForMax', value: '20' },
];

// ---- items, tasks and rules

export const ItemRef: Item[] = [
  item(INJECTION_NUM, '研制次数', '开一个新项目用去一次，过些时候又有。', 3, { type, group, maxPile }),
  item(INJECTION_CARD, '研制帖', '请匠人再留一日，研制次数添一次。', 4, {
    useType: eUSE_TYPE.directUse,
    effectType: eEFFECT_TYPE.treasure,
    effectValue: stack(INJECTION_NUM, 1),
    obtainMethod: givenBy(eGetWay.Diamond_Shop),
  }),
  item(PROJECT_CARD, '刷新券', '凭券可将研制坊的项目换一批。', 4, {
    obtainMethod: givenBy(eGetWay.Diamond_Shop, eGetWay.Daily_Task),
  }),
];

const late = { parameter: `${OPENS_AT}_${LAST_LEVEL}`, taskDesc: `角色等级${OPENS_AT}级可购买` };
const DAY = 1;
/** First id of the goods that this file adds to the item shop. The shop's own goods have lower ids. */
const SHELF = 1000 * eShopId.HundredGoodsShop + 720;

export const ShopItemRef: Goods[] = goodsOf(eShopId.HundredGoodsShop, [
  ['研制帖', [INJECTION_CARD, 1], [DIAMONDS, 50], 3, DAY, { id: SHELF, sort: 720, ...late }],
  ['刷新券', [PROJECT_CARD, 2], [SILVER, 300], 5, DAY, { id: SHELF + 1, sort: 721, ...late }],
]);

export const DailyTaskRef: TaskRow[] = [
  {
    id: 1702,
    sort: 18,
    desc: '在研制坊研成1件新品',
    count: 1,
    finishCondition: { type: 'investment' },
    reward: stacks([PROJECT_CARD, 1], [100010, 10]),
    targetLocation: String(eGetWay.investor),
  },
];

export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.investor,
  '街坊想要块好胰子，去研制坊研成1件新品',
  { type: 'investment', target: 1 },
  eGetWay.investor,
  CGuideUid.uid66,
);

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.investment,
    desc:
      '研制_每开一个项目用去一次研制次数，次数会随时间恢复。每次注资花费铜钱，也得些银两；注满即成新品。<br><br>' +
      '品阶_自凡品至卓越，越高收益越多。刷新券可换一批项目。<br><br>' +
      '上市_新品要与他人的新品一同上市，才有收益：可直接加入他人的成品，也可发布自己的等人来合作。与好友或商会成员合作，另有加成。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 1671, tip: '这个项目已经不在了' },
  { refId: 1672, tip: '手上的项目还没有研成' },
  { refId: 1673, tip: '注资还没有完成' },
  { refId: 1674, tip: '注资已经完成' },
  { refId: 1675, tip: '成品已达上限' },
  { refId: 1676, tip: '稍后才能再次发布' },
  { refId: 1677, tip: '对方的成品已经有了合作' },
  { refId: 1678, tip: '只能邀请好友' },
];
