/** The levels of intimacy with each famous talent. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GlobalTalentLevelRef {
  /** The level, from 1. */
  refId: number;
  talentRefId: number;
  /** The intimacy at which it is reached. */
  targetIntimacy: number;
  /** How many visits she takes. */
  strengthLimit: number;
  /** As an item string. */
  levelReward: string;
  desc: string;
}

export class GlobalTalentLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GlobalTalentLevelRef>(
    'GlobalTalentLevelRef',
    '${refId}_${talentRefId}',
  );

  getRefs() {
    return this.rows.values();
  }

  getGlobalTalentLevelRefById(level: number, talentRefId: number) {
    return this.rows.get(`${level}_${talentRefId}`);
  }
}
