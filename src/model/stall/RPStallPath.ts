/** Paths of the badges (red dots) for stalls (摆摊). */
import { eFnId } from '../../core/defs/eFnId';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

export class RPStallPath {
  static basePath() {
    return RPPathMgr.prePath(eFnId.stall);
  }

  /** Badge that is shown if one of the player's teams can be sent to a stall. */
  static mainPath() {
    return RPPathMgr.p2(RPStallPath.basePath(), 'main');
  }

  /**
   * Badge on a button for the battle reports. `place` is 1 on the first screen, 2 on a street, and 4 on the tab of the
   * reports.
   */
  static historyPath(place = 1) {
    return RPPathMgr.p3(RPStallPath.basePath(), 'history', String(place));
  }
}
