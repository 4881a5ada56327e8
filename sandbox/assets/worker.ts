/** A process that makes resources, one after another, and keeps them on the disk. */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { writeWhole } from '../art/writeWhole';
import type { Plan, PlanOptions } from './plan';
import { make, placeOf, type Recipe, recipeOf } from './recipe';
import { kept } from './stamps';

/** `path` stands for a file that no plan has; `plan` asks for a plan by the sources as they are now. */
export type Order = { number: number } & ({ recipe: Recipe } | { path: string } | { plan: PlanOptions });

export interface Answer {
  number: number;
  /** Where a path's file is kept, if the path means anything. */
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
  if (place && existsSync(join(kept, place))) return { place };
  const made = await make(recipe);
  for (const [file, content] of made) writeWhole(join(kept, placeOf(recipe, file)), content);
  return { place };
}
