/** How far the bar of a run reaches: up to the lowest grade's mark, and a quarter of its way from each grade to the next. */
const [SHORTEST, WAY] = [124, 456];

export function scoreWidth(score: number, thresholds: readonly number[]) {
  const parts = thresholds.slice(1).map((next, index) => {
    const from = thresholds[index];
    return within((score - from) / (next - from));
  });
  return SHORTEST + (WAY / 4) * parts.reduce((sum, part) => sum + part, 0);
}

const within = (part: number) => Math.min(1, Math.max(0, part));
