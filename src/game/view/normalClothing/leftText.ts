/** Returns the remaining time of a clothing activity as text, in days, hours and minutes. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';

export const leftText = (left: number) => TimerUtils.leftTimer(left, `d${Lang.p71}hh${Lang.p149}mm${Lang.p150}`);
