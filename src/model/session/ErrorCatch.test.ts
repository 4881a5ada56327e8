/*
 * Fires fake error events at a stubbed `addEventListener` and collects the texts that `ErrorCatch`
 * sends as `logException`, while a held clock controls when a repeated error counts again.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { ErrorCatch } from './ErrorCatch';

afterEach(() => {
  clock.release();
  vi.unstubAllGlobals();
});

it('reports an uncaught error once in half an hour, even if the login calls init twice', () => {
  clock.hold();
  const page = new EventTarget();
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  const told: string[] = [];
  EventCenter.ED.on('logException', told, (text: string) => told.push(text));
  const fail = (type: string, details: object) => page.dispatchEvent(Object.assign(new Event(type), details));
  ErrorCatch.instance.init();
  ErrorCatch.instance.init();
  fail('error', { message: 'broken' });
  fail('error', { message: 'broken' });
  fail('unhandledrejection', { reason: 'refused' });
  expect(told).toEqual(['broken', 'refused']);
  // Moving by exactly the limit suffices, because `report` drops a repeat only while less time has
  // passed.
  clock.move(ErrorCatch.TIME_LIMIT);
  fail('error', { message: 'broken' });
  expect(told.length).toBe(3);
});
