/** Data tables of the mansion wheel (豪宅转盘), a prize wheel: the price of a spin, and the prizes. */
import { eFnId } from '../../core/defs/eFnId';
import { ActivityState } from '../activity/ActivityState';
import type { WheelPrices, WheelPrize } from '../luckyTurn/LuckyTurnRefMgr';

declare global {
  interface ActivityTables {
    luckyMansionConfigRef: WheelPrices;
    luckyMansionLotteryRef: WheelPrize;
  }
}

export class HouseTurntableRefMgr extends ActivityState {
  override get fnId() {
    return eFnId.HouseTurntable;
  }

  getConfig(): WheelPrices | undefined {
    return this.rows('luckyMansionConfigRef')[0];
  }

  getLotteryRefs() {
    return this.rows('luckyMansionLotteryRef');
  }
}
