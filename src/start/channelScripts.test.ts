/** Tests how the client loads the platform's scripts if the connection is bad. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LogMgr } from '../runtime/log/loggers';
import { loadChannelScripts } from './channelScripts';

type Script = Partial<Record<'onload' | 'onerror', () => void>>;

/** Number of scripts that the client has requested. */
let asked: number;
/** Decides whether a requested script loads or fails. */
let answer: (script: Script) => unknown;

beforeEach(() => {
  LogMgr.disableAll();
  // Fake timers let the tests pass 20 seconds or a minute without really waiting.
  vi.useFakeTimers();
  asked = 0;
  const append = (script: Script) => {
    asked++;
    // Answers after `append` has returned, as a browser would. `answer` is looked up only then, so
    // a test can change it between attempts.
    queueMicrotask(() => answer(script));
  };
  vi.stubGlobal('document', { createElement: () => ({ remove() {} }), head: { append } });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['that fail', (script: Script) => script.onerror?.(), 0],
  ['that never load', () => {}, 20_000],
])('lets the client start without scripts %s', async (_, outcome, ms) => {
  answer = outcome;
  const goesOn = vi.fn();
  // Not awaited, because scripts that never load would block the test before it could advance the
  // clock.
  void loadChannelScripts('http://localhost/?web=dd').then(goesOn);
  await vi.advanceTimersByTimeAsync(ms);
  expect(goesOn).toHaveBeenCalledOnce();
});

it('tries again later if a script fails to load', async () => {
  answer = (script) => script.onerror?.();
  await loadChannelScripts('http://localhost/?web=dd');
  answer = (script) => script.onload?.();
  await vi.advanceTimersByTimeAsync(60_000);
  // Two immediate attempts fail, the third succeeds after the pause of 5 seconds, and the rest of
  // the minute must add no request.
  expect(asked).toBe(3);
});

it('requests no scripts in the installed app, which has its own', async () => {
  vi.stubGlobal('nativeRuntime', {});
  // Makes the import below evaluate the module afresh, now that `nativeRuntime` exists.
  vi.resetModules();
  const shell = await import('./channelScripts');
  await shell.loadChannelScripts('http://localhost/?native=1');
  expect(asked).toBe(0);
});
