/** Data tables of the destiny feature, where players buy lasting bonuses, suits and packs. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eDestinyPrivigeEffect } from '../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import type {
  DestinyComeRef as Come,
  DestinyPrivigeEffectRef as Effect,
  DestinyPrivigeRef as Privilege,
  DestinyStoreRef as Store,
} from '../../src/model/destiny/DestinyRefMgr';
import type { ItemComposeRef as Recipe } from '../../src/model/item/ItemComposeRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import { offer, stands } from './support/functions';
import { goodsOf, shop } from './support/shopRows';

/**
 * The four tabs name the main feature as their parent, and each has a jump of its own below. The
 * privilege numbers link the later tables: packs list them as effects, and the recipe at the end
 * uses one as its condition.
 */
const parentId = eFnId.Destiny;
export const FunctionOpenRef = [
  stands(eFnId.Destiny, { ...offer, name: '天命', icon: 'Destiny', order: 48, getWayRefId: eGetWay.Destiny }),
  stands(eFnId.DestinyPrivige, { parentId, name: '天命特权', order: 1 }),
  stands(eFnId.DestinyShow, { parentId, name: '天命商店', order: 2 }),
  stands(eFnId.DestinyStore, { parentId, name: '天命典藏', order: 3 }),
  stands(eFnId.DestinyCome, { parentId, name: '天命降世', order: 4 }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.Destiny, name: '天命', jumpClass: eFnId.Destiny, showJump: 1 },
  { id: eGetWay.DestinyPrivige, name: '天命特权', jumpClass: eFnId.DestinyPrivige, showJump: 1 },
  { id: eGetWay.DestinyShow, name: '天命商店', jumpClass: eFnId.DestinyShow, showJump: 1 },
  { id: eGetWay.DestinyStore, name: '天命典藏', jumpClass: eFnId.DestinyStore, showJump: 1 },
  { id: eGetWay.DestinyCome, name: '天命降世', jumpClass: eFnId.DestinyCome, showJump: 1 },
];

/**
 * funcOpenId ties the shop to its tab. The two resources are the currencies in which the goods
 * below are priced.
 */
export const ShopRef: Shop[] = [
  shop(eShopId.DestinyShop, '天命商店', {
    funcOpenId: eFnId.DestinyShow,
    consumeResources: [eItem.GOD_JADE, eItem.DIAMONDS],
  }),
];

/**
 * Codes for the period after which a purchase limit starts again, not numbers of days.
 */
const DAY = 1;
const WEEK = 4;
/**
 * Each line holds the name, the item with its amount, the price, the purchase limit and the period
 * of that limit. 招募令 is listed twice on purpose of price: 3 for 4 GOD_JADE with a weekly limit of
 * 3, or 1 for 80 diamonds with a daily limit of 5.
 */
export const ShopItemRef: Goods[] = goodsOf(eShopId.DestinyShop, [
  ['招募令', [eItem.ZhaoMuQuan, 3], [eItem.GOD_JADE, 4], 3, WEEK],
  ['一袋铜钱', [eItem.GOLD_SURFACE, 2], [eItem.GOD_JADE, 3], 5, WEEK],
  ['牡丹', [eItem.ATULIP, 5], [eItem.GOD_JADE, 2], 5, WEEK],
  ['招募令', [eItem.ZhaoMuQuan, 1], [eItem.DIAMONDS, 80], 5, DAY],
  ['拜帖', [eItem.POSTCARD, 2], [eItem.DIAMONDS, 30], 5, DAY],
  ['银两', [eItem.GOLD, 2_000], [eItem.DIAMONDS, 40], 10, DAY],
]);

const { Privige1, Privige2, Privige3, Privige4, Privige7, Privige12, Privige13, Privige14, Privige15, Privige1001 } =
  eDestinyPrivigeEffect;

/**
 * The numbers don't share one unit: Privige15 holds the factor 1.2 for what its pack describes as
 * 20% more. The descriptions below are written by hand, so a changed number needs a changed text
 * too.
 */
export const DestinyPrivigeEffectRef: Effect[] = [
  { refId: Privige1, addEffectNum: 2 },
  { refId: Privige2, addEffectNum: 2 },
  { refId: Privige3, addEffectNum: 2 },
  { refId: Privige4, addEffectNum: 2 },
  { refId: Privige7, addEffectNum: 1_000 },
  { refId: Privige12, addEffectNum: 20 },
  { refId: Privige13, addEffectNum: 10 },
  { refId: Privige14, addEffectNum: 1 },
  { refId: Privige15, addEffectNum: 1.2 },
  { refId: Privige1001, addEffectNum: 1 },
];

/**
 * Makes a privilege pack. The reward is a twentieth of the price in each of two items, so a price
 * of 600 gives 30 of both. Keep prices divisible by 20, or the amounts in the reward text become
 * fractions.
 */
const privilege = (refId: number, name: string, suit: number, price: number, effect: string, desc: string) => ({
  refId,
  name,
  clothingIcon: `suit_${suit}.png`,
  clothingSuitRefId: suit,
  desc,
  reward: `1_100002_${price / 20},1_100009_${price / 20}`,
  cost: `1_100002_${price}`,
  effect,
});

/**
 * Effects are privilege numbers joined with #, and the description has one line for each effect. A
 * number used here needs its row in `DestinyPrivigeEffectRef`.
 */
export const DestinyPrivigeRef: Privilege[] = [
  privilege(1, '知音', 126, 600, `${Privige1}#${Privige3}`, '蜜会每关每日可多挑战2次<br>蜜会通关奖励翻倍'),
  privilege(2, '争锋', 125, 1200, `${Privige2}#${Privige4}`, '竞技场每小时奖励翻倍<br>蜜会章节奖励翻倍'),
  privilege(3, '通衢', 130, 2000, `${Privige15}`, '店铺扩建收益提升20%'),
  privilege(
    4,
    '四海',
    124,
    3000,
    [Privige7, Privige12, Privige13, Privige14].join('#'),
    '服饰展每分钟+20花签<br>摊位收益提升10%<br>商队体力上限+10<br>研制坊可多存1件成品',
  ),
];

export const DestinyStoreRef: Store[] = [
  { refId: 1, clothingSuitRefId: 122, imgBg: 'river.png', count: 1, cost: '1_100002_1800' },
  { refId: 2, clothingSuitRefId: 129, imgBg: 'night.png', count: 1, cost: '1_100002_3600' },
];

/**
 * Makes a pack whose rewards grow with its number: pack 2 gives 4 of item 200118, 100 of item
 * 100009 and 2 of item 200012. The number also sets its place in the list, and a pack without an
 * effect gets an empty text.
 */
const come = (refId: number, name: string, suit: number, price: number, unlockRefId: number, effect = '') => ({
  refId,
  name,
  order: refId,
  clothingSuitRefId: suit,
  reward: `1_200118_${refId * 2},1_100009_${refId * 50},1_200012_${refId}`,
  cost: `1_100002_${price}`,
  count: 1,
  unlockRefId,
  effect,
});

/**
 * The last number of each pack before the effect is the pack that unlocks it, so the packs form a
 * chain that starts at 0. The first pack must keep Privige1001, which is the condition of the
 * recipe below. That recipe uses 3 of item 200012, as many as the first two packs give together.
 */
export const DestinyComeRef: Come[] = [
  come(1, '初见', 121, 300, 0, String(Privige1001)),
  come(2, '相知', 127, 900, 1),
  come(3, '同心', 128, 1800, 2),
  // This pack must keep the id 4: on its tab, the client shows several suits instead of one.
  come(4, '圆满', 131, 2800, 3),
];

/** Recipe for combining items. Players can use it once they have bought the first pack in `DestinyComeRef`. */
export const ItemComposeRef: Recipe[] = [
  { refId: 101, consumeGoods: '1_200012_3', targetGoods: '1_200118_1', condition: Privige1001, order: 101, show: 1 },
];
