/**
 * Decides all battles by comparing the total power of both sides. A side with a fifth more power than the enemy always
 * wins, a side with half of the enemy's power always loses, and chance decides in between. Enemies from the data tables
 * lose to equal power.
 * The blows in the battle report are invented afterwards, to match the result.
 */
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import type { CmdBattlePlayerVO, CmdBattleReportInfo, CmdBattleResult } from '../../src/gen/proto/battle_pb';
import type { EnemyRef } from '../../src/model/fight/config/EnemyRefMgr';
import type { TalentRef } from '../../src/model/talent/config/TalentRefMgr';
import { FightAttributionVO } from '../../src/model/talent/FightAttributionVO';
import { wholePart } from '../../src/model/talent/talentSources';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { table } from '../tables';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { figuresOf, staffOf, strength } from './talents';

/** A talent (staff member) in a battle, or an enemy from the data tables. */
export interface Fighter {
  talentRefId: number;
  /** Shown instead of the talent's own name. */
  name?: string;
  level: number;
  star: number;
  /** True if the player has chosen the talent to fight. All other talents only add their strength to their side. */
  onBattle: boolean;
  power: number;
  atk: number;
  hp: number;
  /** Part of the full health that is left when the battle begins, from 0 to 1. If left out, the talent is unhurt. */
  health?: number;
}

export interface Side {
  fighters: readonly Fighter[];
  player?: Init<CmdBattlePlayerVO>;
  /** True if this side loses to an enemy with equal power. */
  yields?: boolean;
}

export type BattleResult = Init<CmdBattleResult>;

interface Standing extends Fighter {
  id: number;
  /** Health when the battle begins. */
  brought: number;
  /** Health after the blows so far. */
  left: number;
}

/**
 * Power ratios at which a battle is certain: a side wins with at least `SURE` times the enemy's power, and loses with
 * at most `HOPELESS` times that power.
 */
const [SURE, HOPELESS] = [1.2, 0.5];
/** Maximum number of talents that fight on each side. */
const MOST = 6;
/** Type of a report entry that shows a skill. */
const SKILL = 2;
/** How many blows it takes to beat one fighter of the losing side, by the number of fighters on that side. */
const blowsBy = [0, 3, 2, 1, 1, 1, 1];

const talents = new Map(table<TalentRef>('TalentRef').map((row) => [row.talentId, row]));
const enemies = table<EnemyRef>('EnemyRef');

/** Returns the total power of a side. Hurt fighters count for less. */
export const powerOf = ({ fighters }: Pick<Side, 'fighters'>) =>
  fighters.reduce((sum, { power, health = 1 }) => sum + power * health, 0);

/** Returns all talents of a player, ready for a battle. */
export function fightersOf(server: GameServer, player: Player, figures = figuresOf(server, player)): Fighter[] {
  return staffOf(server, player).talents.flatMap(({ talentRefId, level, starRefId: star, onBattle }) => {
    const own = figures.get(talentRefId);
    return own ? { talentRefId, level, star, onBattle, power: own.power, ...forces(own.values) } : [];
  });
}

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** Returns attack and health, each halfway between its lowest and highest value. */
function forces(values: FightAttributionVO) {
  const middle = (...types: eAttributeType[]) =>
    wholePart(types.reduce((sum, type) => sum + values.getFightAttrValue(type), 0) / types.length);
  return { atk: middle(minAtk, maxAtk), hp: middle(minHp, maxHp) };
}

export function sideOf(server: GameServer, player: Player): Side {
  const { playerId, nickname, personality } = player;
  return { fighters: fightersOf(server, player), player: { playerId, nickname, playerPersonality: personality } };
}

/** Returns a group of enemies from the data tables. */
export function enemySide(groupId: number | string): Side {
  const group = enemies.filter((row) => row.groupId === Number(groupId));
  if (!group.length) throw new Error(`there is no enemy group ${groupId}`);
  // If all enemies in the group have the same title, it is the leader's name. Then `name` is left out, and each enemy
  // is shown with the name of the character `talentId`.
  const isShared = group.length > 1 && group.every(({ title }) => title === group[0].title);
  const fighters = group.map(({ talentId, title, level, effect }) => {
    const values = FightAttributionVO.parseByArr(effect);
    const power = strength.weigh(values);
    const name = isShared ? undefined : title;
    return { talentRefId: talentId, name, level, star: 0, onBattle: true, power, ...forces(values) };
  });
  return {
    fighters,
    yields: true,
    player: { playerId: 0, nickname: group[0].title, figure: String(group[0].talentId) },
  };
}

/** Decides a battle, and returns a report for its replay. `chance` returns a random number below 1. */
export function fight(self: Side, enemy: Side, chance: () => number = Math.random): BattleResult {
  const ratio = powerOf(self) / Math.max(1, powerOf(enemy));
  const sure = enemy.yields ? 1 : SURE;
  const isVictory = ratio >= sure || (ratio > HOPELESS && chance() < (ratio - HOPELESS) / (sure - HOPELESS));
  const [own, others] = [lineUp(self, 1), lineUp(enemy, 101)];
  const reportInfo = [...battleCry(own), ...blows(own, others, isVictory, ratio, chance)];
  return {
    reportInfo,
    selfLineup: { talent: own.map(record), player: self.player },
    enemyLineup: { talent: others.map(record), player: enemy.player },
    isVictory,
  };
}

/**
 * Returns the total damage that the enemies took. Some bosses keep their wounds after the battle, for example in the
 * guild trial.
 */
export const woundsOf = ({ reportInfo = [], enemyLineup }: BattleResult) => {
  const enemies = new Set(enemyLineup?.talent?.map(({ id }) => id));
  const blows = reportInfo.flatMap(({ atkInfo = [] }) => atkInfo);
  return blows.reduce((sum, { defId, damage = 0 }) => sum + (enemies.has(defId) ? damage : 0), 0);
};

/** Returns the remaining health of each fighter on one side by talent id, as a fraction of their full health. */
export function healthAfter({ reportInfo = [], selfLineup, enemyLineup }: BattleResult, isEnemy: boolean) {
  const blows = reportInfo.flatMap(({ atkInfo = [] }) => atkInfo);
  const fighters = (isEnemy ? enemyLineup : selfLineup)?.talent ?? [];
  return new Map(
    fighters.map(({ id, talentRefId = 0, hp, maxHp }) => {
      const left = blows.findLast(({ defId }) => defId === id)?.defAfterHp ?? hp;
      return [talentRefId, Number(left) / Math.max(1, Number(maxHp))];
    }),
  );
}

/** Returns the same battle as the other side sees it. */
export function turned({ selfLineup, enemyLineup, reportInfo = [], isVictory }: BattleResult): BattleResult {
  return {
    // In each `atkInfo`, the blow by the player's own fighter comes first. Here the player is on the other side, so the
    // order is reversed.
    reportInfo: reportInfo.map(({ reportType, effectInfo, atkInfo = [] }) => ({
      reportType,
      effectInfo,
      atkInfo: atkInfo.toReversed(),
    })),
    selfLineup: enemyLineup,
    enemyLineup: selfLineup,
    isVictory: !isVictory,
  };
}

/** Chooses the strongest talents of a side, and adds the strength of all others to them. */
function lineUp(side: Side, firstId: number): Standing[] {
  const { fighters } = side;
  const forward = fighters.some(({ onBattle }) => onBattle) ? fighters.filter(({ onBattle }) => onBattle) : fighters;
  const chosen = [...forward].sort((a, b) => b.power - a.power).slice(0, MOST);
  const factor = powerOf(side) / Math.max(1, powerOf({ fighters: chosen }));
  return chosen.map((fighter, index) => {
    const hp = Math.max(1, Math.round(fighter.hp * factor));
    const left = Math.max(1, Math.round(hp * (fighter.health ?? 1)));
    return { ...fighter, id: firstId + index, atk: Math.round(fighter.atk * factor), hp, brought: left, left };
  });
}

const record = ({ id, talentRefId, name, star, level, hp, brought, atk }: Standing) => ({
  id,
  talentRefId,
  order: talents.get(talentRefId)?.order,
  name: name ?? talents.get(talentRefId)?.name,
  star,
  level,
  hp: BigInt(brought),
  maxHp: BigInt(hp),
  atk: BigInt(atk),
});

/** Lets the first talent who has a battle skill use it: it strengthens the whole side. */
function battleCry(own: readonly Standing[]): Init<CmdBattleReportInfo>[] {
  const caster = own.find(({ talentRefId }) => talents.get(talentRefId)?.battleSkill);
  if (!caster) return [];
  for (const fighter of own) fighter.atk = Math.round(fighter.atk * 1.1);
  const targets = own.map(({ id, atk, hp, left }) => ({
    targetId: id,
    afterAtk: BigInt(atk),
    afterHp: BigInt(left),
    maxHp: BigInt(hp),
  }));
  const skillId = talents.get(caster.talentRefId)?.battleSkill;
  return [{ reportType: SKILL, effectInfo: { casterId: caster.id, skillId, level: 1, targets } }];
}

/**
 * Invents the blows for the battle report: the losers fall one after another. In a close battle, the winners lose more
 * health.
 */
function blows(own: Standing[], others: Standing[], isVictory: boolean, ratio: number, chance: () => number) {
  const [winners, losers] = isVictory ? [own, others] : [others, own];
  const lead = isVictory ? ratio : 1 / Math.max(ratio, 0.01);
  const each = blowsBy[losers.length];
  const share = Math.min(0.85, 0.8 / lead ** 2) / (each * losers.length);
  const cost = winners.reduce((sum, { left }) => sum + left, 0) * share;
  const rounds: Init<CmdBattleReportInfo>[] = [];
  for (const loser of losers) {
    for (let blow = each; blow > 0; blow--) {
      const [winner, ...behind] = winners.filter(({ left }) => left > 0);
      // If only one winner is still standing, this fighter keeps at least 1 health.
      const most = behind.length ? winner.left : winner.left - 1;
      // Both sides attack at the same time, so even a fighter who falls still hits back.
      const struck = hit(winner, loser, blow === 1 ? loser.left : (loser.left / blow) * swing(chance), chance);
      const answered = hit(loser, winner, cost * Math.min(1, swing(chance)), chance, most);
      rounds.push({ reportType: 1, atkInfo: isVictory ? [struck, answered] : [answered, struck] });
    }
  }
  return rounds;
}

const swing = (chance: () => number) => 0.75 + chance() * 0.5;

function hit(attacker: Standing, defender: Standing, force: number, chance: () => number, most = defender.left) {
  const damage = Math.min(most, Math.max(1, Math.round(force)));
  defender.left -= damage;
  return {
    atkId: attacker.id,
    defId: defender.id,
    damage,
    crit: chance() < 0.15,
    defAfterHp: BigInt(defender.left),
    defMaxHp: BigInt(defender.hp),
  };
}
