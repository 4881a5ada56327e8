/** Which functions are open to a player, and since when. They open by themselves, once what they ask for is reached. */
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

/** By the kind of condition; other kinds never hold. */
const holds: Partial<Record<string, (asked: OpenCondition, player: Player, server: GameServer) => boolean>> = {
  targetLevel: ({ target }, { level }) => level >= target,
  vipLevel: ({ target }, { vipLevel }) => vipLevel >= target,
  finishStage: ({ condition }, player, server) => server.sum(player, 'stage') >= condition,
  recruit: ({ target }, player, server) => server.sum(player, 'recruit') >= target,
  /** From a level on. */
  pay: ({ target, condition }, player, server) => player.level >= condition && server.sum(player, 'pay') >= target,
};

export const handlers: Handlers = {
  [CmdCode.FuncOpenList]: (_, { player, server }) => ({ openTime: reached(server, player) }),
};

/** What the conditions count. */
const counted: readonly (Deed | Figure)[] = ['level', 'vip', 'stage', 'recruit', 'pay'];

/** Tells the player what has opened to her. */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (!counted.includes(kind)) return;
  const known = new Set(Object.keys(openTimes(server, player)).map(Number));
  const openTime = reached(server, player).filter(({ refId }) => !known.has(refId));
  if (openTime.length) server.tell(player, CmdCode.FuncOpenBc, { openTime });
};

/** Closes what only a month card has opened, once the card has ended. */
export const daily: Feature['daily'] = (server, player) => {
  const times = openTimes(server, player);
  const refId = Object.keys(byCard)
    .map(Number)
    .filter((id) => id in times && !isOpen(server, player, id));
  for (const id of refId) delete times[id];
  if (refId.length) server.tell(player, CmdCode.FuncCloseBc, { refId });
};

export function isOpen(server: GameServer, player: Player, fnId: number) {
  return rows.some((row) => row.refId === fnId && isReached(row, player, server));
}

/** What a month card opens ahead of the story. */
const byCard: Partial<Record<number, eMonthCardType>> = {
  [eFnId.mainlineSpeed3]: eMonthCardType.gold,
  [eFnId.mainlineAutoFight]: eMonthCardType.life,
};

const isReached = ({ refId, openCondition }: FunctionOpenRef, player: Player, server: GameServer) =>
  meets(openCondition, player, server) || holdsCard(server, player, byCard[refId] ?? 0);

/** Whether a condition of the tables holds for the player; none always does. */
export function meets(asked: OpenCondition | null, player: Player, server: GameServer) {
  return !asked || !!holds[asked.type]?.(asked, player, server);
}

/** By function id, in milliseconds. */
const openTimes = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'funcOpen', () => ({}));

/** Since when a function is open to her, as she has heard; nothing as long as it isn't. */
export function openedAt(server: GameServer, player: Player, fnId: number): number | undefined {
  return isOpen(server, player, fnId) ? openTimes(server, player)[fnId] : undefined;
}

function reached(server: GameServer, player: Player) {
  const times = openTimes(server, player);
  const open = rows.filter((row) => isReached(row, player, server));
  return open.map(({ refId }) => {
    times[refId] ??= server.now();
    return { refId, openTime: BigInt(times[refId]) };
  });
}
