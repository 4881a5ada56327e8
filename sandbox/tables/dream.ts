/**
 * Data tables of two shops that sell suits piece by piece: the dream pavilion (织梦阁) and the cloud pavilion (云想阁). In
 * the cloud pavilion, players can refresh the list of items for sale.
 */
import type { ActivityCopyPriceRef as Price } from '../../src/core/config/ActivityCopyPriceRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { DreamTypeEnum } from '../../src/core/defs/DreamTypeEnum';
import { eActivityCopyPrice } from '../../src/core/defs/eActivityCopyPrice';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eShopRefreshType } from '../../src/core/defs/eShopRefreshType';
import { eSysType } from '../../src/core/defs/eSysType';
import type { DreamRef as Dream } from '../../src/model/dream/DreamRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import type { ShopRef as Shop } from '../../src/model/shop/ShopRefMgr';
import type { ShopRefreshRef as Refreshes } from '../../src/model/shop/ShopRefreshRefMgr';
import { homeIcon, stands } from './support/functions';
import { type Collection, suitsOfClouds, suitsOfDreams } from './support/garments';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { goodsOf, type Line, shop } from './support/shopRows';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';
import { VipLevelRef } from './vip';

export const keys = { DreamRef: ['suitId'] };

const { ColouredGlaze, buildingStarShop } = eShopId;
const { COLOURED_GLAZE: GLAZE, DOLLAR, DIAMONDS } = eItem;
const EVER = 2;

export const FunctionOpenRef = [
  stands(eFnId.colouredGlaze, {
    ...homeIcon,
    name: '织梦阁',
    icon: 'colouredGlaze',
    order: 30,
    getWayRefId: eGetWay.COLOURED_GLAZE,
  }),
];

export const GetAwayRef: Way[] = [
  // This shop is a tab of the screen for ranking contests, so the link works only if the player has unlocked that
  // screen.
  { id: eGetWay.COLOURED_GLAZE, name: '织梦阁', jumpClass: eFnId.dyRankActivity, showJump: 1 },
  { id: eGetWay.YunXiangGe, name: '云想阁', jumpClass: eFnId.colouredGlaze, showJump: 1 },
];

export const ItemRef = [
  item(GLAZE, '琉璃盏', '对着灯看，光在里头慢慢地走。织梦阁的华服只认它。', 4, {
    obtainMethod: givenBy(eGetWay.Diamond_Shop),
  }),
];

export const ShopRef: Shop[] = [
  shop(ColouredGlaze, '织梦阁', { desc: '一件一件，把梦穿在身上', consumeResources: [GLAZE, DOLLAR] }),
  shop(buildingStarShop, '云想阁', {
    desc: '云想衣裳花想容',
    type: eShopRefreshType.Random,
    refreshTimes: '0',
    refreshCostSort: String(eActivityCopyPrice.colouredGlaze),
    consumeResources: [DIAMONDS, GLAZE],
  }),
];

// ---- suits and their prices

/**
 * Price of each garment, by the quality of its suit. The suit of quality 3 is cheap, because players need it early: a
 * garment costs about a minute's income.
 */
const dreamPrices: Record<number, Line[2]> = { 3: [DOLLAR, 800], 4: [GLAZE, 2], 5: [GLAZE, 4], 6: [GLAZE, 8] };
const cloudPrices: Record<number, Line[2]> = { 4: [DIAMONDS, 80], 5: [DIAMONDS, 160], 6: [GLAZE, 8] };

const piecesOf = (shopId: eShopId, suits: readonly Collection[], prices: Record<number, Line[2]>) =>
  goodsOf(
    shopId,
    suits.flatMap(({ garments, quality }) =>
      garments.map(({ name, refId }): Line => [name, [refId, 1], prices[quality], 1, EVER]),
    ),
  );

const ofDreams = piecesOf(ColouredGlaze, suitsOfDreams, dreamPrices);
/**
 * Condition for buying the last piece of the last suit: the player won a role in the previous auditions for the weekly
 * theatre play (star tower, 造星楼).
 */
const forStars = { purchaseAuthority: 11, parameter: '50', taskDesc: '上期热度前50名可换' };
const ofClouds = piecesOf(buildingStarShop, suitsOfClouds, cloudPrices).map((piece, index, { length }) =>
  index === length - 1 ? { ...piece, ...forStars } : piece,
);
export const ShopItemRef: Goods[] = [...ofDreams, ...ofClouds];

const inOrder = (type: DreamTypeEnum, suits: readonly Collection[], pieces: readonly Goods[]): Dream[] =>
  suits.map(({ id, garments }, index) => ({
    suitId: id,
    type,
    suitIdNum: index,
    sort: index + 1,
    shopItems: garments.map(({ refId }) => pieces.find(({ item: sold }) => sold === stack(refId, 1))?.id).join('#'),
  }));

export const DreamRef: Dream[] = [
  ...inOrder(DreamTypeEnum.DedeCms, suitsOfDreams, ofDreams),
  ...inOrder(DreamTypeEnum.Yunxiang, suitsOfClouds, ofClouds),
];

// ---- replacing the items of the cloud pavilion

export const ShopRefreshRef: Refreshes[] = VipLevelRef.map(({ refId: level }) => ({
  id: 1000 * buildingStarShop + level,
  shopRefId: buildingStarShop,
  vipRefId: level,
  freeRefreshCount: 2 + Math.floor(level / 4),
  itemRefreshCount: 5 + level,
}));

export const ActivityCopyPriceRef: Price[] = [10, 20, 40, 60].map((diamonds, index) => ({
  refId: 501 + index,
  type: eActivityCopyPrice.colouredGlaze,
  time: index + 1,
  cost: stack(DIAMONDS, diamonds),
}));

export const MainTaskRef = [
  mainTask(
    10531,
    '织梦阁挂出了新衣裳，去取1件来',
    { type: 'purchase', condition: ColouredGlaze, target: 1 },
    eGetWay.COLOURED_GLAZE,
  ),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid211);

/** Id of the text with the cloud pavilion's rules. */
const CLOUDS = 169;

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.colouredGlaze,
    desc: '织梦_套装一件一件地换，集齐一套，下一套才会开启。<br><br>琉璃盏_华服要用琉璃盏来换，百货铺每周有售。',
  },
  {
    refId: CLOUDS,
    desc: '云想阁_每日零时换一批衣裳，也可自行刷新；免费次数用完后需用钻石，越换越贵。<br><br>套装_已开启套装的衣裳，随时可在“整套”中换取。',
  },
];
