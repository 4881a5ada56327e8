/** What an activity leaves to its players at its close, by its name: the letter adds it to what others leave. */
import { vi } from 'vitest';
import { joined } from '../../sandbox/game/allFeatures';
import { summed } from '../../sandbox/game/goods';

export function leavings(name: string): () => string {
  const left = vi.spyOn(joined.activities[name], 'unclaimed');
  return () => summed(left.mock.results.map(({ value }) => value ?? '').join(','));
}
