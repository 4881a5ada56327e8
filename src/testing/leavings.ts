/**
 * Records which rewards players haven't claimed when a timed activity ends, and returns a function that lists them.
 * Tests can't read these rewards from the mail to the players, because it can also contain rewards of other activities.
 */
import { vi } from 'vitest';
import { joined } from '../../sandbox/game/allFeatures';
import { summed } from '../../sandbox/game/goods';

export function leavings(name: string): () => string {
  const left = vi.spyOn(joined.activities[name], 'unclaimed');
  return () => summed(left.mock.results.map(({ value }) => value ?? '').join(','));
}
