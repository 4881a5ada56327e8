/** A ball of the egg machine, with how many times it multiplies a recharge. */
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

/** 15000 is "1.5倍". */
export const timesOf = (rate: number) => (rate / 10_000).toFixed(1) + Lang.p82;
