/** Data table of the stages where players get an item. The stages are parts of a soulmate's story (蜜会). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateItemStageRef {
  /** ID of the item. */
  refId: number;
  /** IDs of the stages that give the item. If the first number is 0, all stages give it. */
  stageRefIds: number[];
}

export class SoulmateItemStageRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateItemStageRef>('SoulmateItemStageRef', '${refId}');

  getSoulmateItemStageRef(itemRefId: number) {
    return this.rows.get(itemRefId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
