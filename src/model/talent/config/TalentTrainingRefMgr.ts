/** How far training goes: each row holds from its level up to that of the next. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { trainingRowOf } from '../TalentTables';

export interface TalentTrainingRef {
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

  /** The row of the next threshold, if there is one. */
  getNextTrainingRef(level: number, qualification: number) {
    return this.lists.get(qualification)?.find((row) => row.level > level) ?? null;
  }
}
