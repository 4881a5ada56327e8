/** Handles what arrives one after another, and spreads a burst over time so that the page is drawn meanwhile. */
import { reportLater } from '../../engine';

/** Handles one arrival; true when it settled a promise. */
export type Arrival = () => unknown;

/** In each window of so many milliseconds this much may be spent here; the rest is the page's. */
const WINDOW = 16;
const SHARE = 8;

export class Inbox {
  private waiting: Arrival[] = [];
  private next = 0;
  private isWorking = false;
  private pause: ReturnType<typeof setTimeout> | undefined;
  private windowStart = 0;
  private spent = 0;

  /** Handles it now, or after what waits already. */
  add(arrival: Arrival) {
    this.waiting.push(arrival);
    this.work();
  }

  /** Handles these before all that waits. */
  addFirst(arrivals: readonly Arrival[]) {
    this.waiting = [...arrivals, ...this.waiting.slice(this.next)];
    this.next = 0;
    this.work();
  }

  clear() {
    this.waiting = [];
    this.next = 0;
    clearTimeout(this.pause);
    this.pause = undefined;
  }

  private work() {
    if (this.isWorking || this.pause !== undefined) return;
    this.isWorking = true;
    let now = performance.now();
    while (this.next < this.waiting.length) {
      if (now - this.windowStart >= WINDOW) {
        this.windowStart = now;
        this.spent = 0;
      }
      if (this.spent >= SHARE) {
        this.continueIn(this.windowStart + WINDOW - now);
        break;
      }
      const settled = attempt(this.waiting[this.next++]);
      const end = performance.now();
      this.spent += end - now;
      now = end;
      // Whoever awaited that answer applies it before anything newer is told.
      if (settled && this.next < this.waiting.length) {
        this.continueIn(0);
        break;
      }
    }
    this.isWorking = false;
    if (this.next < this.waiting.length) return;
    this.waiting.length = 0;
    this.next = 0;
  }

  private continueIn(ms: number) {
    this.pause = setTimeout(() => {
      this.pause = undefined;
      this.work();
    }, ms);
  }
}

function attempt(arrival: Arrival) {
  try {
    return arrival();
  } catch (error) {
    reportLater(error);
    return true;
  }
}
