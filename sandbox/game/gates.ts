/** Player levels that unlock features. */
import type { eFnId } from '../../src/core/defs/eFnId';
import { byLevel } from '../tables/support/gates';
import { error } from './GameError';
import type { Player } from './Player';
import { CLOSED } from './refusals';

const levels = new Map(byLevel.flatMap(([level, fnIds]) => fnIds.map((id) => [id, level] as const)));

export const levelOf = (fnId: eFnId) => levels.get(fnId) ?? 0;

/** Refuses the request if the player's level is too low for the feature. */
export function requireLevelOf({ level }: Player, fnId: eFnId) {
  if (level < levelOf(fnId)) throw error(CLOSED);
}
