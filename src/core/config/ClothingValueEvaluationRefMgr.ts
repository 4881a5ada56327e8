/** Data table of grades, such as "SS", that tell players how many points a garment has for a style. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingValueEvaluationRef {
  refId: number;
  /** Lowest number of points that gets this grade. */
  min: number;
  /** Name of the grade, such as "SS". */
  evaluation: string;
}

export class ClothingValueEvaluationRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingValueEvaluationRef>(
    'ClothingValueEvaluationRef',
    undefined,
    (a, b) => a.min - b.min,
  );

  getAllRefs() {
    return this.rows.values();
  }
}
