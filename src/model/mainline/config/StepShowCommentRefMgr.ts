/** Data table of what passers-by on the story's map say at certain steps. No screen uses this table. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface StepShowCommentRef {
  refId: number;
  stageRefId: number;
  text: string;
}

export class StepShowCommentRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDictArr<StepShowCommentRef>('StepShowCommentRef', '${stageRefId}');

  getStepShowCommentRefsByRefId(stageRefId: number) {
    return this.rows.get(stageRefId) ?? [];
  }
}
