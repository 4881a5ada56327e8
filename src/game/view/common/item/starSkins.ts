/** Pictures for a row of five stars. Six stars are shown as one star in the next colour and four grey ones. */
const TIER = 5;

/** `tier` is the number of the colour: 1 for up to five stars, 2 for six to ten. `lit` is how many stars are lit. */
export function starTier(stars: number): { tier: number; lit: number } {
  const tier = Math.max(1, Math.ceil(stars / TIER));
  return { tier, lit: stars - (tier - 1) * TIER };
}

/** Returns the pictures of the five stars: first the lit ones, then the grey ones. */
export function starSkins(stars: number): string[] {
  const { tier, lit } = starTier(stars);
  return Array.from({ length: TIER }, (_, index) => `ui/common/com_icon_stars_0${tier}${index < lit ? '' : '_1'}.png`);
}
