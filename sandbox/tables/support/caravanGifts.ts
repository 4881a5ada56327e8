/**
 * Packs that the travelling merchant (远方商队) sells on each day of his stay. `cost` is an item string, such as
 * "1_100002_60" for 60 diamonds, or hundredths of a yuan if the pack costs real money.
 */
import type { TravelMerchantGiftRef as Gift } from '../../../src/model/activity/DynamicActivityProxy';

const pack = (
  day: number,
  place: number,
  own: Pick<Gift, 'name' | 'cost' | 'gift' | 'discount'> & Partial<Gift>,
): Gift => ({
  refId: day * 10 + place,
  giftType: 2,
  productId: 0,
  buyLimitCount: 1,
  sort: place,
  startDay: day,
  endDay: day,
  ...own,
});

const forMoney = (productId: number) => ({ giftType: 1 as const, productId });

export const caravanGifts: Gift[] = [
  pack(1, 1, {
    name: '西域香料',
    cost: '1_100002_60',
    gift: '1_200118_1,1_100005_500',
    discount: 30000,
    buyLimitCount: 2,
  }),
  pack(1, 2, {
    name: '驼铃宝箱',
    cost: '600',
    gift: '1_200118_3,1_200012_1,1_100005_1000',
    discount: 50000,
    ...forMoney(1112),
  }),
  pack(2, 1, {
    name: '江南绸缎',
    cost: '1_100002_80',
    gift: '1_200002_20,1_100005_500',
    discount: 30000,
    buyLimitCount: 2,
  }),
  pack(2, 2, { name: '锦缎宝箱', cost: '1200', gift: '1_200118_5,1_200012_2', discount: 50000, ...forMoney(1122) }),
  pack(3, 1, {
    name: '塞北皮货',
    cost: '1_100002_100',
    gift: '1_200118_2,1_200011_5',
    discount: 40000,
    buyLimitCount: 2,
  }),
  pack(3, 2, { name: '归程宝箱', cost: '1800', gift: '1_200118_8,1_200012_3', discount: 60000, ...forMoney(1132) }),
];
