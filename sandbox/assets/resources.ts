/** Keeps the list of all resources up to date with the source files, and makes each file when it is first needed. */
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { readCached, writeCached } from '../art/cached';
import type { Plan, PlannedFile, PlanOptions } from './plan';
import { hash, kept, stampOf } from './stamps';
import { Workshop } from './Workshop';

export const root = join(dirname(fileURLToPath(import.meta.url)), '../..');
const planFile = join(root, '.cache/resources.json');

const stampIn = (...folders: string[]) => stampOf(folders.map((folder) => join(root, folder)));
const toolsNow = () => stampIn('sandbox/art', 'sandbox/assets', 'sandbox/tables', 'scenes');

const workshop = new Workshop(root);
/**
 * Hash of the drawing code, data tables and layouts that this process has loaded. The workers may have loaded newer
 * ones. Fonts depend on the texts in layouts.
 */
const ownTools = toolsNow();
let workersTools = ownTools;

interface Planned {
  stamp: string;
  plan: Plan;
}

let last: Planned | undefined;
let coming: { stamp: string; plan: Promise<Plan> } | undefined;
/** Unfinished work on files, by the key of the file's recipe. */
const underWay = new Map<string, Promise<unknown>>();
/** Files that were requested but aren't in the list of all resources: their names in the cache, by path. */
const unplanned = new Map<string, Promise<string | undefined>>();

/** Returns the list of all resources. Makes a new list if source files have changed, or if the cache was deleted. */
export async function currentPlan(): Promise<Plan> {
  const tools = toolsNow();
  if (tools !== workersTools) {
    workshop.close();
    workersTools = tools;
  }
  const stamp = hash(tools + stampIn('src', 'sandbox/samples'));
  if (last?.stamp === stamp && hasTexts(last.plan)) return last.plan;
  // Making the plan takes a while. Requests that arrive in the meantime wait for the same plan.
  if (coming?.stamp !== stamp) coming = { stamp, plan: planOf(stamp) };
  try {
    return await coming.plan;
  } finally {
    coming = undefined;
  }
}

async function planOf(stamp: string): Promise<Plan> {
  const known = readCached(planFile);
  const before: Planned | undefined = known && JSON.parse(String(known));
  const now = before?.stamp === stamp && hasTexts(before.plan) ? before : { stamp, plan: await newPlan() };
  last = now;
  unplanned.clear();
  if (now !== before) writeCached(planFile, JSON.stringify(now));
  return now.plan;
}

/** Returns true if the cache contains all text files of the list. They are only written when a new list is made. */
const hasTexts = ({ files }: Plan) =>
  Object.values(files).every(({ place, recipe }) => recipe || readCached(join(root, kept, place)));

export async function newPlan(options: PlanOptions = {}): Promise<Plan> {
  // This process can't load changed files again, so a new worker has to make the plan.
  if (toolsNow() !== ownTools) return (await workshop.order({ plan: options })).plan!;
  return (await import('./plan')).makePlan(root, options);
}

/** Returns a file by its public name or its path, or undefined if there is no such file. */
export async function readResource(name: string): Promise<Buffer | undefined> {
  const { files, names } = last?.plan ?? (await currentPlan());
  const path = [name, ...pathsOf(name)].find((path) => names[path]);
  const file = files[name] ?? (path && files[names[path]]);
  const place = file ? await makeSure(file) : await makeUnplanned(name.replace(/^wx\//, 'ui/'));
  return place ? readCached(join(root, kept, place)) : undefined;
}

/**
 * Returns the paths that a public name may stand for. Web pages that are still open load files by older names. When the
 * client runs as a mini-game inside a host app, it loads large pictures from "wx/".
 */
function pathsOf(name: string): string[] {
  const path = name.replace(/(@[\d.]+x)?\.[0-9a-f]{6}(?=\.\w+$)/, '');
  const ofMiniGame = path.startsWith('wx/') ? ['ui/', 'single/'].map((folder) => path.replace('wx/', folder)) : [];
  return [path, path.replace(/webp$/, 'png'), ...ofMiniGame];
}

/** Makes a file unless it is in the cache already. Returns its name in the cache. */
export async function makeSure({ place, recipe }: PlannedFile): Promise<string> {
  if (!recipe || readCached(join(root, kept, place))) return place;
  let work = underWay.get(recipe.key);
  if (!work) {
    work = workshop.order({ recipe }).finally(() => underWay.delete(recipe.key));
    underWay.set(recipe.key, work);
  }
  await work;
  return place;
}

/** Returns the paths of requested files that aren't in the list of all resources. The built game lacks these files. */
export const unplannedFiles = () => [...unplanned.keys()].sort();

function makeUnplanned(path: string): Promise<string | undefined> {
  const work = unplanned.get(path) ?? workshop.order({ path }).then(({ place }) => place);
  unplanned.set(path, work);
  // If this attempt fails, the next request for the file tries again.
  work.catch(() => unplanned.delete(path));
  return work;
}
