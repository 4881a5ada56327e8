/**
 * Server side of the temple (五路财神): players summon gods and upgrade them to strengthen their talents (staff members)
 * and shops.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import { type God, skillsOf, strengthOf } from '../../../src/model/temple/godGifts';
import type { TempleLevelRef, TempleRef, TempleSkillRef, TempleStageRef } from '../../../src/model/temple/TempleRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Player } from '../Player';
import { meets } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts how often the player has raised a god's level. */
    temple: true;
    /** Counts the gods that the player has summoned into the temple. */
    god: true;
  }
}

const LOCKED = 9610;
const PRESENT = 9611;
const CAPPED = 9612;
const TOP = 9613;

const rows = table<TempleRef>('TempleRef');
const keyOf = (refId: number, step: number) => `${refId}_${step}`;
const stages = new Map(table<TempleStageRef>('TempleStageRef').map((row) => [keyOf(row.godRefId, row.stage), row]));
const levels = new Map(table<TempleLevelRef>('TempleLevelRef').map((row) => [keyOf(row.godRefId, row.level), row]));
const skills = table<TempleSkillRef>('TempleSkillRef');

/** Gods in the player's temple, by id. `stage` is a god's grade. */
type Gods = Record<number, { level: number; stage: number }>;

const godsOf = (server: GameServer, player: Player) => server.stateOf<Gods>(player, 'temple', () => ({}));

export const startItems: Feature['startItems'] = { 100098: 30, 200470: 2 };

const recordOf = (server: GameServer, player: Player, { refId, openCondition }: TempleRef) => {
  const god = godsOf(server, player)[refId];
  return {
    refId,
    unlock: !!god,
    level: god?.level ?? 1,
    stage: god?.stage ?? 1,
    conditionUnlock: !!openCondition && meets(openCondition, player, server),
  };
};

const present = (server: GameServer, player: Player): God[] =>
  Object.entries(godsOf(server, player)).map(([refId, god]) => ({ refId: Number(refId), unlock: true, ...god }));

/** Returns true if the god is already in the temple, or if the player can summon them for free. */
export function needsNoMoney(server: GameServer, player: Player, refId: number) {
  const row = rows.find((god) => god.refId === refId);
  if (!row) return false;
  const { unlock, conditionUnlock } = recordOf(server, player, row);
  return unlock || conditionUnlock;
}

/** Adds a god that the player has paid for. Does nothing if the god is in the temple already. */
export function bringGod(server: GameServer, player: Player, refId: number) {
  const row = rows.find((god) => god.refId === refId);
  const gods = godsOf(server, player);
  if (!row || gods[refId]) return;
  gods[refId] = { level: 1, stage: 1 };
  server.count(player, 'god');
  server.tell(player, CmdCode.FiveGodsConditionUnlockBc, { infos: [recordOf(server, player, row)] });
}

// ---- bonuses from the gods

export const strength: Feature['strength'] = (server, player) => ({
  temple: FightAttributionVO.sum(
    present(server, player).map(({ refId, level, stage }) =>
      strengthOf(level, { level: levels.get(keyOf(refId, level)), stage: stages.get(keyOf(refId, stage)) }),
    ),
  ),
});

export const shopBonus: Feature['shopBonus'] = (server, player) =>
  skillsOf(present(server, player), (refId) => skills.filter(({ godRefId }) => godRefId === refId));

// ---- summoning and upgrading gods

/** Returns a god in the player's temple. Refuses the request if the god isn't there yet. */
function rising({ server, player }: Call, refId: number) {
  requireLevelOf(player, eFnId.Temple);
  const god = godsOf(server, player)[refId];
  if (!god) throw error(LOCKED);
  return god;
}

export const handlers: Handlers = {
  [CmdCode.FiveGodsInfo]: (_, { server, player }) => ({ infos: rows.map((row) => recordOf(server, player, row)) }),

  [CmdCode.FiveGodsUnlock]({ refId = 0 }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.Temple);
    const row = rows.find((god) => god.refId === refId);
    if (!row) throw error(LOCKED);
    const gods = godsOf(server, player);
    if (gods[refId]) throw error(PRESENT);
    const isFree = !!row.openCondition && meets(row.openCondition, player, server);
    if (!isFree && !row.unlockCost) throw error(LOCKED);
    if (!isFree) call.take(row.unlockCost);
    gods[refId] = { level: 1, stage: 1 };
    server.count(player, 'god');
    return { info: recordOf(server, player, row) };
  },

  [CmdCode.FiveGodsLevelUp]({ refId = 0 }, call) {
    const god = rising(call, refId);
    const level = levels.get(keyOf(refId, god.level));
    if (!level || !levels.has(keyOf(refId, god.level + 1))) throw error(TOP);
    if (god.level >= (stages.get(keyOf(refId, god.stage))?.levelMax ?? 0)) throw error(CAPPED);
    call.take(level.stageLevelCost);
    god.level++;
    call.server.count(call.player, 'temple');
    return { info: recordOf(call.server, call.player, rows.find((row) => row.refId === refId) as TempleRef) };
  },

  [CmdCode.FiveGodsStageUp]({ refId = 0 }, call) {
    const god = rising(call, refId);
    const stage = stages.get(keyOf(refId, god.stage));
    if (!stage || !stages.has(keyOf(refId, god.stage + 1))) throw error(TOP);
    call.take(stage.stageUpCost);
    god.stage++;
    return { info: recordOf(call.server, call.player, rows.find((row) => row.refId === refId) as TempleRef) };
  },
};

/** Tells the client as soon as the player can summon a god for free. */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind !== 'level' && kind !== 'vip' && kind !== 'stage') return;
  const known = server.stateOf<number[]>(player, 'templeOpen', () => []);
  const infos = rows
    .filter(({ refId }) => !known.includes(refId))
    .map((row) => recordOf(server, player, row))
    .filter(({ conditionUnlock }) => conditionUnlock);
  if (!infos.length) return;
  known.push(...infos.map(({ refId }) => refId));
  server.tell(player, CmdCode.FiveGodsConditionUnlockBc, { infos });
};
