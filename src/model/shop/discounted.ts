/** What goods cost at a discount, as the game's server takes it: a broken price is rounded up. */
const WHOLE = 10_000;

export const discounted = (count: number, factor: number) => Math.ceil((count * Math.round(factor * WHOLE)) / WHOLE);
