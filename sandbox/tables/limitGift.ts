/** Data tables of triggered packs (机缘礼包), which are offered for a short time, for example after a lost battle. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { ELimitCustom } from '../../src/core/defs/ELimitCustom';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { LimitGiftRef as Gift } from '../../src/model/limitGift/LimitGiftRefMgr';
import { offer, stands } from './support/functions';

const { Custom8, Custom20, Custom21, Custom22 } = ELimitCustom;
const { LimitGift1 } = eGetWay;

/**
 * The button's `getWayRefId` is the id of the link below, and the link's `jumpClass` is the
 * button's own function id, so the two rows have to change together.
 */
export const FunctionOpenRef = [
  stands(eFnId.limitGift),
  stands(eFnId.LimitGift1, { ...offer, name: '机缘礼包', icon: 'LimitGift1', order: 49, getWayRefId: LimitGift1 }),
];

export const GetAwayRef: Jump[] = [{ id: LimitGift1, name: '机缘礼包', jumpClass: eFnId.LimitGift1, showJump: 1 }];

/**
 * Each pack spreads these defaults first and then overrides some. If `plain` came after
 * `diamonds(...)`, its empty `oldPrice` and `cost` would wipe out the diamond prices.
 */
const plain = { showView: 0, nextRefId: 0, productId: 0, price: 0, oldPrice: '', cost: '', icon: '', desc: '' };
/**
 * Returns both prices as item strings: `diamonds(200, 60)` gives `1_100002_200` and `1_100002_60`.
 * The `discounts` of a pack is written by hand, not worked out from these.
 */
const diamonds = (old: number, price: number) => ({ oldPrice: `1_100002_${old}`, cost: `1_100002_${price}` });

/**
 * Pack 1 has a `productId` and a `price` but no `cost`; the others have a `cost` and keep 0 in
 * both. In pack 4, 10486 is also the id of the main task for stage 2-3 in `mainline.ts`.
 */
export const LimitGiftRef: Gift[] = [
  {
    ...plain,
    refId: 1,
    custom: [Custom20],
    name: '重整旗鼓',
    reward: '1_100009_200,1_200118_1,1_100005_3000',
    productId: 1401,
    price: 30,
    discounts: 400,
  },
  {
    ...plain,
    ...diamonds(200, 60),
    refId: 2,
    custom: [Custom22],
    name: '技艺精进',
    reward: '1_100009_100,1_100005_2000',
    discounts: 200,
  },
  {
    ...plain,
    ...diamonds(150, 50),
    refId: 3,
    custom: [Custom21, eItem.POSTCARD],
    name: '雪中送帖',
    reward: '1_100052_5,1_100005_1000',
    discounts: 200,
  },
  {
    ...plain,
    ...diamonds(300, 100),
    refId: 4,
    custom: [Custom8, 10486],
    showView: 1,
    name: '画舫之约',
    icon: 'single/limitGift/boat.png',
    desc: 'single/limitGift/boatHeading.png',
    reward: '1_200118_1,1_100009_100,1_100005_2000',
    discounts: 200,
  },
];
