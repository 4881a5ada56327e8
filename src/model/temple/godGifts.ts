/** What the gods of the temple give: to every talent by their grade and level, to every shop by their skill. The game's server reckons by it, too. */
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';

export interface God {
  refId: number;
  unlock: boolean;
  level: number;
  stage: number;
}

export interface GodGrowth {
  /** What the level gives. */
  level?: { effect: readonly EffectRow[] } | null;
  /** What the grade gives by itself, and for each level that the god has. */
  stage?: { stageEffect: readonly EffectRow[]; levelEffect: readonly EffectRow[] } | null;
}

export interface GodSkill {
  godStage: number;
  /** Coins a minute; 0 where the skill gives a rate. */
  makeMoneySpeed: number;
  /** In ten-thousandths. */
  makeMoneySpeedRate: number;
}

export const strengthOf = (level: number, { level: row, stage }: GodGrowth) =>
  FightAttributionVO.sum([
    FightAttributionVO.parseByArr(row?.effect),
    FightAttributionVO.parseByArr(stage?.stageEffect),
    FightAttributionVO.parseByArr(stage?.levelEffect, level),
  ]);

/** Of all gods who are there: coins a minute, and a rate in ten-thousandths. */
export function skillsOf(gods: readonly God[], skills: (refId: number) => readonly GodSkill[]) {
  const present = gods.filter(({ unlock }) => unlock);
  const rows = present.flatMap(({ refId, stage }) => skills(refId).find(({ godStage }) => godStage === stage) ?? []);
  return {
    coins: rows.reduce((sum, { makeMoneySpeed }) => sum + makeMoneySpeed, 0),
    rate: rows.reduce((sum, { makeMoneySpeedRate }) => sum + makeMoneySpeedRate, 0),
  };
}
