/**
 * Keys of the badges (red dots) on the screens for market stalls (摆摊). A badge with the key `a.b` also appears on the
 * button with the key `a`.
 */
import { eFnId } from '../../core/defs/eFnId';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

export class RPStallPath {
  static basePath() {
    return RPPathMgr.prePath(eFnId.stall);
  }

  /** Returns the key of the badge (red dot) that is shown while one of the player's teams can be sent to a stall. */
  static mainPath() {
    return RPPathMgr.p2(RPStallPath.basePath(), 'main');
  }

  /**
   * Returns the key of the badge (red dot) for battle reports. `place` says where the badge is: 1 in the list of areas,
   * 2 in a street, 3 in the cross-server market, 4 on the tab with the reports.
   */
  static historyPath(place = 1) {
    return RPPathMgr.p3(RPStallPath.basePath(), 'history', String(place));
  }
}
