/** Conditions of tasks, goals and battle passes, such as `{ type: 'spend', condition: 200011, target: 3 }`. */
import type { FinishCondition } from '../../src/model/task/MainTaskRefMgr';
import type { GameServer } from './GameServer';
import type { Deed, Figure } from './kinds';
import type { Player } from './Player';

export type Kind = Deed | Figure;
export type Condition = Omit<FinishCondition, 'target'>;

/** Kinds that have one name in the data tables and another on the server. */
const kinds: Partial<Record<string, Kind>> = {
  targetLevel: 'level',
  identityLevel: 'identity',
  guildTargetLevel: 'guildLevel',
};

export function kindOf({ type }: Condition): Kind {
  return kinds[type] ?? (type as Kind);
}

/** Returns true if a deed or a changed value counts towards the condition. */
export function isMeant(condition: Condition, kind: Kind, detail?: number | string) {
  return kindOf(condition) === kind && (!condition.condition || condition.condition === detail);
}

/** Returns how much of the condition's target the player has reached. */
export function progressOf(server: GameServer, player: Player, condition: Condition) {
  return server.sum(player, kindOf(condition), condition.condition || undefined);
}
