/**
 * Clock of the game server, which testers can set forward. Runs planned events (deadlines) and hourly tasks in the
 * order of their times.
 */
import { Day, Hour, Minute } from '../../src/core/defs/Constants';
import type { Deadline, Deadlines } from './Deadlines';

/** State of the clock. Must be plain data, because it is saved to a file together with the players. */
export interface Times {
  /** Milliseconds by which the clock was set forward. */
  ahead: number;
  /** Time of the next full hour that the server hasn't processed yet. */
  nextHour: number;
}

/** The server reads the machine's clock every second. If more time seems to have passed, the clock was set forward. */
const LEAP = Minute;
/**
 * After years without the server, or after a clock that was wrong by years, the hourly tasks only run for this time at
 * the beginning and at the end. All others would keep the server busy for minutes or hours. Planned events always run.
 */
const SEASON = 42 * Day;

export class Timetable {
  /** When the current event was due; null if no event is being processed. */
  private moment: number | null = null;
  /** Last time that was read from the machine's clock. */
  private read: number;
  /** Milliseconds by which the machine's clock was set back. The game's clock never goes back, so it adds them. */
  private lost = 0;
  /** Highest time that `steadyClock` has returned. */
  private highest: number;

  /** `latest` is the game's time when the server last ran. */
  constructor(
    private readonly times: Times,
    private readonly deadlines: Deadlines,
    private readonly clock: () => number,
    latest: number,
  ) {
    this.read = clock();
    this.highest = latest - times.ahead;
    this.steadyClock();
  }

  /** Returns the time. While an event is being processed, this is the time at which it was due. */
  now() {
    return this.moment ?? this.steadyClock() + this.times.ahead;
  }

  /** Returns the machine's time, or a later one if the machine's clock was set back. */
  private steadyClock() {
    const time = this.clock();
    const passed = time - this.read;
    this.read = time;
    // If a wrong clock is corrected, the game's clock waits for it. Otherwise, it would stay ahead, perhaps by years.
    if (passed > LEAP) this.lost = Math.max(0, this.lost - passed);
    const behind = this.highest - time - this.lost;
    // After a smaller step back, the game's clock waits, because it can't notice a step forward of the same size.
    if (behind > LEAP) this.lost += behind;
    this.highest = Math.max(this.highest, time + this.lost);
    return this.highest;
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
    const [from, to] = [times.nextHour + SEASON, now - (now % Hour) - SEASON];
    try {
      for (;;) {
        if (from < times.nextHour && times.nextHour < to) times.nextHour = to;
        const next = deadlines.next?.time ?? Infinity;
        const isDeadline = next <= times.nextHour;
        this.moment = isDeadline ? next : times.nextHour;
        if (this.moment > now) return;
        if (isDeadline) {
          onDeadline(deadlines.shift() as Deadline);
        } else {
          times.nextHour = this.moment + Hour;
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
