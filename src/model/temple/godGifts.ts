/**
 * Calculates the bonuses from the gods of the temple (五路财神). The gods strengthen the player's talents (staff members)
 * and raise the income of shops. The client and the game server both use this file.
 */
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';

export interface God {
  refId: number;
  unlock: boolean;
  level: number;
  /** Grade (品) of the god. */
  stage: number;
}

export interface GodGrowth {
  /** Data row of the god's level. */
  level?: { effect: readonly EffectRow[] } | null;
  /** Data row of the god's grade. The bonuses in `levelEffect` are multiplied by the god's level. */
  stage?: { stageEffect: readonly EffectRow[]; levelEffect: readonly EffectRow[] } | null;
}

export interface GodSkill {
  /** Grade that the god needs for this skill. */
  godStage: number;
  /** Additional coins per minute, 0 if the skill raises the income by a rate. */
  makeMoneySpeed: number;
  /** Rate by which the skill raises the income, in ten-thousandths. */
  makeMoneySpeedRate: number;
}

export const strengthOf = (level: number, { level: row, stage }: GodGrowth) =>
  FightAttributionVO.sum([
    FightAttributionVO.parseByArr(row?.effect),
    FightAttributionVO.parseByArr(stage?.stageEffect),
    FightAttributionVO.parseByArr(stage?.levelEffect, level),
  ]);

/**
 * Adds up by how much the gods' skills raise the income of each shop: coins per minute, and a rate in ten-thousandths.
 */
export function skillsOf(gods: readonly God[], skills: (refId: number) => readonly GodSkill[]) {
  const present = gods.filter(({ unlock }) => unlock);
  const rows = present.flatMap(({ refId, stage }) => skills(refId).find(({ godStage }) => godStage === stage) ?? []);
  return {
    coins: rows.reduce((sum, { makeMoneySpeed }) => sum + makeMoneySpeed, 0),
    rate: rows.reduce((sum, { makeMoneySpeedRate }) => sum + makeMoneySpeedRate, 0),
  };
}
