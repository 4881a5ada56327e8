/** A feature's part of the road: a file in `road/`, whose name begins with the minute at which a newcomer comes there. */
import type { Player } from './Player';
import type { serveBuild } from './serveBuild';

export interface Stretch {
  /** Begins and ends in the main city. */
  walk(player: Player, playerId: number, sandbox: Sandbox): Promise<void>;
}

export type Sandbox = Awaited<ReturnType<typeof serveBuild>>;
