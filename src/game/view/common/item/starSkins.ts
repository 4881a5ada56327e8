/** Functions for a row of five stars. The sixth star starts the row again in another colour. */
const TIER = 5;

/** `tier` is the colour of the last star, beginning with 1. `lit` is how many of the five stars have this colour. */
export function starTier(stars: number): { tier: number; lit: number } {
  const tier = Math.max(1, Math.ceil(stars / TIER));
  return { tier, lit: stars - (tier - 1) * TIER };
}

/** Returns the pictures of the five stars: first the lit ones, then the grey ones. */
export function starSkins(stars: number): string[] {
  const { tier, lit } = starTier(stars);
  return Array.from({ length: TIER }, (_, index) => `ui/common/com_icon_stars_0${tier}${index < lit ? '' : '_1'}.png`);
}
