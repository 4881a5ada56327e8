/** What a request asks of the player's level, by the function that it belongs to. */
import type { eFnId } from '../../src/core/defs/eFnId';
import { byLevel } from '../tables/support/gates';
import { error } from './GameError';
import type { Player } from './Player';
import { CLOSED } from './refusals';

const levels = new Map(byLevel.flatMap(([level, fnIds]) => fnIds.map((id) => [id, level] as const)));

export const levelOf = (fnId: eFnId) => levels.get(fnId) ?? 0;

/** Refuses below the level that opens the function, whether its screens are there or not. */
export function requireLevelOf({ level }: Player, fnId: eFnId) {
  if (level < levelOf(fnId)) throw error(CLOSED);
}
