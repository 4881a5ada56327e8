/*
 * Checks `startOfTerm` with a device in New York and a server in zone 8, so that a result based on
 * the device's clock would differ. The zone and the player are global state, which is put back at
 * the end.
 */
import { afterAll, expect, it } from 'vitest';
import { gameContext } from '../../../core/util/gameContext';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { startOfTerm } from './startOfTerm';

const deviceZone = process.env.TZ;

afterAll(() => {
  gameContext.player = () => null;
  // Node turns values assigned to `process.env` into text, so assigning `undefined` would leave
  // the word "undefined" as the zone.
  if (deviceZone === undefined) delete process.env.TZ;
  else process.env.TZ = deviceZone;
});

// In New York, clocks go back on the 3rd of November 2024, and forward on the 10th of March.
it.each([
  ['2024-11-15', '2024-11-01'],
  ['2024-03-15', '2024-03-01'],
  ['2024-12-01', '2024-11-15'],
  ['2025-01-01', '2024-12-15'],
])("a term that ends on %s begins on %s, even if the device's clock changes meanwhile", (end, start) => {
  process.env.TZ = 'America/New_York';
  const vo = { serverTimezone: 8, openServerTime: 0n };
  gameContext.player = () => ({ playerId: 1, nickname: '', level: 1, vipLevel: 0, cumulativeChargeDaily: 0, vo });
  expect(TimerUtils.timeFormat(startOfTerm(TimerUtils.getTimeByStr(end)))).toBe(`${start} 00:00:00`);
});
