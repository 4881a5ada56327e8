/** Tests countdowns: the end time may change or have passed, and the label may be reused or destroyed. */
import { beforeEach, expect, it, vi } from 'vitest';
import { Minute, Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { clock, Label, timer } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { TimerManager } from '../../../framework/TimerManager';
import { countDown } from './countDown';

let label: Label;
/**
 * Reads the server time at the moment of the call. A stored result is a fixed end time, while `()
 * => inTime(Minute)` stays a minute ahead forever.
 */
const inTime = (ms: number) => TimerUtils.serverTime + ms;

beforeEach(() => {
  clock.hold(Second);
  TimerManager.instance.syncTime(Minute);
  label = new Label();
});

it('the countdown calls `ended` once when it is over, and starts again if the end time is postponed', () => {
  let end = inTime(2 * Second);
  const ended = vi.fn(() => Object.assign(label, { text: 'over' }));
  countDown(label, () => end, ended);
  expect(label.text).toBe('00:00:02');
  // Moves the end from 2 to 5 seconds after the start, so 2 seconds are left once 3 have passed.
  end += 3 * Second;
  pass(3 * Second);
  expect(label.text).toBe('00:00:02');
  pass(5 * Second);
  expect([label.text, ended.mock.calls.length]).toEqual(['over', 1]);
  // Because `end` is a function, the timer still runs after the end. The next tick finds time left
  // again, so `ended` can be called a second time.
  end = inTime(Minute);
  pass(Second);
  expect(label.text).toBe('00:00:59');
  pass(Minute);
  expect([label.text, ended.mock.calls.length]).toEqual(['over', 2]);
});

it('replaces the old countdown when a label is reused', () => {
  const first = vi.fn();
  countDown(label, inTime(2 * Second), first);
  countDown(label, inTime(Minute), 'over', (left) => `${left / Second} left`);
  pass(3 * Second);
  expect([label.text, first.mock.calls.length]).toEqual(['57 left', 0]);
});

it('ends at once if the end time has passed, and leaves no timer behind', () => {
  const before = timer.count;
  // The loop is started first. The first tick then stops it within this same call, because a fixed
  // end time can't be postponed.
  countDown(label, inTime(-Minute), 'over');
  expect([label.text, timer.count]).toEqual(['over', before]);
  countDown(label, () => inTime(Minute), 'over');
  label.destroy();
  // On a destroyed label, this clears the label's timers and returns before it starts a new one.
  countDown(label, inTime(Minute), 'over');
  expect(timer.count).toBe(before);
});
