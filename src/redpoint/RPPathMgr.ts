/**
 * Builds the paths of badges (red dots), such as "RP_10.RP_20", from feature ids. If the badge "RP_10.RP_20" is on, the
 * button "RP_10" also shows a badge.
 */
import { FunctionOpenRefMgr } from '../core/config/FunctionOpenRefMgr';
import { RPPath } from '../core/defs/RPPath';

/** Part of a badge's path: a name such as "RP_10", several joined names such as "RP_10.RP_20", or an id. */
type Part = string | number;

export class RPPathMgr {
  static readonly SPLIT = '.';

  // Endings of badge paths, such as "RP_10.RP_NONE", for badges that have no id of their own.
  static readonly None = 'RP_NONE';
  static readonly Other = 'RP1_1';
  /** Badge of a screen's main button, such as the button that claims a reward. */
  static readonly ComBtn = 'RP1_2';

  static fnId(id: Part) {
    return `RP_${id}`;
  }

  static fnId2(a: Part, b: Part) {
    return join([RPPathMgr.fnId(a), RPPathMgr.fnId(b)]);
  }

  static clickId(id: Part) {
    return `RP2_${id}`;
  }

  static extNumId(id: Part) {
    return `${id}_num`;
  }

  /**
   * Returns the badge path of a feature, such as "RP_10.RP_20". The path begins with the features that lead to this
   * feature.
   */
  static prePath(id: number) {
    const ids = [id];
    let parent = FunctionOpenRefMgr.it.getParFnId(id);
    while (parent > 0 && !ids.includes(parent)) {
      ids.unshift(parent);
      parent = FunctionOpenRefMgr.it.getParFnId(parent);
    }
    return join(ids.map(RPPathMgr.fnId));
  }

  /**
   * Returns a path for badges that must not also show on the buttons that lead to the feature. So the path begins with
   * `SINGLE`, unlike the paths of these buttons.
   */
  static prePathSingle(id: number) {
    return join([RPPath.SINGLE, RPPathMgr.prePath(id)]);
  }

  static p2(...parts: [Part, Part]) {
    return join(parts);
  }

  static p3(...parts: [Part, Part, Part]) {
    return join(parts);
  }

  static p4(...parts: [Part, Part, Part, Part]) {
    return join(parts);
  }

  static p5(...parts: [Part, Part, Part, Part, Part]) {
    return join(parts);
  }

  static p6(...parts: [Part, Part, Part, Part, Part, Part]) {
    return join(parts);
  }

  static p7(...parts: [Part, Part, Part, Part, Part, Part, Part]) {
    return join(parts);
  }
}

function join(parts: readonly Part[]) {
  return parts.join(RPPathMgr.SPLIT);
}
