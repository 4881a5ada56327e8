/** Data table of the limits up to which medicines can raise the attributes of talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { trainingRowOf } from '../TalentTables';

export interface TalentTrainingRef {
  /** Talents need at least this level for the limits in this data row. */
  level: number;
  qualification: number;
  operate: number;
  atkLowerLimitMax: number;
  atkUpperLimitMax: number;
  hpLowerLimitMax: number;
  hpUpperLimitMax: number;
}

export class TalentTrainingRefMgr {
  static get it() {
    return single(this);
  }

  private readonly lists = RefLoader.it.gainDictArr<TalentTrainingRef>(
    'TalentTrainingRef',
    '${qualification}',
    'level',
  );

  getTalentTrainingRefById(level: number, qualification: number) {
    return trainingRowOf(this.lists.get(qualification), level);
  }

  /** Returns the data row with the next higher training limits, null if there are none. */
  getNextTrainingRef(level: number, qualification: number) {
    return this.lists.get(qualification)?.find((row) => row.level > level) ?? null;
  }
}
