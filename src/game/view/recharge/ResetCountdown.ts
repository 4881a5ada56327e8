/** Counts down to when a pack can be bought again; then it has the packs asked for, and begins anew. */
import { Day, Second } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, timer } from '../../../engine';
import { ResetType } from '../../../model/recharge/ResetType';

const nextReset: Readonly<Record<number, () => number>> = {
  [ResetType.Daily]: () => TimerUtils.getDayAfter(1),
  [ResetType.Weekly]: () => TimerUtils.formatTimeWeekly(TimerUtils.serverTime) + 7 * Day,
};

export class ResetCountdown {
  private resetType = 0;
  private end = 0;

  constructor(
    private readonly label: Label,
    private readonly ask: () => unknown,
  ) {}

  /** Packs that never come back hide it. */
  start(resetType: number) {
    this.stop();
    const next = nextReset[resetType];
    this.label.visible = !!next;
    if (!next) return;
    this.resetType = resetType;
    this.end = next();
    timer.loop(Second, this, this.tick);
    this.tick();
  }

  stop() {
    timer.clearAll(this);
  }

  private tick() {
    const left = this.end - TimerUtils.serverTime;
    this.label.text = Lang.y173 + TimerUtils.leftTime1(left);
    if (left > 0) return;
    this.ask();
    this.start(this.resetType);
  }
}
