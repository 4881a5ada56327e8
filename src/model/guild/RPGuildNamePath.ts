/** The paths of the guild-name activity's badges. */
import { eFnId } from '../../core/defs/eFnId';
import { RPPathMgr } from '../../redpoint/RPPathMgr';

const { p2 } = RPPathMgr;

export class RPGuildNamePath {
  static basePath() {
    return RPPathMgr.prePath(eFnId.guildMass);
  }

  static typePath(type: number) {
    return p2(RPGuildNamePath.basePath(), `type${type}`);
  }

  static itemPath(type: number, refId: number) {
    return p2(RPGuildNamePath.typePath(type), `ref${refId}`);
  }

  /** A president who hasn't chosen a prefix yet. */
  static prefixPath() {
    return p2(RPGuildNamePath.typePath(2), 'prefix');
  }
}
