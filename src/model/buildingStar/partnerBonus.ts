/** What a partner adds to a star's score: the audition's screens and the server reckon with the same rule. */
export interface BuildingStarNewPartnerEffectRef {
  /** So many of the wanted personalities the partner has. */
  refId: number;
  /** In percent, as are the next two. */
  effect: number;
  /** For each star. */
  starEffect: number;
  /** For each step of quality. */
  orderEffect: number;
}

/** Partners with more matches than any row names have the last one's. */
export function partnerBonus(
  rows: readonly BuildingStarNewPartnerEffectRef[],
  matches: number,
  star: number,
  order: number,
): number {
  const row = rows.findLast(({ refId }) => refId <= matches);
  return row ? row.effect + row.starEffect * star + row.orderEffect * order : 0;
}

/** How many of the wanted labels are among a talent's; both are joined by commas. */
export function matchingLabels(wanted: string, labels: string) {
  const own = labels.split(',');
  return wanted.split(',').filter((label) => label && own.includes(label)).length;
}
