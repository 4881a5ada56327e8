/** Worker process that makes resources, one after another, and stores them in the cache. */
import { join } from 'node:path';
import { readCached, writeCached } from '../art/cached';
import type { Plan, PlanOptions } from './plan';
import { make, placeOf, type Recipe, recipeOf } from './recipe';
import { kept } from './stamps';

/**
 * Job for the worker. With a `recipe` or a `path`, the worker makes that file. With `plan`, it makes a new list of all
 * resources.
 */
export type Order = { number: number } & ({ recipe: Recipe } | { path: string } | { plan: PlanOptions });

export interface Answer {
  number: number;
  /** Name of the file in the cache, if the order had a `path` and a file can be made for it. */
  place?: string;
  plan?: Plan;
  fault?: string;
}

process.on('message', async (order: Order) => {
  const answer: Answer = { number: order.number };
  try {
    Object.assign(answer, await follow(order));
  } catch (error) {
    answer.fault = (error as Error).stack;
  }
  process.send!(answer);
});
process.on('disconnect', () => process.exit());

async function follow(order: Order): Promise<Partial<Answer>> {
  if ('plan' in order) return { plan: (await import('./plan')).makePlan(process.cwd(), order.plan) };
  const recipe = 'path' in order ? recipeOf(order.path) : order.recipe;
  if (!recipe) return {};
  const place = 'path' in order ? placeOf(recipe, order.path) : undefined;
  if (place && readCached(join(kept, place))) return { place };
  const made = await make(recipe);
  for (const [file, content] of made) writeCached(join(kept, placeOf(recipe, file)), content);
  return { place };
}
