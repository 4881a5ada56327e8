/**
 * Data tables of the dividend funds (商股分红): funds that players buy with real money, and the reward that each gives
 * every day.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface InvestFundTypeRef {
  refId: number;
  /** Text on the fund's tab. */
  desc: string;
  fundDesc: string;
  /** ID of another fund, or 0. The player can buy this fund only after claiming all rewards of the other one. */
  unlockNextRefId: number;
  productId: number;
}

export interface InvestFundTaskRef {
  /** ID of the fund. */
  taskTpe: number;
  /** Number of the daily reward: 1 for the first that the player claims, 2 for the second, and so on. */
  sort: number;
  reward: string;
}

export class InvestFundTypeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly types = RefLoader.it.gainDict<InvestFundTypeRef>('InvestFundTypeRef');
  private readonly days = RefLoader.it.gainDictArr<InvestFundTaskRef>('InvestFundTaskRef', '${taskTpe}');

  getInvestFundTypeRef(refId: number) {
    return this.types.get(refId);
  }

  getInvestFundTypeRefs() {
    return this.types.values();
  }

  getInvestFundTaskRefs(type: number): readonly InvestFundTaskRef[] {
    return this.days.get(type) ?? [];
  }

  getInvestFundTaskRef(type: number, day: number) {
    return this.getInvestFundTaskRefs(type).find(({ sort }) => sort === day) ?? null;
  }
}
