/** Shows in a label how long it still takes until a server time, second by second; gone or told otherwise, it stops. */
import { Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, timer } from '../../../engine';

/**
 * One countdown to a label; at the end, or where it has passed already, `ended` has the last word: a text, or what is to be done.
 * An end that may move is a function: put off, even after it was reached, it is counted down to again.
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
    // The end doesn't wait for the next full second.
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
