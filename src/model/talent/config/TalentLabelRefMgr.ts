/** The personalities of talents. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface TalentLabelRef {
  refId: number;
  labelName: string;
  /** A picture below "ui/buildingNewStar/". */
  labelBg: string;
  labelColor: string;
  strokeColor: string;
}

export class TalentLabelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TalentLabelRef>('TalentLabelRef');

  getTalentLabelRefById(refId: number) {
    return this.rows.get(refId);
  }
}
