/** Data table of grades for a garment's value in a style. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingValueEvaluationRef {
  refId: number;
  /** Lowest value that gets this grade. */
  min: number;
  /** Name of the grade, such as "SS". */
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
