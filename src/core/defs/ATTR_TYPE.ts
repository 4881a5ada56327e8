/** Names and pictures of the attributes of talents (staff members), by the attribute's number. */
import { Lang } from '../text/Lang';
import type { ByNumber } from './ByNumber';
import { ATTR_ICON_MAP } from './Images';

const frame = (n: number) => `ui/common/attr_frame_${n}.png`;

export class ATTR_TYPE {
  /**
   * The texts are read from `Lang` once, when this module is first evaluated, so `Lang` must hold
   * them by then.
   */
  static readonly ATTR_STR_MAP: ByNumber = {
    1: Lang.p404,
    2: Lang.p336,
    3: Lang.p337,
    4: Lang.p338,
    5: Lang.p339,
    6: Lang.p407,
    7: Lang.p408,
    8: Lang.p409,
    9: Lang.p410,
    10: Lang.p921,
    11: Lang.p922,
    12: Lang.p923,
    13: Lang.p924,
    14: Lang.p925,
    15: Lang.p926,
    16: Lang.p927,
    17: Lang.p928,
    99: Lang.p411,
  };

  /**
   * Several attributes share a frame, such as 6 to 9 with `frame(4)`. Numbers 10 to 17 have a name
   * but no entry here, so they give undefined.
   */
  static readonly ATTR_SKIN_MAP: ByNumber = {
    1: frame(1),
    2: frame(2),
    3: frame(2),
    4: frame(3),
    5: frame(3),
    6: frame(4),
    7: frame(4),
    8: frame(4),
    9: frame(4),
    99: frame(5),
  };

  /**
   * The right-hand side is the imported map, because a bare name never refers to a static field.
   */
  static readonly ATTR_ICON_MAP = ATTR_ICON_MAP;
}
