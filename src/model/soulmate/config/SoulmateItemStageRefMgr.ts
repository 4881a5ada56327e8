/** Which stages of the honey clubs an item comes from. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateItemStageRef {
  /** The item. */
  refId: number;
  /** A first 0 means all. */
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
