/** The server's clock, which can be set ahead, and what comes due on it: every hour and every deadline, in their order. */
import { Hour } from '../../src/core/defs/Constants';

/** Plain data, kept in the world's file. */
export interface Times {
  /** How far the clock was set ahead. */
  ahead: number;
  /** When the next hour begins that the server hasn't seen. */
  nextHour: number;
  /** The next one first. */
  deadlines: Deadline[];
}

export interface Deadline {
  time: number;
  /** The feature and its function in `due`, such as "mail.letterEnds". */
  name: string;
  /** 0 for nobody's. */
  playerId: number;
  payload: unknown;
}

export class Timetable {
  /** When the event was due that is happening now. */
  private moment: number | null = null;

  constructor(
    private readonly times: Times,
    private readonly clock: () => number,
  ) {}

  /** While something that was due happens, it is the time at which it was due. */
  now() {
    return this.moment ?? this.clock() + this.times.ahead;
  }

  /** For what was reckoned from it. */
  get text() {
    return `${this.now()}`;
  }

  setAhead(ms: number) {
    if (!(ms >= 0)) throw new Error('the clock never goes back');
    this.times.ahead += ms;
  }

  /** One in the past is due at once. */
  add(deadline: Deadline) {
    const { deadlines } = this.times;
    const time = Math.max(deadline.time, this.now() + 1);
    deadlines.splice(deadlines.findLastIndex((other) => other.time <= time) + 1, 0, { ...deadline, time });
  }

  /** Has everything happen that came due by now. What ends with a day ends before the next one begins. */
  catchUp(onDeadline: (deadline: Deadline) => void, onHour: () => void) {
    if (this.moment !== null) return;
    const { times } = this;
    const now = this.now();
    try {
      for (;;) {
        const isDeadline = (times.deadlines.at(0)?.time ?? Infinity) <= times.nextHour;
        this.moment = isDeadline ? times.deadlines[0].time : times.nextHour;
        if (this.moment > now) return;
        if (isDeadline) {
          onDeadline(times.deadlines.shift()!);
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
  return { ahead: 0, nextHour: (Math.floor(now / Hour) + 1) * Hour, deadlines: [] };
}
