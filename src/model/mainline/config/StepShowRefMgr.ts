/** Data table of the steps on the story's map at which passers-by say something. No screen uses this table. */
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
