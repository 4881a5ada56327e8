/** How many talents may go to battle: by the player's level, and more for guests of honour. */

/** A row of the VIP levels, as far as places on battle go. */
export interface VipSlots {
  refId: number;
  maxTalentNum: number;
}

/** The places that a level of the player and her VIP level give together, no more than there are. */
export function battlePlaces(rows: readonly VipSlots[], vipLevel: number, ofLevel: number, most: number): number {
  return Math.min(most, ofLevel + vipBonus(rows, vipLevel, ofLevel, most)[0]);
}

/** What the VIP level adds, and the next one that adds more, -1 for none. */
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
