/** Paths such as "RP_10.RP_20", which identify the badges (red dots) of the factories (百味坊). */
import { eFnId } from '../../core/defs/eFnId';
import { RPPath } from '../../core/defs/RPPath';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

export class RPSuperFactoryPath {
  static basePath() {
    return RPPathMgr.prePath(eFnId.supper);
  }

  static otherPath() {
    return RPPathMgr.p2(RPSuperFactoryPath.basePath(), RPPathMgr.Other);
  }

  static itemPath(refId: number) {
    return RPPathMgr.p2(RPSuperFactoryPath.basePath(), RPPathMgr.fnId(refId));
  }

  static buyPath() {
    return RPPathMgr.p2(RPSuperFactoryPath.basePath(), RPPath.SUPER_FACTORY_BUY);
  }
}
