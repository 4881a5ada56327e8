/** Shows in a label how much time is left, and updates it every second. */
import { Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, timer } from '../../../engine';

/**
 * Starts a countdown in a label, and stops an earlier one there. At the end, shows `ended` if it is a text, or calls it
 * if it is a function. Pass a function as `end` if the end time can change, even after the countdown has ended.
 */
export function countDown(
  label: Label,
  end: number | (() => number),
  ended: string | (() => unknown),
  textOf = (left: number) => TimerUtils.leftTime(left),
) {
  let isOver = false;
  const tick = () => {
    const left = (typeof end === 'number' ? end : end()) - TimerUtils.serverTime;
    const wasOver = isOver;
    isOver = !(left > 0);
    if (!isOver) label.text = textOf(left);
    // Ends on time instead of at the next full second.
    if (left > 0 && left < Second) timer.once(left, label, () => tick());
    if (!isOver || wasOver) return;
    if (typeof end === 'number') stopCountDown(label);
    if (typeof ended === 'string') label.text = ended;
    else ended();
  };
  stopCountDown(label);
  if (label.destroyed) return;
  timer.loop(Second, label, tick);
  tick();
}

export const stopCountDown = (label: Label) => timer.clearAll(label);
