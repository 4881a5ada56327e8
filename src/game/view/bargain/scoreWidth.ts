/**
 * Calculates the length of the score bar in bargaining. The grades are evenly spaced on the bar, even if their scores
 * aren't.
 */
/** The bar is `SHORTEST` layout pixels long at the lowest grade, and `SHORTEST + WAY` at the highest. */
const [SHORTEST, WAY] = [124, 456];

export function scoreWidth(score: number, thresholds: readonly number[]) {
  const parts = thresholds.slice(1).map((next, index) => {
    const from = thresholds[index];
    return within((score - from) / (next - from));
  });
  return SHORTEST + (WAY / 4) * parts.reduce((sum, part) => sum + part, 0);
}

const within = (part: number) => Math.min(1, Math.max(0, part));
