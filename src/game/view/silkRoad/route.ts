/**
 * Returns the points of the road that the caravan takes between two cities.
 * `pointsOf(3)` has to return the points of the road from city 2 to city 3.
 */
export function routeOf<Point>(from: number, to: number, pointsOf: (cityId: number) => readonly Point[]): Point[] {
  const last = (cityId: number) => pointsOf(cityId).slice(-1);
  const between = Array.from({ length: Math.abs(to - from) }, (_, step) => Math.min(from, to) + step + 1);
  if (from < to) return [...last(from), ...between.flatMap(pointsOf)];
  return [...between.reverse().flatMap((cityId) => [...pointsOf(cityId)].reverse()), ...last(to)];
}
