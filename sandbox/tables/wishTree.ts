/**
 * Data tables of the wish tree (许愿树), a prize draw for clothes: its rewards, prices and links, and the shop for wish
 * cards.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eSysType } from '../../src/core/defs/eSysType';
import { WishType } from '../../src/core/defs/WishType';
import { NEVER_FREE } from '../../src/model/lottery/drawPrice';
import type { PoolInfoRef as Pool } from '../../src/model/lottery/PoolInfoRefMgr';
import type { PoolItemRef as Prize } from '../../src/model/lottery/PoolItemRefMgr';
import type { PoolRef as PrizeClass } from '../../src/model/lottery/PoolRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import { stands } from './support/functions';
import { singleClothes, suitsOfWishes } from './support/garments';
import { givenBy, item } from './support/itemRows';
import { goodsOf, type Line, shop } from './support/shopRows';
import { stack } from './support/stacks';
import { leadsTo } from './support/taskRow';

/**
 * Sets up three draws, paid with diamonds, silver or wish cards, and a shop that sells the same
 * suits for cards. `classes` is the shared source of the draws: `PoolRef` takes the chances from
 * it, `PoolItemRef` the prizes, and `oddsOf` the text for players, so these stay in step. `idOf`
 * joins a group to its prizes, and `sureAfter` feeds both the table and the text. Garments come
 * from `suitsOfWishes` and `singleClothes`, so changes there alter the prizes, and changes to the
 * suits alter the shop too.
 */
const { DIAMAND, SILVER, CARD } = WishType;
const { WISH_DIAMOND_COIN: LETTER, WISH_TREE_COIN: COIN, WISH_CARD, DIAMONDS, GOLD } = eItem;

export const FunctionOpenRef = [
  stands(eFnId.wishTree, { name: '许愿树' }),
  stands(eFnId.dyLimitBuyGift3687, { name: '心愿礼包', wxGameHide: 1, getWayRefId: eGetWay.DyLimitBuy440 }),
];

/**
 * Both trees open the same function; the two links differ in id and name.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.DIAMOND_WISH, name: '钻愿树', jumpClass: eFnId.wishTree, showJump: 1 },
  { id: eGetWay.SILVER_WISH, name: '银愿树', jumpClass: eFnId.wishTree, showJump: 1 },
  { id: eGetWay.DyLimitBuy440, name: '心愿礼包', jumpClass: eFnId.dyLimitBuyGift3687, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(LETTER, '心愿笺', '写上心愿系上枝头，抵得一次钻愿。', 4, { obtainMethod: givenBy(eGetWay.Diamond_Shop) }),
  item(COIN, '许愿银', '抛进树下的银盆，叮当一声，心愿便有了着落。', 3, {
    obtainMethod: givenBy(eGetWay.Diamond_Shop),
  }),
  item(WISH_CARD, '心愿卡', '每许一次钻愿便得一张，可换树上的华服。', 4, {
    obtainMethod: givenBy(eGetWay.DIAMOND_WISH),
  }),
];

// ---- prices of the prize draws

const pool = { callVoucher: '', maxNum: 0, freeDuration: 24 * 60, point: '', vipNeed: 0, vipWishTreeCostSubExt: 0 };

/**
 * The defaults in `pool` are spread first so that a row's own fields replace them. `refId` equals
 * the `WishType`, which `classes` and `sureAfter` use to refer to a pool. The card pool replaces
 * the default free interval with `NEVER_FREE` and has an empty price for ten draws.
 */
export const PoolInfoRef: Pool[] = [
  {
    ...pool,
    refId: DIAMAND,
    type: DIAMAND,
    sort: 1,
    poolName: '钻愿树',
    oncePrice: stack(DIAMONDS, 100),
    tenPrice: stack(DIAMONDS, 1_000),
    callVoucher: String(LETTER),
    maxNum: 100,
    point: stack(WISH_CARD, 1),
    // VIP level from which players get a discount on ten draws at once. The discount is a multiple of ten percent, so
    // that all prices stay whole numbers.
    vipNeed: 2,
    vipWishTreeCostSubExt: 9_000,
    consumeResources: [LETTER, WISH_CARD, DIAMONDS],
  },
  {
    ...pool,
    refId: SILVER,
    type: SILVER,
    sort: 2,
    poolName: '银愿树',
    oncePrice: stack(COIN, 1),
    tenPrice: stack(COIN, 10),
    consumeResources: [COIN, WISH_CARD, GOLD],
  },
  {
    ...pool,
    refId: CARD,
    type: CARD,
    sort: 0,
    poolName: '心愿卡',
    oncePrice: stack(WISH_CARD, 10),
    tenPrice: '',
    freeDuration: NEVER_FREE,
  },
];

// ---- rewards of the prize draws

const piecesOf = (suits: typeof suitsOfWishes, quality: number) =>
  suits
    .filter((suit) => suit.quality === quality)
    .flatMap(({ garments }) => garments.map(({ refId }) => stack(refId, 1)));
/**
 * Gives the diamond and card draws their garments, one piece of each, taken from the suits alone.
 */
const ofSuits = (quality: number) => piecesOf(suitsOfWishes, quality);
/**
 * Adds the single clothes, which of the three draws just the silver one offers.
 */
const ofAll = (quality: number) => [...ofSuits(quality), ...piecesOf(singleClothes, quality)];
/**
 * Two-star rewards shared by the diamond and silver draws; the silver draw adds gold to them.
 */
const things = [
  stack(eItem.NEEDLEWORK, 5),
  stack(eItem.CLOTH, 2),
  stack(eItem.MARKETING_POINT, 10),
  stack(eItem.SILVER_SURFACE, 2),
];

/** If players get no four-star garment in this many wishes, the next wish gives one. */
const sureAfter: Partial<Record<WishType, number>> = { [DIAMAND]: 9, [SILVER]: 29 };

/** Groups of rewards: the pool, the number of stars, the chance in per cent, and the rewards. */
const classes: readonly (readonly [pool: WishType, star: number, weight: number, prizes: readonly string[]])[] = [
  [DIAMAND, 5, 3, ofSuits(5)],
  [DIAMAND, 4, 9, ofSuits(4)],
  [DIAMAND, 3, 28, ofSuits(3)],
  [DIAMAND, 2, 60, things],
  [SILVER, 4, 2, ofAll(4)],
  [SILVER, 3, 18, ofAll(3)],
  [SILVER, 2, 80, [...things, stack(GOLD, 150)]],
  [CARD, 5, 25, ofSuits(5)],
  [CARD, 4, 75, ofSuits(4)],
];
/**
 * Joins pool and stars into the id of a group. A pool may therefore have just one group for each
 * number of stars; a second would get the same id and mix its prizes with the first.
 */
const idOf = (poolRefId: number, star: number) => 100 * poolRefId + star;

/**
 * The guarantee belongs to the four-star groups, so other groups get 0, and so does the card pool,
 * which has no entry in `sureAfter`. The weights of each pool in `classes` add up to 100, as
 * `oddsOf` prints them as percentages; a change to one needs a change to another.
 */
export const PoolRef: (PrizeClass & { weight: number })[] = classes.map(([poolRefId, star, weight]) => ({
  refId: idOf(poolRefId, star),
  poolRefId,
  classRefId: idOf(poolRefId, star),
  star,
  specialTimes: star === 4 ? (sureAfter[poolRefId] ?? 0) : 0,
  weight,
}));

/**
 * Rows are numbered after all groups are joined, so the ids run on from 5001 across the pools. A
 * garment added to an early group shifts the ids of all later prizes. `classRefId` must come from
 * the same `idOf` call as in `PoolRef`, or the prizes would belong to no group.
 */
export const PoolItemRef: Prize[] = classes
  .flatMap(([poolRefId, star, , prizes]) =>
    prizes.map((itemRefId) => ({ classRefId: idOf(poolRefId, star), itemRefId, option: [] })),
  )
  .map((row, index) => ({ refId: 5_001 + index, ...row }));

/** Returns the text that tells players how likely each kind of reward is. */
function oddsOf(poolRefId: WishType) {
  // Keeps the groups of one pool, in the order of `classes`. The diamond draw gives
  // 5星服饰3%，4星服饰9%，3星服饰28%，其他好物60%. Two-star groups hold materials, not garments, hence the other
  // wording.
  const chances = classes
    .filter(([pool]) => pool === poolRefId)
    .map(([, star, weight]) => `${star > 2 ? `${star}星服饰` : '其他好物'}${weight}%`);
  // The same number as `specialTimes` in `PoolRef`. Call this function just for pools with an
  // entry in `sureAfter`: the card pool has none, and its text would read "undefined".
  const after = sureAfter[poolRefId];
  return `每次许愿_${chances.join('，')}。<br><br>必得4星_连续${after}次未得4星服饰，下一次必得。`;
}

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.wishTree,
    desc: '许愿_每日各有一次免费，其余用心愿笺、钻石或许愿银。_亲手画一笔写下心愿，枝头便落下华服；勾选“跳过”则直接揭晓。<br><br>心愿卡_每许一次钻愿得一张，可再抽华服，也可在愿品阁挑选。',
  },
  { refId: eSysType.probability160, desc: oddsOf(DIAMAND) },
  { refId: eSysType.probability161, desc: oddsOf(SILVER) },
];

// ---- shop for wish cards, and main task

const EVER = 2;
/**
 * Price in cards by number of stars: 10 for three, 20 for four, 40 for five. The zeros fill the
 * places below three stars, so a suit with fewer stars would need a price here before it is sold.
 */
const cards = [0, 0, 0, 10, 20, 40];

export const ShopRef: Shop[] = [
  shop(eShopId.WishTreeShop, '愿品阁', {
    desc: '心愿卡可换树上的华服',
    funcOpenId: eFnId.wishTree,
    consumeResources: [WISH_CARD, DIAMONDS],
  }),
];

/**
 * Garments are sold singly, at a price set by the quality of their suit. `singleClothes` aren't
 * included, so the shop doesn't offer them.
 */
export const ShopItemRef: Goods[] = goodsOf(
  eShopId.WishTreeShop,
  suitsOfWishes.flatMap(({ garments, quality }) =>
    garments.map(({ name, refId }): Line => [name, [refId, 1], [WISH_CARD, cards[quality]], 1, EVER]),
  ),
);

/**
 * `leadsTo` returns the task and its guide rows together, so both are exported from one call.
 */
export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.wishTree,
  '许愿树上挂满红绸，去许下第1个心愿',
  { type: 'wish', target: 1 },
  eGetWay.DIAMOND_WISH,
  CGuideUid.uid38,
);
