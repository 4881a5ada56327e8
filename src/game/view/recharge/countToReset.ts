/** Countdown until a daily or weekly pack can be bought again. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Label } from '../../../engine';
import { ResetType } from '../../../model/recharge/ResetType';
import { countDown, stopCountDown } from '../common/countDown';

const nextReset: Readonly<Record<number, () => number>> = {
  [ResetType.Daily]: () => TimerUtils.getDayAfter(1),
  [ResetType.Weekly]: TimerUtils.getNextMondayZeroTime,
};

/**
 * Counts down in a label until the pack can be bought again. Then calls `ask` to load the packs, and starts anew.
 * Hides the label if the pack can never be bought again.
 */
export function countToReset(label: Label, resetType: number, ask: () => unknown) {
  const next = nextReset[resetType];
  label.visible = !!next;
  if (!next) return stopCountDown(label);
  const ended = () => {
    ask();
    countToReset(label, resetType, ask);
  };
  countDown(label, next(), ended, (left) => Lang.y173 + TimerUtils.leftTime1(left));
}
