/**
 * Data tables of the suit show (服饰展): a theme for each week, slots for the suits, and a shop. While suits are on show,
 * players earn tokens for this shop.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eSuitShowSeat } from '../../src/core/defs/eSuitShowSeat';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { ClothingSuitShowConfigRef as Config } from '../../src/model/suitShow/ClothingSuitShowConfigRefMgr';
import type { ClothingSuitShowRef as Theme } from '../../src/model/suitShow/ClothingSuitShowRefMgr';
import type { ClothingSuitShowSeatRef as Seat } from '../../src/model/suitShow/ClothingSuitShowSeatRefMgr';
import { DRAWING } from './support/drawing';
import { stands } from './support/functions';
import { suitsOfClothes } from './support/garments';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { goodsOf, type Line, shop } from './support/shopRows';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';

/**
 * Sets up a weekly show whose income flows into its own shop. Themes and seats decide which suits
 * can be shown, the theme row fixes the basic income in tokens, and the shop prices are scaled to
 * that income. Garments for sale are taken from `suitsOfClothes` instead of being typed in, so
 * names, ids and quality stay in step with the wardrobe.
 */
export const keys = { ClothingSuitShowRef: ['clothingSuitShowRefId'] };

export const FunctionOpenRef = [stands(eFnId.fashionShow, { name: '服饰展', getWayRefId: eGetWay.FASHION_SHOW })];

export const GetAwayRef: Way[] = [
  { id: eGetWay.FASHION_SHOW, name: '服饰展', jumpClass: eFnId.fashionShow, showJump: 1 },
  { id: eGetWay.FASHION_SHOW_SHOP, name: '展会商店', jumpClass: eFnId.fashionShow, showJump: 1 },
];

export const MainTaskRef = [
  mainTask(10591, '服饰展开场了：去服饰店配齐一套，挂出来', { type: 'exhibit', target: 1 }, eGetWay.FASHION_SHOW),
];

/**
 * Derived from the task above, so the guide and the task keep referring to the same id.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid197);

/** Themes of the suit show. It earns 100 tokens per minute, so that a bonus of one percent adds a whole token. */
export const ClothingSuitShowRef: Theme[] = ['四时之美', '雅集文心', '江湖风骨', '仙乐飘飘', '华典盛装'].map(
  (name, index) => ({
    clothingSuitShowRefId: index + 1,
    name,
    suitTypeRefId: index + 1,
    showReward: stack(eItem.FASHION_SHOW_ITEM, 100),
  }),
);

/**
 * Two seats accept suits of the current theme, and the one between them takes a suit of the
 * player's choice; `free` refers to that choice, not to a price. Result code 3104 is the refusal
 * for a suit that doesn't fit the theme.
 */
export const ClothingSuitShowSeatRef: Seat[] = [
  { refId: 1, type: eSuitShowSeat.theme, name: '主题甲台' },
  { refId: 2, type: eSuitShowSeat.free, name: '自选台' },
  { refId: 3, type: eSuitShowSeat.theme, name: '主题乙台' },
];

/**
 * The length of a cycle in days, which makes each theme last a week.
 */
export const ClothingSuitShowConfigRef: Config[] = [{ refId: 1, cycleDay: 7 }];

export const ItemRef: Item[] = [
  item(eItem.FASHION_SHOW_ITEM, '展会花签', '看客投下的花签，展会商店认它。', 4, {
    obtainMethod: givenBy(eGetWay.FASHION_SHOW),
  }),
];

export const ShopRef: Shop[] = [
  shop(eShopId.FashionShowShop, '展会商店', {
    desc: '凭花签换展会名品',
    funcOpenId: eFnId.fashionShow,
    consumeResources: [eItem.FASHION_SHOW_ITEM],
    exchange: 8,
  }),
];

/**
 * Price of a garment. Players earn about this much in half a day from the suit show, which has a basic income even
 * without suits.
 */
const PIECE = 70_000;
/**
 * Codes for the period in which a purchase limit counts, with the same numbers as in the tables of
 * the item shop. `EVER` means that the limit is never renewed.
 */
const EVER = 2;
const DAY = 1;
const WEEK = 4;
/**
 * Picks the suits on sale by id. They come out in the order of `suitsOfClothes`, not of this list,
 * and an id without a suit is dropped without an error.
 */
const forShow = suitsOfClothes.filter(({ id }) => [124, 125, 130].includes(id));

/**
 * Each garment of the chosen suits becomes a line of its own that can be bought once. The price
 * depends on the quality of the suit: 70,000 tokens for quality 5, or 700 minutes at the basic 100
 * per minute, and 140,000 for quality 6. A suit of quality 4 would come out at a price of 0, so
 * add only suits of at least quality 5.
 */
export const ShopItemRef: Goods[] = goodsOf(eShopId.FashionShowShop, [
  ['绣线荷包', [eItem.NEEDLEWORK, 5], [eItem.FASHION_SHOW_ITEM, 10_000], 5, DAY],
  ['霓裳券', [eItem.DressSaleCost, 1], [eItem.FASHION_SHOW_ITEM, 60_000], 2, DAY],
  ['裁衣图样', [DRAWING, 1], [eItem.FASHION_SHOW_ITEM, 15_000], 5, DAY],
  ['云锦', [eItem.CLOTH, 2], [eItem.FASHION_SHOW_ITEM, 20_000], 3, DAY],
  ...forShow.flatMap(({ garments, quality }) =>
    garments.map(
      ({ refId, name }): Line => [name, [refId, 1], [eItem.FASHION_SHOW_ITEM, PIECE * (quality - 4)], 1, EVER],
    ),
  ),
  ['流星纱', [eItem.FLARESTAR, 1], [eItem.FASHION_SHOW_ITEM, 60_000], 3, WEEK],
]);

export const ResultCodeRef: Result[] = [
  { refId: 3101, tip: '没有这个展台' },
  { refId: 3102, tip: '这套服装还没有集齐' },
  { refId: 3103, tip: '该时装已经在展台上' },
  { refId: 3104, tip: '此展台只收本期主题的服装' },
  { refId: 3105, tip: '还没有可以领取的收益' },
  { refId: 3106, tip: '本期已经借出过服装' },
  { refId: 3107, tip: '本期已经借到过服装' },
  { refId: 3108, tip: '只能向好友借取服装' },
];
