/** The paths of the stalls' badges. */
import { eFnId } from '../../core/defs/eFnId';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

export class RPStallPath {
  static basePath() {
    return RPPathMgr.prePath(eFnId.stall);
  }

  /** A team could go. */
  static mainPath() {
    return RPPathMgr.p2(RPStallPath.basePath(), 'main');
  }

  /** Of the ways to the reports: 1 in the arena, 2 on a street, 4 on the reports' own tab. */
  static historyPath(place = 1) {
    return RPPathMgr.p3(RPStallPath.basePath(), 'history', String(place));
  }
}
