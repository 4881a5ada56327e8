/** Shows a countdown to the end of the week in a label. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Label } from '../../../engine';
import { countDown } from '../common/countDown';

export function countWeek(label: Label) {
  const textOf = (left: number) => Lang.kk107 + TimerUtils.leftTime(left, `dd${Lang.p71} hh:mm:ss`);
  countDown(label, TimerUtils.getNextMondayZeroTime, '', textOf);
}
