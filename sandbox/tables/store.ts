/**
 * Data tables of the item shop (商城), and of the talent shop (招贤集, 风雅阁), which sells items for recruiting and improving
 * talents (staff members). Other features add shops of their own.
 */
import type { ActivityCopyPriceRef as Price } from '../../src/core/config/ActivityCopyPriceRefMgr';
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eActivityCopyPrice } from '../../src/core/defs/eActivityCopyPrice';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eShopRefreshType } from '../../src/core/defs/eShopRefreshType';
import { eShopShowType } from '../../src/core/defs/eShopShowType';
import { eShopType } from '../../src/core/defs/eShopType';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { ShopRefreshRef as Refreshes } from '../../src/model/shop/ShopRefreshRefMgr';
import { smallIcon, stands } from './support/functions';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { goodsOf, type Line, shop } from './support/shopRows';
import { stack, stacks } from './support/stacks';
import { mainTask } from './support/taskRow';
import { fragmentOf, TalentRef } from './talent';
import { VipLevelRef } from './vip';

/**
 * Defines what the shops sell, what it costs and how often the random offers can be replaced. Each
 * list of goods is built for one shop by `goodsOf`, and the lists are joined into `ShopItemRef` at
 * the end. The shops depend on each other: the general shop sells the letters and tickets that are
 * spent in the talent shop. Talent fragments are generated from `TalentRef` and refresh allowances
 * from `VipLevelRef`, so changes to those tables show up here without further edits.
 */
const { DIAMONDS, DOLLAR, GOLD } = eItem;
/** Items with which players pay in the talent shop. */
const [PRAISE, INVITATION, GOLDEN_INVITATION] = [eItem.item200003, eItem.item200004, eItem.item200005];
/** Item with which players replace the goods on offer in the talent shop. */
const DRAW_TICKET = 200907;

/**
 * All four items name the general shop as their source, so each needs a line in `daily` below. If
 * such a line is removed, the hint would lead players to a shop that doesn't have the item.
 */
export const ItemRef = [
  item(PRAISE, '荐书', '同行写来的荐书，风雅阁认得这手字。', 3, { obtainMethod: givenBy(eGetWay.Diamond_Shop) }),
  item(INVITATION, '聘书', '红纸黑字的聘书，可请动有真本事的人。', 4, { obtainMethod: givenBy(eGetWay.Diamond_Shop) }),
  item(GOLDEN_INVITATION, '泥金聘书', '泥金写就，非名士不用。', 5, { obtainMethod: givenBy(eGetWay.Diamond_Shop) }),
  item(DRAW_TICKET, '换货令', '请招贤集换一批货来。', 3, { obtainMethod: givenBy(eGetWay.Diamond_Shop) }),
];

export const FunctionOpenRef = [
  stands(eFnId.shop, { ...smallIcon, name: '商城', icon: 'shop', order: 3, getWayRefId: eGetWay.Diamond_Shop }),
  stands(eFnId.talentShop, { name: '招贤集' }),
];

/**
 * Two of the ids differ by a single letter. Both open the same function, but `Diamond_Shop`
 * carries the name of the general shop and `Diamonds_Shop` that of the whole store.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.Diamond_Shop, name: '百货铺', jumpClass: eFnId.shop, showJump: 1 },
  { id: eGetWay.Diamonds_Shop, name: '商城', jumpClass: eFnId.shop, showJump: 1 },
  { id: eGetWay.FENG_YA_GE, name: '风雅阁', jumpClass: eFnId.talentShop, showJump: 1 },
];

/**
 * One purchase completes the task. The purse at the price of 0 in `daily` is what the text
 * promises, so even players without diamonds can go on. Keep that line as long as this task
 * exists.
 */
export const MainTaskRef = [
  mainTask(10009, '商城每日有一只银钱袋相赠，去百货铺取来', { type: 'purchase', target: 1 }, eGetWay.Diamond_Shop),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid77);

/**
 * Four shops under two parents: the random and the fixed shop belong to the talent shop, the other
 * two to the gift shop. `refreshTimes` gives seconds after midnight, so `0_43200` means midnight
 * and noon, as the rules text says. `refreshCostSort` puts tickets before diamonds, which the
 * rules promise too. `consumeResources` should cover each currency used in the prices of that
 * shop's goods.
 */
export const ShopRef: Shop[] = [
  shop(eShopId.TalentRandomShop, '招贤集', {
    parentId: eShopType.Talent,
    showType: eShopShowType.Square,
    type: eShopRefreshType.Random,
    funcOpenId: eFnId.talentShop,
    refreshTimes: '0_43200',
    fixedRefId: 1001,
    consumeResources: [DIAMONDS, DRAW_TICKET],
    refreshCostSort: `${eActivityCopyPrice.shopTicket},${eActivityCopyPrice.shopDiamond}`,
    systemDescId: 301,
    exchange: 3,
  }),
  shop(eShopId.TalentFixShop, '风雅阁', {
    parentId: eShopType.Talent,
    desc: '持荐书与聘书，可换门客碎片',
    funcOpenId: eFnId.talentShop,
    consumeResources: [PRAISE, INVITATION, GOLDEN_INVITATION],
    exchange: 4,
  }),
  shop(eShopId.DiamondShopSecondPage, '礼包铺', {
    parentId: eShopType.GiftShop,
    showType: eShopShowType.Package,
    funcOpenId: eFnId.shop,
    consumeResources: [DIAMONDS],
    exchange: 2,
  }),
  shop(eShopId.HundredGoodsShop, '百货铺', {
    parentId: eShopType.GiftShop,
    funcOpenId: eFnId.shop,
    consumeResources: [DIAMONDS, DOLLAR, GOLD],
    exchange: 1,
  }),
];

// ---- items for sale

const [DAY, EVER, NO_LIMIT, WEEK, MONTH] = [1, 2, 3, 4, 5];

/**
 * Goods from which the talent shop chooses its offers by chance. Prices are multiples of 20, so that discounts lead to
 * whole numbers.
 */
const drawn = goodsOf(eShopId.TalentRandomShop, [
  ['招募令', [eItem.ZhaoMuQuan, 1], [DIAMONDS, 80], 1, DAY, { sign: 3 }],
  ['笔筒', [eItem.BiTong, 5], [DIAMONDS, 20], 1, DAY],
  ['账簿', [eItem.ZhangPu, 4], [DIAMONDS, 40], 1, DAY],
  ['行商秘籍', [eItem.Miji, 2], [DIAMONDS, 60], 1, DAY],
  ['陶朱宝典', [eItem.BaoDian, 1], [DIAMONDS, 100], 1, DAY],
  ['荐书', [PRAISE, 10], [DIAMONDS, 60], 1, DAY],
  ['聘书', [INVITATION, 5], [DIAMONDS, 80], 1, DAY],
  ...TalentRef.filter(({ order }) => order > 1 && order < 5).map(
    ({ talentId, name, order }): Line => [`${name}碎片`, [fragmentOf(talentId), 3], [DIAMONDS, 20 * order], 1, DAY],
  ),
]);

/**
 * Letter that pays for a talent's fragments, looked up directly by the talent's `order`. The 0 at
 * the front just fills position 0, so that order 1 is found at index 1. Orders 1 and 2 cost
 * recommendation letters, order 3 invitations, and higher ones golden invitations.
 */
const letterFor = [0, PRAISE, PRAISE, INVITATION, GOLDEN_INVITATION, GOLDEN_INVITATION, GOLDEN_INVITATION];
/**
 * Sells single fragments of talents with an order below 6, whereas the random shop offers three at
 * once for orders 2 to 4. The price grows with the order: a fragment of order 3 costs 5
 * invitations, one of order 5 costs 7 golden invitations. Each can be bought five times, per week
 * up to order 3 and per month above it.
 */
const forLetters = goodsOf(
  eShopId.TalentFixShop,
  TalentRef.filter(({ order }) => order < 6).map(({ talentId, name, order }) => [
    `${name}碎片`,
    [fragmentOf(talentId), 1],
    [letterFor[order], 2 + order],
    5,
    order > 3 ? MONTH : WEEK,
    { showRP: 1 },
  ]),
);

/**
 * Here the goods are a list of pairs, since a package contains several items. A price of `null`
 * marks the free daily package. In the last package, the VIP level stands both in `parameter` and
 * in the text for players, so the two must be changed together.
 */
const gifts = goodsOf(eShopId.DiamondShopSecondPage, [
  [
    '每日薄礼',
    [
      [GOLD, 200],
      [eItem.MARKETING_POINT, 3],
    ],
    null,
    1,
    DAY,
    { showRP: 1 },
  ],
  [
    '开张大吉',
    [
      [eItem.OLD_CITY_ITEM2, 20],
      [eItem.SILVER_SURFACE, 5],
      [eItem.ZhaoMuQuan, 1],
    ],
    [DIAMONDS, 60],
    1,
    EVER,
  ],
  [
    '求贤若渴',
    [
      [eItem.ZhaoMuQuan, 5],
      [PRAISE, 20],
      [INVITATION, 5],
    ],
    [DIAMONDS, 380],
    2,
    WEEK,
  ],
  [
    '锦绣衣料',
    [
      [eItem.NEEDLEWORK, 20],
      [eItem.CLOTH, 5],
    ],
    [DIAMONDS, 120],
    3,
    WEEK,
  ],
  [
    '贵客专享',
    [
      [eItem.ZhaoMuQuan, 10],
      [GOLDEN_INVITATION, 10],
      [eItem.BaoDian, 5],
    ],
    [DIAMONDS, 880],
    1,
    MONTH,
    { purchaseAuthority: 2, parameter: '3', taskDesc: '（VIP3可购买）' },
  ],
]);

/**
 * The purse is listed twice on purpose: once a day at a price of 0, and then for 20 diamonds as
 * often as players like, where the limit is 0 together with `NO_LIMIT`. The free one is a price of
 * 0 diamonds rather than `null` as in the packages. Prices use the three currencies that the row
 * of this shop lists.
 */
const daily = goodsOf(eShopId.HundredGoodsShop, [
  ['银钱袋', [eItem.SILVER_SURFACE, 1], [DIAMONDS, 0], 1, DAY, { showRP: 1 }],
  ['招募令', [eItem.ZhaoMuQuan, 1], [DIAMONDS, 90], 5, DAY, { sign: 3 }],
  ['营造图', [eItem.OLD_CITY_ITEM2, 5], [DOLLAR, 400], 5, DAY],
  ['银两', [GOLD, 200], [DOLLAR, 300], 5, DAY],
  ['换货令', [DRAW_TICKET, 1], [GOLD, 300], 3, DAY],
  ['绣线荷包', [eItem.NEEDLEWORK, 2], [DIAMONDS, 20], 10, DAY],
  ['荐书', [PRAISE, 5], [GOLD, 500], 4, WEEK],
  ['云锦', [eItem.CLOTH, 1], [DIAMONDS, 40], 10, WEEK],
  ['心扉之钥', [eItem.THE_KEY_OF_MIND, 1], [DIAMONDS, 30], 10, MONTH],
  ['银钱袋', [eItem.SILVER_SURFACE, 1], [DIAMONDS, 20], 0, NO_LIMIT],
  // The client leads players who have run out of coins to this item, so everybody must be able to buy it.
  ['一袋铜钱', [eItem.GOLD_SURFACE, 1], [DIAMONDS, 60], 3, DAY],
  ['琉璃盏', [eItem.COLOURED_GLAZE, 2], [DIAMONDS, 60], 10, WEEK],
  ['聘书', [INVITATION, 2], [GOLD, 1_500], 3, WEEK],
  ['泥金聘书', [GOLDEN_INVITATION, 1], [DIAMONDS, 120], 5, MONTH],
  ['访客帖', [eItem.LeafEventCard, 1], [DIAMONDS, 20], 5, DAY],
  ['商盟票', [eItem.CUOSHANGMENGPIAO, 1], [DIAMONDS, 50], 3, DAY],
  ['心愿笺', [eItem.WISH_DIAMOND_COIN, 1], [DIAMONDS, 90], 5, DAY],
  ['许愿银', [eItem.WISH_TREE_COIN, 1], [GOLD, 100], 20, DAY],
]);

/**
 * Only goods joined here get into the table, so a new list for another shop must be added to this
 * line as well.
 */
export const ShopItemRef: Goods[] = [...drawn, ...forLetters, ...gifts, ...daily];

// ---- replacing the goods on offer in the talent shop

export const ShopRefreshRef: Refreshes[] = VipLevelRef.map(({ refId: level }) => ({
  id: 1000 * eShopId.TalentRandomShop + level,
  shopRefId: eShopId.TalentRandomShop,
  vipRefId: level,
  freeRefreshCount: 1 + Math.floor(level / 4),
  itemRefreshCount: 3 + level,
}));

/**
 * A refresh costs one ticket, with a single row for it, or diamonds at rising prices. The formula
 * gives the rows 102 to 104 the times 1, 3 and 5 with the costs 20, 40 and 80, so the times 2 and
 * 4 have no rows of their own.
 */
export const ActivityCopyPriceRef: Price[] = [
  { refId: 101, type: eActivityCopyPrice.shopTicket, time: 1, cost: stack(DRAW_TICKET, 1) },
  ...[20, 40, 80].map((diamonds, index) => ({
    refId: 102 + index,
    type: eActivityCopyPrice.shopDiamond,
    time: 1 + 2 * index,
    cost: stack(DIAMONDS, diamonds),
  })),
];

/**
 * The limit applies per currency. A package for 380 diamonds reaches it, while a single recruiting
 * ticket for 90 does not.
 */
export const ConstantRef: Constant[] = [
  // The client asks for confirmation if a purchase costs at least this much.
  {
    refId: 'ShopBuyDoubleCheckItemCost',
    value: stacks([DIAMONDS, 100], [DOLLAR, 1_000_000], [GOLD, 100_000], [PRAISE, 100], [INVITATION, 100]),
  },
];

/**
 * The id 301 is the `systemDescId` of the random shop. The claim about VIP levels rests on
 * `ShopRefreshRef`: level 0 has 1 free refresh and 3 paid ones, and level 4 has 2 and 7.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: 301,
    desc: '招贤集_每日零时与正午各到一批新货，每样只卖一份。<br><br>换货_免费次数用完后，先用换货令，再用钻石；VIP等级越高，次数越多。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 1801, tip: '此货已经下架' },
  { refId: 1802, tip: '商品未解锁' },
  { refId: 1803, tip: '已售罄' },
  { refId: 1804, tip: '刷新次数已用完' },
  { refId: 1805, tip: '没有别的商品可换了' },
];
