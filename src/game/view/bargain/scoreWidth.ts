/**
 * Calculates the length of the score bar in bargaining. The grades are evenly spaced on the bar, even if their scores
 * aren't.
 */
/** Length of the bar for the lowest grade, and the additional length for the highest grade, in layout pixels. */
const [SHORTEST, WAY] = [124, 456];

export function scoreWidth(score: number, thresholds: readonly number[]) {
  const parts = thresholds.slice(1).map((next, index) => {
    const from = thresholds[index];
    return within((score - from) / (next - from));
  });
  return SHORTEST + (WAY / 4) * parts.reduce((sum, part) => sum + part, 0);
}

const within = (part: number) => Math.min(1, Math.max(0, part));
