/**
 * Server side of feature opening: decides which features are open to a player, and saves since when. A feature opens as
 * soon as the player meets its conditions.
 */
import type { FunctionOpenRef, OpenCondition } from '../../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eMonthCardType } from '../../../src/core/defs/eMonthCardType';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Deed, Figure } from '../kinds';
import type { Player } from '../Player';
import { holdsCard } from './monthCard';

const rows = table<FunctionOpenRef>('FunctionOpenRef');

/** Functions that check a condition, by the condition's type. Conditions of any other type are never met. */
const holds: Partial<Record<string, (asked: OpenCondition, player: Player, server: GameServer) => boolean>> = {
  targetLevel: ({ target }, { level }) => level >= target,
  vipLevel: ({ target }, { vipLevel }) => vipLevel >= target,
  finishStage: ({ condition }, player, server) => server.sum(player, 'stage') >= condition,
  recruit: ({ target }, player, server) => server.sum(player, 'recruit') >= target,
  /** `target` is the sum that the player must have paid, `condition` is the level that they must have reached. */
  pay: ({ target, condition }, player, server) => player.level >= condition && server.sum(player, 'pay') >= target,
};

export const handlers: Handlers = {
  [CmdCode.FuncOpenList]: (_, { player, server }) => ({ openTime: reached(server, player) }),
};

/** Values that the conditions depend on. When one of them changes, features can open. */
const counted: readonly (Deed | Figure)[] = ['level', 'vip', 'stage', 'recruit', 'pay'];

/** Tells the player which features have just opened. */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (!counted.includes(kind)) return;
  const known = new Set(Object.keys(openTimes(server, player)).map(Number));
  const openTime = reached(server, player).filter(({ refId }) => !known.has(refId));
  if (openTime.length) server.tell(player, CmdCode.FuncOpenBc, { openTime });
};

/** Closes features that were open only because of a monthly card, once the card has ended. */
export const daily: Feature['daily'] = (server, player) => {
  const times = openTimes(server, player);
  const refId = Object.keys(byCard)
    .map(Number)
    .filter((id) => id in times && !isOpen(server, player, id));
  for (const id of refId) delete times[id];
  if (refId.length) server.tell(player, CmdCode.FuncCloseBc, { refId });
};

/** Returns true if a feature is open to the player. */
export function isOpen(server: GameServer, player: Player, fnId: number) {
  return rows.some((row) => row.refId === fnId && isReached(row, player, server));
}

/** Features that players can use earlier if they have a monthly card, with the type of this card. */
const byCard: Partial<Record<number, eMonthCardType>> = {
  [eFnId.mainlineSpeed3]: eMonthCardType.gold,
  [eFnId.mainlineAutoFight]: eMonthCardType.life,
};

const isReached = ({ refId, openCondition }: FunctionOpenRef, player: Player, server: GameServer) =>
  meets(openCondition, player, server) || holdsCard(server, player, byCard[refId] ?? 0);

/** Returns true if the player meets a condition, or if there is none. */
export function meets(asked: OpenCondition | null, player: Player, server: GameServer) {
  return !asked || !!holds[asked.type]?.(asked, player, server);
}

/** When each feature opened for the player, in milliseconds, by feature ID. */
const openTimes = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'funcOpen', () => ({}));

/** Returns when a feature opened for the player, or undefined if it is closed. */
export function openedAt(server: GameServer, player: Player, fnId: number): number | undefined {
  return isOpen(server, player, fnId) ? openTimes(server, player)[fnId] : undefined;
}

/** Returns the features that are open to the player, and when each opened. Saves the time for newly opened features. */
function reached(server: GameServer, player: Player) {
  const times = openTimes(server, player);
  const open = rows.filter((row) => isReached(row, player, server));
  return open.map(({ refId }) => {
    times[refId] ??= server.now();
    return { refId, openTime: BigInt(times[refId]) };
  });
}
