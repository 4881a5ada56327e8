/**
 * Data table of intimacy levels and their rewards. Players reach these levels by visiting characters called famous
 * talents (君山会).
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GlobalTalentLevelRef {
  /** Number of the intimacy level. The lowest is 1. */
  refId: number;
  talentRefId: number;
  /** Intimacy that the player needs to reach this level. */
  targetIntimacy: number;
  /** How many visits a day this intimacy level allows. */
  strengthLimit: number;
  /** Reward for reaching this intimacy level, such as "1_100002_50" for 50 diamonds. */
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
