/** The dotted paths of badges: built from function ids, so that a badge deep in a feature lights every button on the way to it. */
import { FunctionOpenRefMgr } from '../core/config/FunctionOpenRefMgr';
import { RPPath } from '../core/defs/RPPath';

/** A segment, a whole path or an id. */
type Part = string | number;

export class RPPathMgr {
  static readonly SPLIT = '.';

  // Last segments for what a function badges beside its own parts.
  /** A slot that stays off. */
  static readonly None = 'RP_NONE';
  static readonly Other = 'RP1_1';
  /** A shared button: claim, buy. */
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

  /** From the root function down to this one. */
  static prePath(id: number) {
    const ids = [id];
    let parent = FunctionOpenRefMgr.it.getParFnId(id);
    while (parent > 0 && !ids.includes(parent)) {
      ids.unshift(parent);
      parent = FunctionOpenRefMgr.it.getParFnId(parent);
    }
    return join(ids.map(RPPathMgr.fnId));
  }

  /** The same way under a root of its own: the function's own buttons stay dark. */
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
