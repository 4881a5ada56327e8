/** Data table of the steps at which people on the street say something. No screen uses it at present. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface StepShowRef {
  stageRefId: number;
}

export class StepShowRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<StepShowRef>('StepShowRef') ?? [];

  getAllRefs() {
    return this.rows;
  }
}
