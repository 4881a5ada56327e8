/** Shows in a label how long it still takes until a server time, second by second; gone or told otherwise, it stops. */
import { Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, timer } from '../../../engine';

/** One countdown to a label; at the end, or where it has passed already, `ended` runs and has the last word. */
export function countDown(
  label: Label,
  end: number,
  ended: () => unknown,
  textOf = (left: number) => TimerUtils.leftTime(left),
) {
  const tick = () => {
    if (label.destroyed) return timer.clearAll(label);
    const left = end - TimerUtils.serverTime;
    if (left > 0) {
      label.text = textOf(left);
      return;
    }
    stopCountDown(label);
    ended();
  };
  stopCountDown(label);
  timer.loop(Second, label, tick);
  tick();
}

export const stopCountDown = (label: Label) => timer.clearAll(label);
