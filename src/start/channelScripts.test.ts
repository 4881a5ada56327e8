/** The channel's own scripts on a bad line. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LogMgr } from '../runtime/log/loggers';
import { loadChannelScripts } from './channelScripts';

type Script = Partial<Record<'onload' | 'onerror', () => void>>;

let asked: number;
/** What becomes of each script. */
let answer: (script: Script) => unknown;

beforeEach(() => {
  LogMgr.disableAll();
  vi.useFakeTimers();
  asked = 0;
  const append = (script: Script) => {
    asked++;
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
  ['that never come', () => {}, 20_000],
])('lets the client start without scripts %s', async (_, outcome, ms) => {
  answer = outcome;
  const goesOn = vi.fn();
  void loadChannelScripts('http://localhost/?web=dd').then(goesOn);
  await vi.advanceTimersByTimeAsync(ms);
  expect(goesOn).toHaveBeenCalledOnce();
});

it('brings them late, so that the channel can be started once more', async () => {
  answer = (script) => script.onerror?.();
  await loadChannelScripts('http://localhost/?web=dd');
  answer = (script) => script.onload?.();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked).toBe(3);
});

it('asks for none in a real shell, which brings its own', async () => {
  vi.stubGlobal('nativeRuntime', {});
  vi.resetModules();
  const shell = await import('./channelScripts');
  await shell.loadChannelScripts('http://localhost/?native=1');
  expect(asked).toBe(0);
});
