/** The gift for new players. */
import { eFnId } from '../../src/core/defs/eFnId';
import type { NewHandGiftRef as Gift } from '../../src/model/newHandGift/NewHandGiftMgr';
import { stands } from './support/functions';

/** An icon of its own in the city counts down for it. */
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
