/** Sends events at given times of the server's clock. */
import { timer } from '../engine';
import { BaseProxy } from './BaseProxy';
import { EventCenter } from './EventCenter';
import { registered } from './registered';
import { TimerManager } from './TimerManager';
import { toJson } from './toJson';

export interface ExpireEvent {
  name: string;
  body?: unknown;
}

interface Entry extends ExpireEvent {
  time: number;
  /** Time when the event is sent: `time`, or a moment after the event was added if `time` had already passed. */
  due: number;
}

const PAST_DELAY = 1000;
/**
 * Longest wait in milliseconds before the server's time is read again. The server may correct the time during a long
 * wait, for example after the phone was in standby.
 */
const LONGEST_WAIT = 10_000;

export class ExpireTimerProxy extends BaseProxy {
  static override readonly NAME = 'ExpireTimerProxy';

  static get re() {
    return registered(this);
  }

  private entries: Entry[] = [];

  /**
   * Sends an event at a server time, in milliseconds. Has no effect if an equal event is already waiting for that time.
   */
  add(time: number | bigint, event: ExpireEvent) {
    const at = Number(time);
    if (this.entries.some((entry) => entry.time === at && same(entry, event))) return;
    const now = TimerManager.getServerNowTime();
    this.entries.push({ time: at, due: at > now ? at : now + PAST_DELAY, name: event.name, body: event.body });
    this.waitForNext();
  }

  /**
   * Removes an event that is waiting for this time. If no event is given, removes all events that are waiting for this
   * time.
   */
  remove(time: number | bigint, event?: ExpireEvent) {
    const at = Number(time);
    this.entries = this.entries.filter((entry) => entry.time !== at || (event && !same(entry, event)));
    this.waitForNext();
  }

  override clear() {
    this.entries = [];
    timer.clearAll(this);
  }

  private waitForNext() {
    timer.clear(this, this.expire);
    if (!this.entries.length) return;
    const next = Math.min(...this.entries.map((entry) => entry.due));
    const wait = Math.max(0, next - TimerManager.getServerNowTime());
    timer.once(Math.min(wait, LONGEST_WAIT), this, this.expire);
  }

  private expire() {
    const now = TimerManager.getServerNowTime();
    const due = this.entries.filter((entry) => entry.due <= now).sort((a, b) => a.due - b.due);
    this.entries = this.entries.filter((entry) => entry.due > now);
    this.waitForNext();
    for (const { name, body } of due) EventCenter.eventAll(name, body);
  }
}

function same(a: ExpireEvent, b: ExpireEvent) {
  return a.name === b.name && (a.body === b.body || toJson(a.body) === toJson(b.body));
}
