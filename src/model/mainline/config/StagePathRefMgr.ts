/** The ways of the story's levels through the town. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface StagePathRef {
  refId: number;
  /** The town's point at each step, from the start. */
  path: number[];
  /** The steps at which somebody stands; 0 is the start. */
  npcGroup: number[];
}

export class StagePathRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StagePathRef>('StagePathRef');

  getStagePathRefById(refId: number) {
    return this.rows.get(refId);
  }
}
