/** Tests requests to the operator's web server whose replies are late, wrong or missing. */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { ProductCode } from '../../core/defs/ProductCode';
import { clock, timer } from '../../engine';
import { HttpRequest } from '../../engine/HttpRequest';
import { NetLog } from '../log/loggers';
import { Http } from './Http';
import { netContext } from './netContext';
import { TestMask } from './testing/TestMask';

/**
 * One attempt to send a request. The test decides when it ends, by calling `answer` or `fail`.
 */
interface Call {
  body: string;
  answer(text: string, status?: number): void;
  fail(): void;
}

let calls: Call[];
let mask: TestMask;

beforeEach(() => {
  NetLog.disableAll(false);
  // Time stands still unless `pass` moves it, so no request times out by itself.
  clock.hold(0);
  mask = new TestMask();
  netContext.mask = mask;
  calls = [];
  // This fake network also answers aborted requests. The client must ignore such late replies.
  HttpRequest.fetch = (_, init) =>
    new Promise((resolve, reject) => {
      const answer = (text: string, status = 200) => resolve(new Response(text, { status }));
      calls.push({ body: String(init?.body), answer, fail: () => reject(new TypeError('no network')) });
    });
  Http.init();
});

afterEach(() => {
  // Ends the check for timeouts that `Http.init` started, so that it doesn't run on in the next
  // test.
  timer.clearAll(Http);
  clock.release();
});

async function pass(seconds: number) {
  // Moves in steps of one second, the interval at which `Http` checks for timeouts. A single large
  // step could merge several checks into one.
  for (let i = 0; i < seconds; i++) {
    clock.move(1000);
    timer.update();
  }
  // Lets waiting promise callbacks run, so that replies given before this call have been handled
  // when it returns.
  await new Promise((next) => setTimeout(next));
}

/**
 * Turns a rejection into a value. A failure without a reason, `{ reason: undefined }`, thus
 * differs from an empty reply, `{ reply: null }`.
 */
async function outcome(call: Promise<unknown>) {
  return call.then(
    (reply) => ({ reply }),
    (reason) => ({ reason }),
  );
}

describe('a request', () => {
  it('sends its fields unchanged, and adds the product code unless told not to', () => {
    // The plus sign, the ampersand and the space have a meaning in form data, so they arrive
    // intact only if they are encoded.
    Http.post('/a', { text: '1+1=2&更多 东西' });
    Http.post('/b', { id: 5 }, false, false);
    const [first, second] = calls.map(({ body }) => Object.fromEntries(new URLSearchParams(body)));
    expect(first).toEqual({ text: '1+1=2&更多 东西', ...ProductCode });
    expect(second).toEqual({ id: '5' });
  });

  it.each<[string, (call: Call) => void, object]>([
    ['a JSON reply', (call) => call.answer('{"code":0}'), { reply: { code: 0 } }],
    ['an empty reply', (call) => call.answer(''), { reply: null }],
    ['an HTML reply', (call) => call.answer('<html>'), { reason: undefined }],
    ['an error status', (call) => call.answer('{}', 502), { reason: undefined }],
    ['a network error', (call) => call.fail(), { reason: undefined }],
  ])('settles and hides the loading mask after %s', async (_, reply, expected) => {
    const result = outcome(Http.post('/a', {}, true));
    expect(mask.shown).toBe(1);
    reply(calls[0]);
    expect(await result).toEqual(expected);
    expect(mask.shown).toBe(0);
  });

  it('is sent again after 20 s without a reply, and then ignores a late reply to the first attempt', async () => {
    const result = outcome(Http.post('/a', { id: 1 }));
    // The check at 20 s sends the request again, which makes two calls.
    await pass(21);
    expect(calls.length).toBe(2);
    expect(calls[1].body).toBe(calls[0].body);
    calls[0].answer('"late"');
    await pass(1);
    calls[1].answer('"new"');
    expect(await result).toEqual({ reply: 'new' });
  });

  it('fails after four attempts without a reply', async () => {
    const result = outcome(Http.post('/a', {}, true));
    // Attempts start at 0, 20, 40 and 60 s. The check at 80 s finds that the request was already
    // repeated three times, and lets it fail. After 79 s, the mask must therefore still be
    // visible.
    await pass(79);
    expect([calls.length, mask.shown]).toEqual([4, 1]);
    await pass(5);
    expect(await result).toEqual({ reason: undefined });
    expect([calls.length, mask.shown]).toEqual([4, 0]);
  });

  it('is dropped at logout, and its promise never settles', async () => {
    let isSettled = false;
    outcome(Http.post('/a')).then(() => {
      isSettled = true;
    });
    Http.reset();
    calls[0].answer('1');
    // Longer than the 80 s after which a request that was still recorded would have failed.
    await pass(90);
    expect([isSettled, calls.length]).toEqual([false, 1]);
  });
});
