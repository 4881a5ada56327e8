/** Tests when an important request is repeated. */
import { afterEach, expect, it, vi } from 'vitest';
import { clock, timer } from '../../engine';
import { repeatRequest } from './repeatRequest';

afterEach(() => clock.release());

it('repeats a request only after it has failed, because the server would handle a slow one twice', async () => {
  clock.hold(0);
  const pass = async (ms: number) => {
    clock.move(ms);
    timer.update();
    // `setImmediate` runs after all pending promise callbacks, so their effects are visible when
    // `pass` returns.
    await new Promise((next) => setImmediate(next));
  };
  const settles: { resolve(): void; reject(): void }[] = [];
  const request = vi.fn(() => new Promise<void>((resolve, reject) => settles.push({ resolve, reject })));
  const accepted = vi.fn();
  repeatRequest({}, request).then(accepted);
  await pass(60_000);
  const sent = [request.mock.calls.length];
  settles[0].reject();
  // Lets the rejection be handled before the clock moves on. Otherwise a wait that starts on
  // failure would begin after the 5000 ms had already passed.
  await pass(0);
  await pass(5000);
  sent.push(request.mock.calls.length);
  settles[1].resolve();
  await pass(60_000);
  sent.push(request.mock.calls.length);
  expect([sent, accepted.mock.calls.length]).toEqual([[1, 2, 2], 1]);
});
