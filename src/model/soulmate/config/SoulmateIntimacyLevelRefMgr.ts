/** The levels of intimacy, the same for every soulmate. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateIntimacyLevelRef {
  /** The level. */
  refId: number;
  name: string;
  /** The intimacy at which it is reached. */
  targetIntimacy: number;
  /** An item string. */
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

  /** The level that an intimacy has reached and the one after it; at the highest the last two. */
  findRefOfIntimacyCount(intimacy: number): [SoulmateIntimacyLevelRef, SoulmateIntimacyLevelRef] {
    const rows = this.getAllRefs();
    const reached = rows.filter((row) => row.targetIntimacy <= intimacy).length;
    const next = Math.max(1, Math.min(reached, rows.length - 1));
    return [rows[next - 1], rows[next]];
  }
}
