/** Raises notifications once the server's clock reaches their time. */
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
  /** When it is raised: its time, or a little later than asked for where that had passed. */
  due: number;
}

const PAST_DELAY = 1000;
/** The server's clock is set anew meanwhile, as after a phone slept: long waits look again. */
const LONGEST_WAIT = 10_000;

export class ExpireTimerProxy extends BaseProxy {
  static override readonly NAME = 'ExpireTimerProxy';

  static get re() {
    return registered(this);
  }

  private entries: Entry[] = [];

  /** Asks for a notification at a server time in milliseconds; the same time, name and body count once. */
  add(time: number | bigint, event: ExpireEvent) {
    const at = Number(time);
    if (this.entries.some((entry) => entry.time === at && same(entry, event))) return;
    const now = TimerManager.getServerNowTime();
    this.entries.push({ time: at, due: at > now ? at : now + PAST_DELAY, name: event.name, body: event.body });
    this.waitForNext();
  }

  /** Drops all of a time, or with an event just that entry. */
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
