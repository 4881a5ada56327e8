/**
 * Paths that identify the badges (red dots on buttons) for famous talents (君山会), characters whom players visit for
 * rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { RPPath } from '../../core/defs/RPPath';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

export class RPGlobalTalentPath {
  /**
   * Returns the path of a city's badge (red dot). Unlike other badges, this one doesn't also appear on the buttons that
   * lead to the city.
   */
  static cityPathSingle(cityRefId: number) {
    return RPPathMgr.p3(RPPath.SINGLE, RPPathMgr.prePath(eFnId.globalTalent), cityRefId);
  }

  static boxPath(cityRefId: number, talentRefId: number, level: number) {
    return RPPathMgr.p4(RPPathMgr.prePath(eFnId.globalTalent), cityRefId, talentRefId, `boxPath${level}`);
  }
}
