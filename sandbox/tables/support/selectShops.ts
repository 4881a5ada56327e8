/** Data tables of the custom packs (随心礼匣, 霓裳自选): players choose what is in a pack, then buy it. */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import type { SelectShopItemRef, SelectShopRef, Tier } from '../../../src/model/selectShop/selectShopTables';

interface Pack {
  name: string;
  reward: string;
  count: number;
  /** Price in hundredths of a yuan. */
  price: number;
  /** How many items the player chooses from each group of `goods`. */
  of: readonly [number, number, number];
  /** True if players can only buy this pack after the previous pack in the list. */
  isLocked?: boolean;
}

interface Shop {
  activity: string;
  fnId: eFnId;
  way: eGetWay;
  name: string;
  desc: string;
  /** Id of the first pack. The other packs have the ids that follow. */
  first: number;
  packs: readonly Pack[];
  /** Items that the player can choose, in three groups. */
  goods: Record<Tier, readonly string[]>;
}

const shops: readonly Shop[] = [
  {
    activity: 'selectShop',
    fnId: eFnId.SelectShop,
    way: eGetWay.SelectShop,
    name: '随心礼匣',
    desc: '礼中何物，由您来定',
    first: 1,
    packs: [
      { name: '小礼匣', reward: '1_100002_120', count: 2, price: 1_200, of: [1, 2, 0] },
      { name: '大礼匣', reward: '1_100002_300', count: 2, price: 3_000, of: [1, 2, 2], isLocked: true },
    ],
    goods: {
      1: ['1_200118_8', '1_200012_2', '1_200114_4', '1_100052_20'],
      2: ['1_100009_150', '1_200009_60', '1_200115_60', '1_200067_15', '1_200068_15', '1_200123_6'],
      3: ['1_100005_5000', '1_200002_40', '1_200010_4', '1_200116_4'],
    },
  },
  {
    activity: 'selectShopClothes',
    fnId: eFnId.SelectShop1,
    way: eGetWay.SelectShop459,
    name: '霓裳自选',
    desc: '裁缝备好了料子，样式由您挑',
    first: 11,
    packs: [{ name: '衣香匣', reward: '1_100002_180', count: 3, price: 1_800, of: [1, 1, 0] }],
    goods: {
      1: ['1_501122_1', '1_501125_1', '1_501126_1', '1_501130_1', '1_501127_1'],
      2: ['1_200067_20', '1_200068_20', '1_200118_3'],
      3: [],
    },
  },
];

const tiers: readonly Tier[] = [1, 2, 3];

export const selectShops = shops.map(({ activity, fnId, way, name, desc, first, packs, goods }) => ({
  activity,
  fnId,
  way,
  name,
  prices: packs.map(({ price }) => price),
  tables: {
    configRef: [{ fnId, bg: '', desc }],
    selectShopRef: packs.map(
      ({ name, reward, count, of, isLocked }, index): SelectShopRef => ({
        refId: first + index,
        name,
        reward,
        count,
        open: 1,
        sort: index + 1,
        productId: 7600 + first + index,
        uPunlockRefid: isLocked ? first + index - 1 : 0,
        selectReward1: of[0],
        selectReward2: of[1],
        selectReward3: of[2],
      }),
    ),
    selectShopItemRef: packs.flatMap((_, index) =>
      tiers.flatMap((order) =>
        goods[order].map(
          (item, place): SelectShopItemRef => ({
            refId: 1000 * (first + index) + 100 * order + place,
            shopId: first + index,
            order,
            item,
          }),
        ),
      ),
    ),
  },
}));
