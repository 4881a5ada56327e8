/** Data tables of the newcomer pack (新手大礼), which new players can buy before its time runs out. */
import { eFnId } from '../../src/core/defs/eFnId';
import type { NewHandGiftRef as Gift } from '../../src/model/newHandGift/NewHandGiftMgr';
import { stands } from './support/functions';

/** The row has no icon, because the city screen has a special icon with a countdown for this pack. */
export const FunctionOpenRef = [stands(eFnId.NewHandGift)];

export const NewHandGiftRef: Gift[] = [
  {
    refId: 1,
    reward: '1_200118_10,1_100002_600,1_200012_1,1_100009_200',
    needVipExp: 60,
    time: 48 * 3600,
    productId: 7401,
  },
];
