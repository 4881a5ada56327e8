/** Calculates discounted prices for client and server. Fractions are rounded up. */
const WHOLE = 10_000;

export const discounted = (count: number, factor: number) => Math.ceil((count * Math.round(factor * WHOLE)) / WHOLE);
