/** The paths of the famous talents' badges. */
import { eFnId } from '../../core/defs/eFnId';
import { RPPath } from '../../core/defs/RPPath';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

export class RPGlobalTalentPath {
  /** Apart from the function's own, which follows visits alone. */
  static cityPathSingle(cityRefId: number) {
    return RPPathMgr.p3(RPPath.SINGLE, RPPathMgr.prePath(eFnId.globalTalent), cityRefId);
  }

  static boxPath(cityRefId: number, talentRefId: number, level: number) {
    return RPPathMgr.p4(RPPathMgr.prePath(eFnId.globalTalent), cityRefId, talentRefId, `boxPath${level}`);
  }
}
