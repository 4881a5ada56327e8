/**
 * Data tables of the guild war (商会争锋): players send teams to six cities to earn items for their guild and fight rivals.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eFUNCTION_TYPE } from '../../src/core/defs/eFUNCTION_TYPE';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import type {
  InvestAtkBuyCountRef as AttackPrice,
  InvestGuildPointRef as Building,
  InvestGuildPointLevelRef as BuildingLevel,
  InvestCityRef as City,
  InvestCoinRef as Coin,
  InvestConfigRef as Config,
  InvestItemDonateRef as Donation,
  InvestGuildRankRef as GuildPrize,
  InvestShopRef as Pack,
  InvestPointRef as Point,
  InvestRankRef as Prize,
  InvestSameTeamRef as SameTeam,
  InvestTalentLevelRef as TalentLevel,
  InvestWeatherRef as Weather,
} from '../../src/model/invest/InvestTables';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { goodsOf, type Line, shop } from './support/shopRows';
import { stack, stacks } from './support/stacks';

export const keys = {
  InvestCoinRef: ['days'],
  InvestTalentLevelRef: ['level'],
  InvestSameTeamSubRef: ['count'],
  InvestSameTeamAddRef: ['count'],
  InvestAtkBuyCountRef: ['count'],
  InvestGuildPointRef: ['pointId'],
  InvestGuildPointLevelRef: ['pointId', 'level'],
  InvestItemDonateRef: ['itemRefId'],
};

const { DIAMONDS, GOLD, GUILD_CONTRIBUTION } = eItem;

export const FunctionOpenRef = [
  stands(eFnId.Invest, { ...event, name: '商会争锋', icon: 'Invest', order: 60, isKf: 1, getWayRefId: eGetWay.Invest }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.Invest, name: '商会争锋', jumpClass: eFnId.Invest, showJump: 1 },
  { id: eGetWay.InvestShop, name: '争锋铺', jumpClass: eFnId.Invest, showJump: 1 },
];

// ---- cities, locations and teams

export const InvestConfigRef: Config[] = [
  {
    refId: 1,
    teamLimit: 3,
    teamCount: 4,
    atkCount: 5,
    atkRecCD: 30,
    end: 480,
    blessingTime: '720_780#1200_1260',
    blessingAddEffect: 5000,
    // Coins that a team can take along to pay its costs. For a new player, they last about five hours, so that the
    // player needn't send out teams too often.
    baseBringCoin: 480,
    minHandup: 10,
  },
];

const SILK = 200941;
/** Cities on the map of the guild war. Each city produces trade goods (`goods`) that no other city has. */
const cities = [
  { name: '锦川', icon: 'silk', position: '400#1210', goods: ['锦川生丝', '一川两岸都是桑树，蚕吃叶的声音像下雨。'] },
  { name: '雪盐浦', icon: 'salt', position: '860#1220', goods: ['雪花盐', '晒足七日，细得能从指缝里漏光。'] },
  { name: '云茶山', icon: 'tea', position: '620#940', goods: ['云雾春茶', '茶农说，云先喝一半，剩下的才是人的。'] },
  { name: '赤铜岭', icon: 'copper', position: '600#630', goods: ['赤铜锭', '敲一下，响到山那边。'] },
  { name: '青瓷镇', icon: 'porcelain', position: '830#690', goods: ['青瓷坯', '还没进窑，已经有人来订。'] },
  { name: '听松渡', icon: 'timber', position: '655#350', goods: ['听松杉木', '顺水放下来的，每根都认得路。'] },
] as const;
const goodsOfCity = (cityId: number) => SILK + cityId - 1;

export const InvestCityRef: City[] = cities.map(({ name, icon, position }, index) => ({
  refId: index + 1,
  name,
  icon,
  position,
  // Opens the city's pop-up on the side where there is more room.
  pos: Number(position.split('#')[0]) < 700 ? '120#-190' : '-460#-190',
}));

/**
 * Kinds of locations that teams can occupy: how many each city has, their cost in coins per minute (`cost`), and the
 * trade goods that they yield per minute (`output`).
 */
const kinds = [
  { type: 1, name: '货栈', count: 24, cost: 3, output: 10 },
  { type: 2, name: '商号', count: 16, cost: 5, output: 18 },
  { type: 3, name: '码头', count: 10, cost: 8, output: 32 },
];

export const InvestPointRef: Point[] = InvestCityRef.flatMap(({ refId: cityId }) =>
  kinds.flatMap(({ type, name, count, cost, output }) =>
    Array.from({ length: count }, (_, index) => ({
      refId: 1000 * cityId + 100 * type + index + 1,
      cityId,
      type,
      cost,
      name: `${index + 1}号${name}`,
      output: stack(goodsOfCity(cityId), output),
    })),
  ),
);

/**
 * Teams pay more coins, and can carry more, if the newest server in the guild war has been open for at least `days`
 * days. The coefficients are in ten-thousandths.
 */
export const InvestCoinRef: Coin[] = [1, 15, 30, 60, 120, 240].map((days, index) => ({
  days,
  coefficient: 1000 * index,
  bringCoefficient: 1000 * index,
}));

/** Teams can carry more coins if the levels of their talents (staff members) add up to at least `level`. */
export const InvestTalentLevelRef: TalentLevel[] = [1, 10, 30, 60, 100, 150, 250, 400, 600].map((level, index) => ({
  level,
  coefficient: 2500 * index,
}));

/** A team's costs rise with the number of teams in the same city. `effect` is in ten-thousandths. */
export const InvestSameTeamSubRef: SameTeam[] = [1, 10, 20, 30, 40, 50].map((count, index) => ({
  count,
  effect: 1000 * index,
}));

/** A team earns more trade goods if more teams of its own guild are in the city. `effect` is in ten-thousandths. */
export const InvestSameTeamAddRef: SameTeam[] = [1, 2, 3, 5, 8, 12, 20].map((count, index) => ({
  count,
  effect: 500 * index,
}));

export const InvestWeatherRef: Weather[] = [
  { refId: 1, name: '晴日', costEffect: 0, addEffect: 2000, cancel: 1 },
  { refId: 2, name: '多云', costEffect: -1000, addEffect: 0, cancel: 1 },
  { refId: 3, name: '大风', costEffect: 2000, addEffect: 1000, cancel: 1 },
  { refId: 4, name: '细雨', costEffect: 0, addEffect: -1000, cancel: 1 },
  { refId: 5, name: '小雪', costEffect: 3000, addEffect: 3000, cancel: 0 },
];

export const InvestAtkBuyCountRef: AttackPrice[] = [50, 100, 150, 200, 300].map((price, index) => ({
  count: index + 1,
  recCount: 2,
  cost: stack(DIAMONDS, price),
}));

// ---- guild buildings

const buildings = [
  { name: '会馆货栈', icon: 'storehouse', from: [1, 3] },
  { name: '会馆码头', icon: 'wharf', from: [2, 6] },
  { name: '会馆钱庄', icon: 'bank', from: [4, 5] },
];
const TOP = 10;

export const InvestGuildPointRef: Building[] = buildings.map(({ name, icon }, index) => ({
  pointId: index + 1,
  name,
  icon,
  minIcon: icon,
}));

export const InvestGuildPointLevelRef: BuildingLevel[] = buildings.flatMap(({ from }, index) =>
  Array.from({ length: TOP + 1 }, (_, level) => ({
    pointId: index + 1,
    level,
    prosperity: 100 * level * (level + 1),
    cost: level < TOP ? from.map((cityId) => stack(goodsOfCity(cityId), 300 * (level + 1))).join() : '',
  })),
);

export const InvestItemDonateRef: Donation[] = InvestCityRef.map(({ refId: cityId }) => ({
  itemRefId: goodsOfCity(cityId),
  personalScore: 2,
  cityId,
}));

export const ItemRef: Item[] = cities.map(({ goods: [name, desc] }, index) =>
  item(goodsOfCity(index + 1), name, desc, 3, {
    functionType: eFUNCTION_TYPE.GuildInvestBuild,
    obtainMethod: givenBy(eGetWay.Invest),
    maxPile: 999_999,
  }),
);

// ---- rewards

/** Id of the title for the best player in the guild war. The title is defined in `rankActivity.ts`. */
const CHAMPION = 1900003;

export const InvestRankRef: Prize[] = (
  [
    [1, 1, 500, 10],
    [2, 2, 400, 8],
    [3, 3, 300, 6],
    [4, 10, 200, 4],
    [11, 30, 120, 3],
    [31, 100, 60, 1],
  ] as const
).map(([min, max, diamonds, tickets], index) => {
  const reward = stacks([DIAMONDS, diamonds], [eItem.ZhaoMuQuan, tickets], [GOLD, 10 * diamonds]);
  const hasTitle = index ? 0 : 1;
  return { refId: index + 1, min, max, hasTitle, reward: hasTitle ? `${stack(CHAMPION, 1)},${reward}` : reward };
});

export const InvestGuildRankRef: GuildPrize[] = (
  [
    [1, 1, 400],
    [2, 2, 320],
    [3, 3, 260],
    [4, 6, 180],
    [7, 20, 100],
  ] as const
).map(([min, max, diamonds], index) => ({
  refId: index + 1,
  min,
  max,
  leaderReward: stacks([DIAMONDS, diamonds], [eItem.CLOTH, 10 - 2 * index], [GOLD, 10 * diamonds]),
  commonReward: stacks([DIAMONDS, diamonds / 2], [eItem.CLOTH, 5 - index], [GOLD, 5 * diamonds]),
}));

// ---- packs and shop

export const InvestShopRef: Pack[] = [
  { name: '商会茶水', count: 1, reward: stacks([GOLD, 800], [eItem.BiTong, 3]), cost: '', productId: 0 },
  {
    name: '驿路干粮',
    count: 5,
    cost: stack(DIAMONDS, 60),
    productId: 0,
    reward: stacks([GOLD, 1_500], [eItem.ZhangPu, 3]),
  },
  {
    name: '争锋锦盒',
    count: 3,
    cost: stack(DIAMONDS, 180),
    productId: 0,
    reward: stacks([eItem.ZhaoMuQuan, 2], [eItem.Miji, 5]),
  },
  {
    name: '会首小礼',
    count: 3,
    cost: '',
    productId: 3911,
    reward: stacks([DIAMONDS, 60], [eItem.ZhaoMuQuan, 3], [GOLD, 3_000]),
  },
  {
    name: '会首大礼',
    count: 2,
    cost: '',
    productId: 3912,
    reward: stacks([DIAMONDS, 300], [eItem.BaoDian, 5], [eItem.CLOTH, 6]),
  },
].map((pack, index) => ({ refId: index + 1, ...pack }));

const WEEK = 4;

/**
 * Players can't pay with trade goods in this shop. Otherwise they would save these goods for it, and then lose them all
 * to the button "donate all".
 */
export const ShopRef: Shop[] = [
  shop(eShopId.InvestShop, '争锋铺', {
    desc: '凭商会贡献换货，名次高的先挑',
    funcOpenId: eFnId.Invest,
    consumeResources: [GUILD_CONTRIBUTION],
  }),
];

/** Sells an item only to players who had at least this rank in the guild war last week. */
const among = (rank: number) => ({
  purchaseAuthority: 10,
  parameter: String(rank),
  taskDesc: `上周个人榜前${rank}名可购买`,
});

const lines: Line[] = [
  ['银两', [GOLD, 1_000], [GUILD_CONTRIBUTION, 60], 10, WEEK],
  ['笔筒', [eItem.BiTong, 5], [GUILD_CONTRIBUTION, 40], 5, WEEK],
  ['账簿', [eItem.ZhangPu, 5], [GUILD_CONTRIBUTION, 100], 5, WEEK],
  ['行商秘籍', [eItem.Miji, 5], [GUILD_CONTRIBUTION, 260], 3, WEEK],
  ['招募令', [eItem.ZhaoMuQuan, 2], [GUILD_CONTRIBUTION, 260], 3, WEEK, among(100)],
  ['云锦', [eItem.CLOTH, 3], [GUILD_CONTRIBUTION, 260], 3, WEEK, among(50)],
  ['陶朱宝典', [eItem.BaoDian, 3], [GUILD_CONTRIBUTION, 450], 3, WEEK, among(30)],
  ['钻石', [DIAMONDS, 100], [GUILD_CONTRIBUTION, 700], 2, WEEK, among(10)],
];

export const ShopItemRef: Goods[] = goodsOf(eShopId.InvestShop, lines);

export const ResultCodeRef: Result[] = [
  { refId: 4401, tip: '此刻不能出兵，请等到开战' },
  { refId: 4402, tip: '这里已经有人占了' },
  { refId: 4403, tip: '这里已经空了' },
  { refId: 4404, tip: '不能与同商会成员相争' },
  { refId: 4405, tip: '编队不齐，或其中有人不在' },
  { refId: 4406, tip: '派驻中的编队不能调整' },
  { refId: 4407, tip: '门客出战次数不足' },
  { refId: 4408, tip: '携带的铜币太少' },
  { refId: 4409, tip: '这种天气不能提前结束' },
  { refId: 4410, tip: '编队已达上限' },
  { refId: 4411, tip: '只能调动同城的队伍' },
  { refId: 4412, tip: '结算日不能购买礼包' },
  { refId: 4413, tip: '领奖的日子还没有到' },
];
