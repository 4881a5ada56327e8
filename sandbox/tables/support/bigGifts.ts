/** Data tables of the big packs (锦绣大礼, 驰骋大礼): two timed activities that sell large packs for real money. */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import type { BigGiftRef } from '../../../src/model/bigGift/BigGiftVO';

interface Pack extends Pick<BigGiftRef, 'name' | 'reward' | 'count'> {
  tab: string;
  /** Price in hundredths of a yuan. */
  price: number;
  /** First and last day on which the pack is sold, counted from the start of the activity, such as "3_7". */
  openDays?: string;
  /** True if players can buy this pack only after the previous one. */
  isLocked?: boolean;
}

interface Sale {
  activity: string;
  fnId: eFnId;
  way: eGetWay;
  name: string;
  icon: string;
  /** Product id of the first pack. The other packs have the ids that follow. */
  product: number;
  packs: readonly Pack[];
}

const sales: readonly Sale[] = [
  {
    activity: 'bigGift',
    fnId: eFnId.BigGift,
    way: eGetWay.BigGift,
    name: '锦绣大礼',
    icon: 'BigGift',
    product: 7501,
    packs: [
      { tab: '初绽', name: '初绽之礼', reward: '1_200118_3,1_100002_120,1_100005_3000', count: 1, price: 600 },
      {
        tab: '盛放',
        name: '盛放之礼',
        reward: '1_200118_8,1_100002_300,1_200012_1,1_100009_100',
        count: 3,
        price: 3_000,
        isLocked: true,
      },
      { tab: '晚香', name: '晚香之礼', reward: '1_100002_680,1_200118_10', count: 1, price: 6_800, openDays: '3_7' },
    ],
  },
  {
    activity: 'bigGiftStable',
    fnId: eFnId.BigGift1,
    way: eGetWay.BigGift1,
    name: '驰骋大礼',
    icon: 'BigGift1',
    product: 7511,
    packs: [
      { tab: '良驹', name: '良驹之礼', reward: '1_200009_60,1_200010_5,1_100002_120', count: 2, price: 1_200 },
      { tab: '灵宠', name: '灵宠之礼', reward: '1_200115_60,1_200116_5,1_200114_3', count: 2, price: 1_800 },
    ],
  },
];

/** Counts the packs of the two activities together. Each pack's number selects its pictures. */
let figure = 0;
export const bigGifts = sales.map(({ activity, fnId, way, name, icon, product, packs }) => ({
  activity,
  fnId,
  way,
  name,
  icon,
  prices: packs.map(({ price }) => price),
  tables: {
    bigConfigRef: [{ fnId, icon, name }],
    bigTypeRef: packs.map(({ tab }, index) => ({ refId: index + 1, name: tab, order: index + 1 })),
    bigGiftRef: packs.map(({ isLocked, openDays = '', name, reward, count }, index): BigGiftRef => {
      figure++;
      return {
        refId: index + 1,
        type: index + 1,
        unlockRefId: isLocked ? index : 0,
        openDays,
        style: ((figure - 1) % 4) + 1,
        title: `single/bigGift/title_${figure}.png`,
        spine: `single/bigGift/figure_${figure}.png`,
        pos: `${figure % 2 ? '' : '-'}0.8_0_0`,
        name,
        reward,
        count,
        productId: product + index,
      };
    }),
  },
}));
