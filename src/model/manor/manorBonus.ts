/**
 * Adds the bonuses for collected furniture and for furniture suits (matching sets) to the attributes of all talents
 * (staff members). The sandbox's game server uses these functions, too.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { FurnitureCollectRef, FurnitureEffectRef } from './config/ManorRefMgr';

/** Activated bonuses of one furniture suit. For each bonus, `counts` contains the number of pieces that it needs. */
export interface SuitSteps {
  suitRefId: number;
  counts: readonly number[];
}

/** Level of the player's bonus for collecting furniture of a certain quality. */
export interface CollectLevel {
  quality: number;
  lv: number;
}

type Found<Row> = Row | null | undefined;

const raised = ['minAtk', 'maxAtk', 'minHp', 'maxHp'] as const;

export function addSuits(
  total: FightAttributionVO,
  suits: readonly SuitSteps[],
  effectOf: (suitRefId: number, count: number) => Found<FurnitureEffectRef>,
) {
  for (const { suitRefId, counts } of suits) {
    for (const count of counts) {
      const effect = effectOf(suitRefId, count);
      if (!effect) continue;
      for (const name of raised) total.addValueAndRatio(eAttributeType[name], ...effect[name]);
    }
  }
  return total;
}

export function addCollects(
  total: FightAttributionVO,
  levels: readonly CollectLevel[],
  rowOf: (quality: number) => Found<FurnitureCollectRef>,
) {
  for (const { quality, lv } of levels) {
    const effect = rowOf(quality)?.effect;
    if (effect) total.addTo(FightAttributionVO.parseByArr(effect, lv));
  }
  return total;
}
