/**
 * Data tables of the refunded packs (零元购), whose price comes back after some days. The packs give no daily rewards,
 * because the client has no screen where players could claim them.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { ZeroBuyRef as Pack } from '../../src/model/zeroBuy/ZeroBuyRefMgr';
import { offer, stands } from './support/functions';

const { ZERO_MONEY_SHOPPING } = eGetWay;

export const FunctionOpenRef = [
  stands(eFnId.zeroBuy, { ...offer, name: '零元购', icon: 'zeroBuy', order: 64, getWayRefId: ZERO_MONEY_SHOPPING }),
];

export const GetAwayRef: Jump[] = [{ id: ZERO_MONEY_SHOPPING, name: '零元购', jumpClass: eFnId.zeroBuy, showJump: 1 }];

export const ZeroBuyRef: Pack[] = [
  {
    name: '零元招贤',
    reward: '1_200118_2,1_100005_2000',
    cost: '1_100002_100',
    returnReward: '1_100002_100',
    days: 3,
    limit: 11,
  },
  {
    name: '零元营造',
    reward: '1_100009_300,1_200012_1,1_100005_3000',
    cost: '1_100002_500',
    returnReward: '1_100002_500',
    days: 7,
    limit: 12,
  },
  {
    name: '十倍返还',
    reward: '1_200118_3,1_200012_1',
    productId: 7701,
    returnReward: '1_100002_600',
    days: 7,
    limit: 11,
    vipLevel: 1,
  },
].map((pack, index) => ({
  refId: index + 1,
  img: `single/zeroBuy/pack_${index + 1}.png`,
  title: `single/zeroBuy/title_${index + 1}.png`,
  productId: 0,
  cost: '',
  vipLevel: 0,
  dailyReward: '',
  ...pack,
}));
