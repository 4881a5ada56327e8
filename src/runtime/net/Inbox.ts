/** Handles what arrives one after another, and spreads a burst over time so that the page is drawn meanwhile. */
import { clock, reportLater } from '../../engine';

/** Handles one arrival; true when it settled a promise. */
export type Arrival = () => unknown;

/** In each window of so many milliseconds this much may be spent here; the rest is the page's. */
const WINDOW = 16;
const SHARE = 6;

export class Inbox {
  private waiting: Arrival[] = [];
  private next = 0;
  private isWorking = false;
  /** Stands for the pause that lasts. */
  private pause: object | undefined;
  private windowStart = 0;
  private spent = 0;

  /** Handles it now, or after what waits already. */
  add(arrival: Arrival) {
    if (this.isWorking || this.waiting.length || this.isTired()) this.waiting.push(arrival);
    else this.handle(arrival);
    if (this.waiting.length) this.work();
  }

  /** Handles these before all that waits. */
  addFirst(arrivals: readonly Arrival[]) {
    this.waiting = [...arrivals, ...this.waiting.slice(this.next)];
    this.next = 0;
    this.work();
  }

  get isEmpty() {
    return !this.waiting.length;
  }

  clear() {
    this.waiting = [];
    this.next = 0;
    this.pause = undefined;
  }

  private work() {
    if (this.isWorking || this.pause !== undefined) return;
    while (this.next < this.waiting.length) {
      if (this.isTired()) return this.continueIn(WINDOW - SHARE);
      const settled = this.handle(this.waiting[this.next++]);
      // Whoever awaited that answer applies it before anything newer is told.
      if (settled && this.next < this.waiting.length) return this.continueIn(0);
    }
    this.waiting = [];
    this.next = 0;
  }

  private isTired() {
    return this.spent >= SHARE && clock.now() - this.windowStart < WINDOW;
  }

  private handle(arrival: Arrival) {
    const start = clock.now();
    if (start - this.windowStart >= WINDOW) {
      this.windowStart = start;
      this.spent = 0;
    }
    this.isWorking = true;
    try {
      return arrival();
    } catch (error) {
      reportLater(error);
      return true;
    } finally {
      this.isWorking = false;
      this.spent += clock.now() - start;
    }
  }

  private continueIn(ms: number) {
    const pause = {};
    this.pause = pause;
    const goOn = () => {
      if (this.pause !== pause) return;
      this.pause = undefined;
      this.work();
    };
    // Tests run where the next task needs no timer.
    if (ms || !globalThis.setImmediate) setTimeout(goOn, ms);
    else setImmediate(goOn);
  }
}
