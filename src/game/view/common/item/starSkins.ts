/** Five stars for a count that goes on beyond them: each five more are of the next colour. */
const TIER = 5;

/** The colour of the last star, from 1, and how many are lit in it. */
export function starTier(stars: number): { tier: number; lit: number } {
  const tier = Math.max(1, Math.ceil(stars / TIER));
  return { tier, lit: stars - (tier - 1) * TIER };
}

/** The pictures of the five. */
export function starSkins(stars: number): string[] {
  const { tier, lit } = starTier(stars);
  return Array.from({ length: TIER }, (_, index) => `ui/common/com_icon_stars_0${tier}${index < lit ? '' : '_1'}.png`);
}
