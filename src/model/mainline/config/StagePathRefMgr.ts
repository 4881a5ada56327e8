/** Data table of the routes on which the player walks through the town, one for each stage of the story. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface StagePathRef {
  refId: number;
  /** Location on the town's map for each step, beginning with the start. */
  path: number[];
  /** Steps of the route at which a person is waiting. Step 0 is the start. */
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
