/**
 * Conditions of tasks, goals and battle passes. For example, `{ type: 'spend', condition: 200011, target: 3 }` means
 * that the player has to spend three pieces of item 200011.
 */
import type { FinishCondition } from '../../src/model/task/MainTaskRefMgr';
import type { GameServer } from './GameServer';
import type { Deed, Figure } from './kinds';
import type { Player } from './Player';

export type Kind = Deed | Figure;
export type Condition = Omit<FinishCondition, 'target'>;

/** Types of conditions whose name in the data tables (left) differs from the server's name (right). */
const kinds: Partial<Record<string, Kind>> = {
  targetLevel: 'level',
  identityLevel: 'identity',
  guildTargetLevel: 'guildLevel',
};

export function kindOf({ type }: Condition): Kind {
  return kinds[type] ?? (type as Kind);
}

/** Returns true if something that a player has done, or a value that has changed, counts towards the condition. */
export function isMeant(condition: Condition, kind: Kind, detail?: number | string) {
  return kindOf(condition) === kind && (!condition.condition || condition.condition === detail);
}

/**
 * Returns the player's progress towards the condition's target, for example how many pieces of an item they have spent.
 */
export function progressOf(server: GameServer, player: Player, condition: Condition) {
  return server.sum(player, kindOf(condition), condition.condition || undefined);
}
