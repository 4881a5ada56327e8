/** The funds that are sold, and what each of their days pays. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface InvestFundTypeRef {
  refId: number;
  /** On its tab. */
  desc: string;
  fundDesc: string;
  /** The fund that must be finished before; 0 for none. */
  unlockNextRefId: number;
  productId: number;
}

export interface InvestFundTaskRef {
  /** The fund. */
  taskTpe: number;
  /** The day, from 1. */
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
