/** What a garment's value in a style is called, from which value on. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingValueEvaluationRef {
  refId: number;
  min: number;
  /** Such as "SS". */
  evaluation: string;
}

export class ClothingValueEvaluationRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingValueEvaluationRef>('ClothingValueEvaluationRef');

  getAllRefs() {
    return this.rows.values();
  }
}
