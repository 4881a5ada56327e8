/**
 * Fights all battles. Power decides, as players see it: with a fifth more than the other side shows one wins, with half
 * of it one loses, and in between luck helps; whom the tables name yields to whoever matches the number that she was shown.
 * The report then tells how it came about, blow by blow.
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

/** One who fights. */
export interface Fighter {
  talentRefId: number;
  /** Where the talent's own doesn't do. */
  name?: string;
  level: number;
  star: number;
  /** Steps forward herself; the others lend her side their strength. */
  onBattle: boolean;
  power: number;
  atk: number;
  hp: number;
  /** The part of her health with which she begins; all of it where nothing is said. */
  health?: number;
}

export interface Side {
  fighters: readonly Fighter[];
  player?: Init<CmdBattlePlayerVO>;
  /** Yields to whoever is as strong. */
  yields?: boolean;
}

export type BattleResult = Init<CmdBattleResult>;

interface Standing extends Fighter {
  id: number;
  /** Her health as the battle begins, and as it goes on. */
  brought: number;
  left: number;
}

const [SURE, HOPELESS] = [1.2, 0.5];
const MOST = 6;
const SKILL = 2;
/** Blows that fell one who stands alone, one of two, and so on. */
const blowsBy = [0, 3, 2, 1, 1, 1, 1];

const talents = new Map(table<TalentRef>('TalentRef').map((row) => [row.talentId, row]));
const enemies = table<EnemyRef>('EnemyRef');

/** Wounds count. */
export const powerOf = ({ fighters }: Pick<Side, 'fighters'>) =>
  fighters.reduce((sum, { power, health = 1 }) => sum + power * health, 0);

/** All of a player's talents. */
export function fightersOf(server: GameServer, player: Player, figures = figuresOf(server, player)): Fighter[] {
  return staffOf(server, player).talents.flatMap(({ talentRefId, level, starRefId: star, onBattle }) => {
    const own = figures.get(talentRefId);
    return own ? { talentRefId, level, star, onBattle, power: own.power, ...forces(own.values) } : [];
  });
}

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** The middle of what she may strike with, and of what she may bear. */
function forces(values: FightAttributionVO) {
  const middle = (...types: eAttributeType[]) =>
    wholePart(types.reduce((sum, type) => sum + values.getFightAttrValue(type), 0) / types.length);
  return { atk: middle(minAtk, maxAtk), hp: middle(minHp, maxHp) };
}

export function sideOf(server: GameServer, player: Player): Side {
  const { playerId, nickname, personality } = player;
  return { fighters: fightersOf(server, player), player: { playerId, nickname, playerPersonality: personality } };
}

/** The enemies that tables name by a group. */
export function enemySide(groupId: number | string): Side {
  const group = enemies.filter((row) => row.groupId === Number(groupId));
  if (!group.length) throw new Error(`there is no enemy group ${groupId}`);
  // A title that all of them have is their master's.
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

/** The whole battle for its replay; `chance` is a number below 1. */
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
 * What the enemies lost. Everybody begins a battle whole: who keeps wounds beyond it, such as a boss that a guild wears
 * down in a week, adds these up.
 */
export const woundsOf = ({ reportInfo = [], enemyLineup }: BattleResult) => {
  const enemies = new Set(enemyLineup?.talent?.map(({ id }) => id));
  const blows = reportInfo.flatMap(({ atkInfo = [] }) => atkInfo);
  return blows.reduce((sum, { defId, damage = 0 }) => sum + (enemies.has(defId) ? damage : 0), 0);
};

/** What each of a side has left of her health after the battle, by talent. */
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

/** The same battle, as the other side saw it. */
export function turned({ selfLineup, enemyLineup, reportInfo = [], isVictory }: BattleResult): BattleResult {
  return {
    // The player's own fighter always strikes first.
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

/** The strongest of those on battle, with the strength of all behind them. */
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

/** The first one who knows how heartens her side. */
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

/** The losers fall one after another; the closer the battle, the more it costs the winners. */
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
      // However worn the winners came, the last of them stays on her feet.
      const most = behind.length ? winner.left : winner.left - 1;
      // Both strike at once: whoever falls has struck, too.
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
