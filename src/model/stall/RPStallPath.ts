/** Keys of the badges (red dots) for market stalls (摆摊) in the tree of badges. */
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
   * Badge on a button that opens the battle reports. `place` is where the button is: 1 for the list of areas, 2 for a
   * street, 3 for the cross-server market, and 4 for the tab with the reports.
   */
  static historyPath(place = 1) {
    return RPPathMgr.p3(RPStallPath.basePath(), 'history', String(place));
  }
}
