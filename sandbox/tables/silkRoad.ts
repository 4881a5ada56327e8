/** Data tables of the silk road (丝绸之路): players buy trade goods in one city and sell them in another. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import type { VipModuleChallengeCountRef as Counts } from '../../src/core/config/VipModuleChallengeCountRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eSysType } from '../../src/core/defs/eSysType';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type {
  SilkRoadCityRef as City,
  SilkRoadConfigRef as Config,
  SilkRoadWeightRef as Event,
  SilkRoadMoveRef as Move,
  SilkRoadRankRewardRef as Prize,
  SilkRoadRewardRef as Reward,
  SilkRoadItemRef as Trade,
  SilkRoadTypeRef as Type,
} from '../../src/model/silkRoad/SilkRoadRefMgr';
import { PetRef } from './pet';
import { stands } from './support/functions';
import { givenBy, item, resource } from './support/itemRows';
import { goodsOf, LAST_LEVEL, shop } from './support/shopRows';
import { stack, stacks } from './support/stacks';
import { leadsTo, type TaskRow } from './support/taskRow';
import { VipLevelRef } from './vip';

/**
 * Names the fields that identify a row in tables without a `refId`. Journeys need both fields,
 * because each city is the start of five journeys and the destination of five others.
 */
export const keys = {
  SilkRoadCityRef: ['cityId'],
  SilkRoadItemRef: ['itemRefId'],
  SilkRoadMoveRef: ['from', 'to'],
};

const { GOLD, DIAMONDS } = eItem;
const { SILK_ROAD_COIN: COIN, SILK_ROAD_COIN1: MONEY, SILK_ROAD_COIN2: STAMINA, SILK_ROAD_COIN2_ICON: FODDER } = eItem;

// ---- cities, trade goods and journeys

/**
 * Each city sells trade goods of three kinds: cheap, better and precious ones. `low` and `high` limit the price,
 * `repertory` is the stock.
 */
const kinds = [
  { order: 2, low: 700, high: 900, repertory: 12 },
  { order: 3, low: 1_900, high: 2_500, repertory: 10 },
  { order: 4, low: 5_200, high: 6_800, repertory: 8 },
];

/**
 * The order counts twice. A city's position gives its id and its distance from the other cities,
 * and the position of goods gives their kind, from cheap to precious. Each city needs exactly
 * three goods, to match `kinds`: a fourth would find no kind, and building `ItemRef` would fail.
 * Reordering cities or goods gives existing item ids to other goods.
 */
const cities: readonly (readonly [name: string, goods: readonly (readonly [name: string, desc: string])[]])[] = [
  [
    '临江',
    [
      ['明前春茶', '江南的第一缕春意，压成茶饼便能走上万里。'],
      ['青釉瓷瓶', '雨过天青，裹着稻草上路，一路不敢打盹。'],
      ['织金锦缎', '一寸锦一寸金，出了关，一寸便是三寸。'],
    ],
  ],
  [
    '雁回关',
    [
      ['关山烧酒', '守关的人喝它御寒，过关的人买它壮胆。'],
      ['黄芪草药', '山里人背下来的，郎中见了总要多看两眼。'],
      ['百炼宝剑', '剑客嫌贵，将军嫌少。'],
    ],
  ],
  [
    '沙棠集',
    [
      ['沙棠花蜜', '沙地里开的花，蜜比别处多一分倔强。'],
      ['驼绒长袍', '夜里的大漠有多冷，穿它的人不知道。'],
      ['昆山玉璧', '玉出昆山，真假只看识不识货。'],
    ],
  ],
  [
    '月牙泉',
    [
      ['葡萄干果盒', '泉水浇出来的甜，一盒能吃到下一座城。'],
      ['胡旋舞鞋', '鞋底薄，鞋尖翘，转起来没有人看鞋。'],
      ['夜光宝石', '白天看着寻常，熄了灯才肯说话。'],
    ],
  ],
  [
    '孔雀城',
    [
      ['安息香炉', '一缕烟，三天不散。'],
      ['翎羽折扇', '孔雀换下来的旧衣，扇出来的新风。'],
      ['金丝花冠', '新娘子戴一日，匠人做一年。'],
    ],
  ],
  [
    '琉璃国',
    [
      ['海盐糕饼', '咸的点心，第一口皱眉，第二口掏钱。'],
      ['落霞灯', '把晚霞吹进灯罩里，关上门慢慢看。'],
      ['深海明珠', '一颗照得见手，三颗照得见路。'],
    ],
  ],
];

/** Returns the item id of trade goods. For example, 207101 are the first goods of the first city. */
const goodsId = (city: number, kind: number) => 207_000 + 100 * (city + 1) + kind + 1;

/**
 * Lists the goods of a city as item ids joined with `#`. The first city gets
 * '207101#207102#207103'.
 */
export const SilkRoadCityRef: City[] = cities.map(([name, goods], city) => ({
  cityId: city + 1,
  name,
  itemRefId: goods.map((_, kind) => goodsId(city, kind)).join('#'),
}));

/**
 * This loops over `kinds`, not over the goods of the city, so price and stock depend on the kind
 * alone. The precious goods of the sixth city are 207603, with the price range '5200#6800'.
 */
export const SilkRoadItemRef: Trade[] = cities.flatMap((_, city) =>
  kinds.map(({ low, high, repertory }, kind) => ({
    itemRefId: goodsId(city, kind),
    type: 1,
    repertory,
    basePrice: `${low}#${high}`,
  })),
);

/** Stamina that a journey to the nearest city costs, and how much more it costs for each city beyond that one. */
const [NEAR, FURTHER] = [6, 4];
const numbers = cities.map((_, city) => city + 1);

/**
 * The cities lie in a line, in the order of their ids, and the cost is the same in both
 * directions. From city 1 to city 2 it is 6; from city 1 to city 6 it is 6 + 4 × 4 = 22. The
 * filter drops journeys from a city to itself, which the formula would price at 2. Six cities give
 * 30 rows.
 */
export const SilkRoadMoveRef: Move[] = numbers.flatMap((from) =>
  numbers
    .filter((to) => to !== from)
    .map((to) => ({ from, to, moveCost: stack(STAMINA, NEAR + FURTHER * (Math.abs(to - from) - 1)) })),
);

/**
 * The list has nine refresh hours, three hours apart until 18 and then two. The rules at the end
 * of the file tell players that prices change nine times a day, so keep the two in step.
 */
export const SilkRoadConfigRef: Config[] = [
  { refId: 1, basePriceRefreshTime: [0, 3, 6, 9, 12, 15, 18, 20, 22].join('#'), capacity: 12 },
];

// ---- events on the road

const PARROT = PetRef.find(({ name }) => name === '巧嘴')?.refId ?? 0;
/**
 * These ids link the tables: each is the `refId` of a row in `SilkRoadTypeRef` and the `type` of
 * the stories of that kind.
 */
const [CHOICE, DISPATCH, PEDLAR, DICE] = [1, 2, 3, 4];
/**
 * Fills the option fields for the three event types that offer no choice of roads.
 */
const noOptions = {
  selectDesc1: '',
  selectDesc2: '',
  selectDesc3: '',
  selectIcon1: '',
  selectIcon2: '',
  selectIcon3: '',
};

export const SilkRoadTypeRef: Type[] = [
  {
    refId: CHOICE,
    name: '岔路口',
    selectDesc1: '沿河而行',
    selectDesc2: '穿过绿洲',
    selectDesc3: '披星赶路',
    selectIcon1: 'way1',
    selectIcon2: 'way2',
    selectIcon3: 'way3',
  },
  { refId: DISPATCH, name: '路见不平', ...noOptions },
  { refId: PEDLAR, name: '路边货郎', ...noOptions },
  { refId: DICE, name: '猜大小', ...noOptions },
];

/**
 * The fields that matter when players send someone to help: whom the event asks for, and the texts
 * for success and failure.
 */
type Sent = Pick<Event, 'country' | 'gender' | 'configType' | 'result1' | 'result2'>;
/**
 * Defaults for stories that send nobody, or that leave out some of these conditions.
 */
const nobody: Sent = { country: 0, gender: 0, configType: 0, result1: '', result2: '' };
const { operate, minAtk, minHp, power } = eAttributeType;

/**
 * Extends `Partial<Sent>`, so that a story states just the conditions it has; `SilkRoadWeightRef`
 * fills in the rest from `nobody`.
 */
interface Story extends Partial<Sent> {
  type: number;
  desc: string;
  /** Rewards at low player levels: one for each option, or one for success and one for failure. */
  gifts: readonly string[];
  /**
   * What the pedlar asks for his goods. Other events leave it out, and it becomes an empty text in
   * the reward table.
   */
  cost?: string;
  /**
   * The higher price from which the pedlar's offer is marked down.
   */
  originalCost?: string;
  /**
   * Counts as 1 if left out. The weights of the nine stories add up to 14, of which the fork in
   * the road has 3.
   */
  weight?: number;
}

/**
 * The position of a story, counted from 1, is its id in both `SilkRoadWeightRef` and
 * `SilkRoadRewardRef`. Add new stories at the end, so that the existing ids keep their meaning.
 * Amounts are those of the lowest level band; the other bands multiply them.
 */
const stories: readonly Story[] = [
  {
    type: CHOICE,
    desc: '前面分作三条路，老驼夫蹲下来抽了一袋烟，说哪条都走得通。',
    gifts: [stack(GOLD, 400), stack(FODDER, 1), stack(COIN, 20_000)],
    weight: 3,
  },
  {
    type: DISPATCH,
    desc: '一队客商的账对不上，吵得骆驼都不肯走，想请一位算得清的人。',
    configType: operate,
    result1: '一笔一笔算到天亮，两家握手言和，谢礼先到了车上。',
    result2: '账越算越乱，好在人家领情，塞了些干粮。',
    gifts: [stacks([GOLD, 600], [FODDER, 1]), stack(GOLD, 200)],
  },
  {
    type: DISPATCH,
    desc: '关口闹沙匪，守军缺一位身手好的北凉人带路。',
    country: 2,
    configType: minAtk,
    result1: '沙匪远远望见旗号便散了，守军开了半扇库门道谢。',
    result2: '追到半路起了风沙，人回来了，匪也跑了。',
    gifts: [stacks([GOLD, 700], [eItem.Miji, 1]), stack(GOLD, 200)],
  },
  {
    type: DISPATCH,
    desc: '泉边的绣坊赶嫁衣，想借一位手稳的姑娘。',
    gender: 2,
    configType: minHp,
    result1: '三天三夜，最后一针落下时，花轿刚好到门口。',
    result2: '针脚歪了半寸，绣娘笑着拆了重来。',
    gifts: [stacks([GOLD, 500], [eItem.NEEDLEWORK, 4]), stack(GOLD, 200)],
  },
  {
    type: DISPATCH,
    desc: '老商队的头领病了，缺一位镇得住场面的人把货送到下一城。',
    configType: power,
    result1: '一路无事，头领病也好了一半。',
    result2: '货送到了，只是迟了两日。',
    gifts: [stacks([COIN, 30_000], [FODDER, 1]), stack(COIN, 8_000)],
  },
  {
    type: PEDLAR,
    desc: '货郎的担子压弯了腰，说这捆干粮便宜卖，只求轻省些。',
    gifts: [stack(FODDER, 2)],
    cost: stack(GOLD, 500),
    originalCost: stack(GOLD, 1_200),
    weight: 2,
  },
  {
    type: PEDLAR,
    desc: '笼子里的鹦哥一路都在报价，货郎说再不卖掉它，底价都要被它喊光了。',
    gifts: [stack(PARROT, 1)],
    cost: stack(GOLD, 1_500),
    originalCost: stack(GOLD, 4_000),
  },
  {
    type: PEDLAR,
    desc: '过路的绸商急着回家，剩下几匹云锦，贸易币也收。',
    gifts: [stack(eItem.CLOTH, 3)],
    cost: stack(COIN, 30_000),
    originalCost: stack(COIN, 90_000),
  },
  {
    type: DICE,
    desc: '树荫下有人摆了一只碗、两粒骰。六点往下是小，七点往上是大，押哪边？',
    gifts: [stack(MONEY, 1_500), stack(MONEY, 100)],
    weight: 3,
  },
];

/**
 * `gifts`, `cost` and `originalCost` are named in the pattern just to keep them out of `sent`,
 * since they belong in the reward table. The order of the spreads matters: `nobody` comes first,
 * so that a story's own conditions replace the defaults. The second story, for example, keeps its
 * `configType` but gets 0 for `country` and `gender`.
 */
export const SilkRoadWeightRef: Event[] = stories.map(
  ({ type, desc, weight = 1, gifts, cost, originalCost, ...sent }, index) => ({
    refId: index + 1,
    type,
    desc,
    weight,
    ...nobody,
    ...sent,
  }),
);

/**
 * Factors by player level (`times`) for events on the road. They multiply the rewards, the goods that pedlars sell, and
 * the prices of these goods.
 */
const bands = [
  { levels: '1_19', times: 1 },
  { levels: '20_39', times: 2 },
  { levels: `40_${LAST_LEVEL}`, times: 3 },
];
/**
 * Multiplies the amounts in a text of item stacks. The pattern matches a number after an
 * underscore only if a comma or the end of the text follows, so ids in the middle stay as they
 * are. With the factor 2, '1_100005_100,1_100010_10' becomes '1_100005_200,1_100010_20'. A missing
 * text gives an empty one.
 */
const manifold = (text: string | undefined, times: number) =>
  text?.replace(/_(\d+)(?=,|$)/g, (_, count) => `_${Number(count) * times}`) ?? '';

/**
 * Makes a row for each story and level band, 27 in all. The third story has the rows 30, 31 and
 * 32. The factor 10 leaves room for ten bands before ids would collide.
 */
export const SilkRoadRewardRef: Reward[] = stories.flatMap(({ gifts, cost, originalCost }, story) =>
  bands.map(({ levels, times: more }, band) => {
    // The parrot is recognised by its exact stack, so a player gets one at any level. The factor
    // also applies to its prices, which therefore stay at 1,500 and 4,000. If the story's gift
    // changes, this comparison must change too.
    const times = gifts[0] === stack(PARROT, 1) ? 1 : more;
    // `reward` takes the first gift, `reward1` the second and `reward2` the third. For someone
    // sent to help, that means success, failure and an empty text; for a pedlar, just `reward` is
    // filled.
    const [reward, reward1, reward2] = [0, 1, 2].map((index) => manifold(gifts[index], times));
    return {
      refId: 10 * (story + 1) + band,
      eventRefId: story + 1,
      playerLevel: levels,
      reward,
      reward1,
      reward2,
      cost: manifold(cost, times),
      originalCost: manifold(originalCost, times),
    };
  }),
);

// ---- weekly rewards

export const SilkRoadRankRewardRef: Prize[] = (
  [
    ['1_1', '第一名', [DIAMONDS, 500], [FODDER, 10], [COIN, 500_000]],
    ['2_2', '第二名', [DIAMONDS, 350], [FODDER, 8], [COIN, 350_000]],
    ['3_3', '第三名', [DIAMONDS, 250], [FODDER, 6], [COIN, 250_000]],
    ['4_10', '第4至10名', [DIAMONDS, 150], [FODDER, 5], [COIN, 150_000]],
    ['11_30', '第11至30名', [DIAMONDS, 100], [FODDER, 3], [COIN, 100_000]],
    ['31_100', '第31至100名', [DIAMONDS, 50], [FODDER, 2], [COIN, 50_000]],
  ] as const
).map(([rank, desc, ...things], index) => ({
  refId: index + 1,
  rank,
  desc,
  reward: stacks(...things),
}));

// ---- items, shop, tasks and rules

const counted = { ...resource, obtainMethod: givenBy(eGetWay.SilkRoad) };

/**
 * Trade goods are items too, with the same ids as in `SilkRoadItemRef`. Stamina and trade goods
 * name no source, hence their empty `obtainMethod`. A bag of fodder restores 20 stamina, enough
 * for three journeys to a neighbouring city at 6 each.
 */
export const ItemRef: Item[] = [
  {
    ...counted,
    refId: COIN,
    name: '贸易币',
    desc: '每卖出一批货，商路上的行会便记一笔功。',
    icon: String(COIN),
    order: 4,
  },
  {
    ...counted,
    refId: MONEY,
    name: '商路元宝',
    desc: '只在丝路上流通的本钱，低买高卖，越滚越多。',
    icon: String(MONEY),
    order: 3,
  },
  {
    ...resource,
    refId: STAMINA,
    name: '商队体力',
    desc: '骆驼的脚力，每走一程都要用去一些，歇一歇又有。',
    icon: String(STAMINA),
    order: 3,
    obtainMethod: [],
  },
  item(FODDER, '驼队粮袋', '一袋豆饼，骆驼吃了便肯再走几程，恢复20点商队体力。', 4, {
    useType: eUSE_TYPE.directUse,
    effectType: eEFFECT_TYPE.treasure,
    effectValue: stack(STAMINA, 20),
    obtainMethod: givenBy(eGetWay.Diamond_Shop, eGetWay.SilkRoadShop),
  }),
  ...cities.flatMap(([, goods], city) =>
    goods.map(([name, desc], kind) => ({
      ...resource,
      refId: goodsId(city, kind),
      name,
      desc,
      icon: String(goodsId(city, kind)),
      order: kinds[kind].order,
      obtainMethod: [],
    })),
  ),
];

/** `restoreLimit` is the number up to which stamina comes back by itself. Players can't buy stamina. */
export const VipModuleChallengeCountRef: Counts[] = VipLevelRef.map(({ refId: vipLevel }) => ({
  vipLevel,
  itemRefId: STAMINA,
  priceType: 0,
  canBuyLimit: 0,
  reward: '',
  restoreLimit: 60 + 5 * vipLevel,
}));

/**
 * The reserve of 100,000 trade coins is also written out in the shop's description, in the rules
 * and in message 6919. These texts don't follow the constant, so change them with it.
 */
export const ConstantRef: Constant[] = [
  { refId: 'SILK_ROAD_RETAIN_MONEY', value: '100000' },
  { refId: 'SILK_ROAD_RANDOM_LUCK_EVENT_COST', value: stack(MONEY, 500) },
];

export const FunctionOpenRef = [
  // With this parent, the feature's badge (red dot) also appears on the main street's tab in the main city.
  stands(eFnId.SilkRoad, {
    name: '丝绸之路',
    icon: 'SilkRoad',
    parentId: eFnId.industry,
    getWayRefId: eGetWay.SilkRoad,
  }),
  stands(eFnId.SilkRoadAuto, { name: '一键贸易' }),
];

/**
 * Both links lead to the same feature. The shop still needs an id of its own, because the fodder
 * names it as a source.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.SilkRoad, name: '丝绸之路', jumpClass: eFnId.SilkRoad, showJump: 1 },
  { id: eGetWay.SilkRoadShop, name: '丝路铺', jumpClass: eFnId.SilkRoad, showJump: 1 },
];

export const ShopRef: Shop[] = [
  shop(eShopId.SilkRoadShop, '丝路铺', {
    desc: '行会留足十万贸易币作本钱，余下的随您花',
    funcOpenId: eFnId.SilkRoad,
    exchange: 11,
    consumeResources: [COIN],
  }),
];

/**
 * Periods for the purchase limits below: the number before them is how many times a player can buy
 * the goods in a day or in a week.
 */
const [DAY, WEEK] = [1, 4];
/**
 * The level is written twice, once as a range for the code and once in words for the player.
 * Change both together.
 */
const late = { parameter: `12_${LAST_LEVEL}`, taskDesc: '角色等级12级可购买' };

/**
 * A row holds the name, the goods, the price, the limit and its period. The first shop takes trade
 * coins. The second group adds fodder for diamonds to another shop, and sets its own `id` and
 * `sort` there. The 760 is added to 1000 times the shop's id, which keeps the ids of different
 * shops apart.
 */
export const ShopItemRef: Goods[] = [
  ...goodsOf(eShopId.SilkRoadShop, [
    ['银两', [GOLD, 500], [COIN, 15_000], 5, DAY],
    ['驼队粮袋', [FODDER, 1], [COIN, 40_000], 3, DAY],
    ['灵桃', [eItem.PetExp, 20], [COIN, 30_000], 3, DAY],
    ['招募令', [eItem.ZhaoMuQuan, 1], [COIN, 90_000], 1, DAY],
    ['云锦', [eItem.CLOTH, 2], [COIN, 60_000], 5, WEEK],
    ['寻灵券', [eItem.PET_TICKET, 1], [COIN, 120_000], 2, WEEK],
    ['陶朱宝典', [eItem.BaoDian, 2], [COIN, 100_000], 5, WEEK],
    ['钻石', [DIAMONDS, 50], [COIN, 250_000], 3, WEEK],
  ]),
  ...goodsOf(eShopId.HundredGoodsShop, [
    [
      '驼队粮袋',
      [FODDER, 1],
      [DIAMONDS, 40],
      5,
      DAY,
      { id: 1000 * eShopId.HundredGoodsShop + 760, sort: 760, ...late },
    ],
  ]),
];

/**
 * `leadsTo` returns the task and its guide hints together, and the pattern exports each of them as
 * a table under its own name.
 */
export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.SilkRoad,
  '跟着驼铃走一程，在丝路上卖出一批货',
  { type: 'silkSale', target: 1 },
  eGetWay.SilkRoad,
  CGuideUid.uid174,
);

/**
 * Uses the same `silkSale` condition as the main task above, but asks for 10 sales instead of 1.
 */
export const DailyTaskRef: TaskRow[] = [
  {
    id: 1711,
    sort: 18,
    desc: '在丝路上卖出10件货',
    count: 10,
    finishCondition: { type: 'silkSale' },
    reward: stacks([FODDER, 1], [100010, 10]),
    targetLocation: String(eGetWay.SilkRoad),
  },
];

/**
 * Several numbers here repeat values from the tables above: nine price changes, 6 stamina plus 4
 * for each further city, and the reserve of 100,000. The text is fixed, so update it by hand when
 * those values change.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.silkRoad,
    desc:
      '买卖_每座城只卖自己的三样货，出了城门价钱便不同。行情里标着各城给价：高于产地的，便是该去的地方。<br><br>' +
      '行情_底价一天变九回，各城给价零时换新；库存随底价补齐。<br><br>' +
      '路程_去邻城用6点商队体力，每远一城多用4点；每10分钟恢复1点。<br><br>' +
      '贸易币_卖出多少商路元宝，便得多少贸易币，可在丝路铺换货，须留足十万。<br><br>' +
      '商榜_每周一零时按一周净利润排名，奖励送到邮箱。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 6911, tip: '商队去不了那里' },
  { refId: 6912, tip: '这里不卖这样货' },
  { refId: 6913, tip: '货已售罄' },
  { refId: 6914, tip: '库存已满' },
  { refId: 6915, tip: '价格已变，请重新看价' },
  { refId: 6916, tip: '货仓里没有这批货' },
  { refId: 6917, tip: '净利润为负,无法出售' },
  { refId: 6918, tip: '这件事已经过去了' },
  { refId: 6919, tip: '需要保留至少10万贸易币作为贸易经费哦' },
];
