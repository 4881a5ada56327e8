/** Paths of the badges for famous talents (君山会). */
import { eFnId } from '../../core/defs/eFnId';
import { RPPath } from '../../core/defs/RPPath';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

export class RPGlobalTalentPath {
  /** Returns the path of a city's badge. This badge doesn't switch on the badge of the whole feature. */
  static cityPathSingle(cityRefId: number) {
    return RPPathMgr.p3(RPPath.SINGLE, RPPathMgr.prePath(eFnId.globalTalent), cityRefId);
  }

  static boxPath(cityRefId: number, talentRefId: number, level: number) {
    return RPPathMgr.p4(RPPathMgr.prePath(eFnId.globalTalent), cityRefId, talentRefId, `boxPath${level}`);
  }
}
