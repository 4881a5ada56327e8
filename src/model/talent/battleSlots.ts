/** Calculates how many talents (staff members) the battle team can have, from the player's level and VIP level. */

/** Data row of a VIP level, as far as it concerns the battle team. */
export interface VipSlots {
  refId: number;
  /** How many slots this VIP level adds to the battle team. */
  maxTalentNum: number;
}

/**
 * Returns how many slots the battle team has. The player's level gives `ofLevel` slots, and the VIP level can add more,
 * up to a total of `most`.
 */
export function battlePlaces(rows: readonly VipSlots[], vipLevel: number, ofLevel: number, most: number): number {
  return Math.min(most, ofLevel + vipBonus(rows, vipLevel, ofLevel, most)[0]);
}

/**
 * Returns how many slots the VIP level adds to the battle team, and the next VIP level that adds more (-1 for none).
 */
export function vipBonus(rows: readonly VipSlots[], vipLevel: number, ofLevel: number, most: number): [number, number] {
  if (!most) return [0, 0];
  if (ofLevel === most) return [0, -1];
  let [bonus, taken] = [0, -1];
  for (const { refId, maxTalentNum } of rows) {
    if (!(maxTalentNum > 0) || maxTalentNum === taken) continue;
    if (refId > vipLevel) return [bonus, refId];
    bonus = taken = maxTalentNum;
  }
  return [bonus, -1];
}
