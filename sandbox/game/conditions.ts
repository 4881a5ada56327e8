/** What the conditions of tasks, targets and passes count: `{ type: 'spend', condition: 200011, target: 3 }`. */
import type { FinishCondition } from '../../src/model/task/MainTaskRefMgr';
import type { GameServer } from './GameServer';
import type { Deed, Figure } from './kinds';
import type { Player } from './Player';

export type Kind = Deed | Figure;
export type Condition = Omit<FinishCondition, 'target'>;

/** Types that the tables name otherwise than the count. */
const kinds: Partial<Record<string, Kind>> = {
  targetLevel: 'level',
  identityLevel: 'identity',
  guildTargetLevel: 'guildLevel',
};

export function kindOf({ type }: Condition): Kind {
  return kinds[type] ?? (type as Kind);
}

/** Whether something that happened counts for the condition. */
export function isMeant(condition: Condition, kind: Kind, detail?: number | string) {
  return kindOf(condition) === kind && (!condition.condition || condition.condition === detail);
}

/** How far the player is. */
export function progressOf(server: GameServer, player: Player, condition: Condition) {
  return server.sum(player, kindOf(condition), condition.condition || undefined);
}
