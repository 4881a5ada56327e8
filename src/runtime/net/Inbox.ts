/**
 * Queue of events from the connection to the game server. It handles many events in small groups, so that the game can
 * draw frames in between.
 */
import { clock, reportLater } from '../../engine';

/** Handles one event. Returns true if a promise was settled: its awaiting code must run before the next event. */
export type Arrival = () => unknown;

/** Approximate length of a frame in milliseconds. Events may use only `SHARE` milliseconds of each frame. */
const WINDOW = 16;
/** Maximum number of milliseconds in each frame for handling events. The rest of the frame is left for drawing. */
const SHARE = 6;

export class Inbox {
  private waiting: Arrival[] = [];
  private next = 0;
  private isWorking = false;
  /** Token of the current pause in handling events. Timers with the token of an earlier pause do nothing. */
  private pause: object | undefined;
  private windowStart = 0;
  private spent = 0;

  /** Handles an event at once, or after those that are already waiting. */
  add(arrival: Arrival) {
    if (this.isWorking || this.waiting.length || this.isTired()) this.waiting.push(arrival);
    else this.handle(arrival);
    if (this.waiting.length) this.work();
  }

  /** Handles these events before all waiting events. */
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
      // The code that awaits the promise must run before the next event is handled.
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
    // In tests, which run in Node, `setImmediate` avoids the delay of a timer.
    if (ms || !globalThis.setImmediate) setTimeout(goOn, ms);
    else setImmediate(goOn);
  }
}
