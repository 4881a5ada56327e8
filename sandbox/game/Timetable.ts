/** The server's clock, which can be set ahead, and what comes due on it: every hour and every deadline, in their order. */
import { Hour } from '../../src/core/defs/Constants';
import type { Deadline, Deadlines } from './Deadlines';

/** Plain data, kept in the world's file. */
export interface Times {
  /** How far the clock was set ahead. */
  ahead: number;
  /** When the next hour begins that the server hasn't seen. */
  nextHour: number;
}

export class Timetable {
  /** When the event was due that is happening now. */
  private moment: number | null = null;

  constructor(
    private readonly times: Times,
    private readonly deadlines: Deadlines,
    private readonly clock: () => number,
  ) {}

  /** While something that was due happens, it is the time at which it was due. */
  now() {
    return this.moment ?? this.clock() + this.times.ahead;
  }

  /** For what was reckoned from it. */
  get state() {
    return this.now();
  }

  setAhead(ms: number) {
    if (!(ms >= 0)) throw new Error('the clock never goes back');
    this.times.ahead += ms;
  }

  /** One in the past is due at once. */
  add(deadline: Deadline) {
    this.deadlines.add({ ...deadline, time: Math.max(deadline.time, this.now() + 1) });
  }

  /** Has everything happen that came due by now. What ends with a day ends before the next one begins. */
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
