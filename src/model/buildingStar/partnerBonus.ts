/**
 * Bonus that a partner adds to the score in the star tower's auditions for theatre roles. Partners are talents (staff
 * members) of the player. Used by client and server.
 */
export interface BuildingStarNewPartnerEffectRef {
  /** How many of the partner's character traits must fit the theatre play for this bonus. */
  refId: number;
  /** Bonus on the score, in percent. */
  effect: number;
  /** Additional bonus for each of the partner's stars, in percent. */
  starEffect: number;
  /** Additional bonus for each level of the partner's quality, in percent. */
  orderEffect: number;
}

/**
 * Returns how much a partner adds to the score, in percent. `matches` is the number of the partner's character traits
 * that fit the theatre play. `rows` have to be sorted by `refId`.
 */
export function partnerBonus(
  rows: readonly BuildingStarNewPartnerEffectRef[],
  matches: number,
  star: number,
  order: number,
): number {
  const row = rows.findLast(({ refId }) => refId <= matches);
  return row ? row.effect + row.starEffect * star + row.orderEffect * order : 0;
}

/** Returns how many of the wanted character traits a talent (staff member) has. Both lists are joined by ",". */
export function matchingLabels(wanted: string, labels: string) {
  const own = labels.split(',');
  return wanted.split(',').filter((label) => label && own.includes(label)).length;
}
