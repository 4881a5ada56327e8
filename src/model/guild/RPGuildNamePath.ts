/**
 * Builds the paths that identify the badges (red dots) of the guild prefix activity (商会同名). In this activity, members
 * get rewards for putting the guild's prefix before their names.
 */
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

  /** Returns the path of the badge (red dot) that reminds the guild's president to choose a prefix. */
  static prefixPath() {
    return p2(RPGuildNamePath.typePath(2), 'prefix');
  }
}
