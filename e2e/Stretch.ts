/**
 * One feature's part of the long test in `road.test.ts`. Each part is a file in `road/`. The file name begins with the
 * minute in which new players reach the feature.
 */
import type { Player } from './Player';
import type { serveBuild } from './serveBuild';

export interface Stretch {
  /** Plays the feature. Begins and ends in the main city. */
  walk(player: Player, playerId: number, sandbox: Sandbox): Promise<void>;
}

export type Sandbox = Awaited<ReturnType<typeof serveBuild>>;
