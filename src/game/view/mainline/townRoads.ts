/** Finds the shortest way along the roads of a town, where the player's character walks through the story. */
import { GameUtil } from '../../../core/util/GameUtil';
import { type Point, roads, townPoints } from './townPlan';

export const pointAt = (n: number): Point => townPoints[n];

/**
 * Returns one of the shortest ways between two points, or an empty list if there is none. The way lists `from` twice,
 * because the character stands beside that point and has to walk there first.
 */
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
