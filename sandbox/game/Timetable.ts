/**
 * Clock of the game server, which testers can set forward. Runs planned events (deadlines) and hourly tasks in the
 * order of their times.
 */
import { Hour } from '../../src/core/defs/Constants';
import type { Deadline, Deadlines } from './Deadlines';

/** State of the clock. Must be plain data, because it is saved to a file together with the players. */
export interface Times {
  /** Milliseconds by which the clock was set forward. */
  ahead: number;
  /** Time of the next full hour that the server hasn't processed yet. */
  nextHour: number;
}

export class Timetable {
  /** When the current event was due; null if no event is being processed. */
  private moment: number | null = null;

  constructor(
    private readonly times: Times,
    private readonly deadlines: Deadlines,
    private readonly clock: () => number,
  ) {}

  /** Returns the time. While an event is being processed, this is the time at which it was due. */
  now() {
    return this.moment ?? this.clock() + this.times.ahead;
  }

  /** The current time. When it has changed, `reckon.ts` recalculates the cached values that depend on it. */
  get state() {
    return this.now();
  }

  setAhead(ms: number) {
    if (!(ms >= 0)) throw new Error('the clock can only be set forward');
    this.times.ahead += ms;
  }

  /** Plans an event. If the event's time has already passed, the event is due immediately. */
  add(deadline: Deadline) {
    this.deadlines.add({ ...deadline, time: Math.max(deadline.time, this.now() + 1) });
  }

  /**
   * Calls `onDeadline` for each planned event that is due, and `onHour` for each full hour that has passed. If both
   * have the same time, `onDeadline` is called first.
   */
  catchUp(onDeadline: (deadline: Deadline) => void, onHour: () => void) {
    if (this.moment !== null) return;
    const { times, deadlines } = this;
    const now = this.now();
    try {
      for (;;) {
        const next = deadlines.next?.time ?? Infinity;
        const isDeadline = next <= times.nextHour;
        this.moment = isDeadline ? next : times.nextHour;
        if (this.moment > now) return;
        if (isDeadline) {
          onDeadline(deadlines.shift() as Deadline);
        } else {
          times.nextHour += Hour;
          onHour();
        }
      }
    } finally {
      this.moment = null;
    }
  }
}

export function newTimes(now: number): Times {
  return { ahead: 0, nextHour: (Math.floor(now / Hour) + 1) * Hour };
}
