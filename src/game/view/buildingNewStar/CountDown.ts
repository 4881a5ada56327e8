/** A countdown that a screen shows: every second, until its moment has come. Whoever makes one stops it. */
import { Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';

export class CountDown {
  private until = 0;

  constructor(
    private readonly show: (left: number) => void,
    private readonly ended?: () => void,
  ) {}

  start(until: number) {
    this.until = until;
    timer.loop(Second, this, this.tick);
    this.tick();
  }

  stop() {
    timer.clear(this, this.tick);
  }

  private tick() {
    const left = this.until - TimerUtils.serverTime;
    if (left > 0) return this.show(left);
    this.stop();
    this.show(0);
    this.ended?.();
  }
}
