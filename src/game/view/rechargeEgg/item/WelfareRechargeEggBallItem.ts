/**
 * Ball that players can draw as a prize (充值扭蛋). The number on it, such as 1.5, multiplies the diamonds of their next
 * payment.
 */
import { Lang } from '../../../../core/text/Lang';
import { WelfareRechargeEggBallItemUI } from '../../../../gen/ui/ui/rechargeEgg/item/WelfareRechargeEggBallItemUI';
import type { RechargeEggRef } from '../../../../model/rechargeEgg/DyRechargeEggProxy';

const COLOURS = 5;

export class WelfareRechargeEggBallItem extends WelfareRechargeEggBallItemUI {
  setData({ refId, rate }: RechargeEggRef) {
    this.imgBall.skin = `ui/rechargeEgg/ball${((refId - 1) % COLOURS) + 1}.png`;
    this.lbRate.text = timesOf(rate);
  }
}

/** Returns the factor as text: a rate of 15000 is "1.5倍" (1.5 times). */
export const timesOf = (rate: number) => (rate / 10_000).toFixed(1) + Lang.p82;
