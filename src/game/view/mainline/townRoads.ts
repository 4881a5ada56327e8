/** The town of the story: its points, the roads between them, and the ways that lead from one to another. */
import { GameUtil } from '../../../core/util/GameUtil';
import { type Point, roads, townPoints } from './townPlan';

export const pointAt = (n: number): Point => townPoints[n];

/** One of the shortest ways by chance, with the start named twice: she first walks onto it. Empty where none leads there. */
export function route(from: number, to: number): number[] {
  if (from === to) return [from, from];
  let ways: number[][] = [[from]];
  const seen = new Set([from]);
  while (ways.length) {
    const arrived = ways.filter((way) => way.at(-1) === to);
    if (arrived.length) return [from, ...GameUtil.getRandomOne(arrived)];
    ways = ways.flatMap((way) =>
      (roads[way.at(-1) as number] ?? []).filter((next) => !seen.has(next)).map((next) => [...way, next]),
    );
    for (const way of ways) seen.add(way.at(-1) as number);
  }
  return [];
}
