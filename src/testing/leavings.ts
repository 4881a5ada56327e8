/**
 * Returns a function that tells which rewards of a timed activity players left unclaimed when it ended. The mail about
 * them can also contain rewards of other activities.
 */
import { vi } from 'vitest';
import { joined } from '../../sandbox/game/allFeatures';
import { summed } from '../../sandbox/game/goods';

export function leavings(name: string): () => string {
  const left = vi.spyOn(joined.activities[name], 'unclaimed');
  return () => summed(left.mock.results.map(({ value }) => value ?? '').join(','));
}
