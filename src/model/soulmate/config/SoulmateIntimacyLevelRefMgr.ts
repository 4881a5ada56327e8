/**
 * Data table of the intimacy levels: how close a soulmate (知己) is to the player. All soulmates have the same levels.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateIntimacyLevelRef {
  /** Number of the level, from 1. */
  refId: number;
  name: string;
  /** Intimacy that is necessary for this level. */
  targetIntimacy: number;
  /** Reward for reaching this level, such as "1_100002_50" for 50 diamonds. */
  reward: string;
}

export class SoulmateIntimacyLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateIntimacyLevelRef>(
    'SoulmateIntimacyLevelRef',
    undefined,
    (a, b) => a.refId - b.refId,
  );

  getSoulmateIntimacyLevelRefById(level: number) {
    return this.rows.get(level);
  }

  getAllRefs() {
    return this.rows.values();
  }

  /**
   * Returns the level that belongs to this intimacy, and the next level. At the highest level, returns the last two.
   */
  findRefOfIntimacyCount(intimacy: number): [SoulmateIntimacyLevelRef, SoulmateIntimacyLevelRef] {
    const rows = this.getAllRefs();
    const reached = rows.filter((row) => row.targetIntimacy <= intimacy).length;
    const next = Math.max(1, Math.min(reached, rows.length - 1));
    return [rows[next - 1], rows[next]];
  }
}
