/**
 * Data table of the character traits of talents (staff members).
 * In the star tower (造星楼), talents with the right traits raise the player's audition score.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface TalentLabelRef {
  refId: number;
  labelName: string;
  /** File name of the background picture in "ui/buildingNewStar/". */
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
