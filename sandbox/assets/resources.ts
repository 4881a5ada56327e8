/** The resources as the sources have them now: the list of all, and each file once somebody asks for it. */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { writeWhole } from '../art/writeWhole';
import type { Plan, PlannedFile, PlanOptions } from './plan';
import { hash, kept, stampOf } from './stamps';
import { Workshop } from './Workshop';

export const root = join(dirname(fileURLToPath(import.meta.url)), '../..');
const planFile = join(root, '.cache/resources.json');

const stampIn = (...folders: string[]) => stampOf(folders.map((folder) => join(root, folder)));
const toolsNow = () => stampIn('sandbox/art', 'sandbox/assets', 'sandbox/tables');

const workshop = new Workshop(root);
/** The painters and tables as this process may have loaded them, and as the workers have. */
const ownTools = toolsNow();
let workersTools = ownTools;

interface Planned {
  stamp: string;
  plan: Plan;
}

let last: Planned | undefined;
let coming: { stamp: string; plan: Promise<Plan> } | undefined;
/** What is being made, by its recipe's key; and paths that no plan has. */
const underWay = new Map<string, Promise<unknown>>();
const unplanned = new Map<string, Promise<string | undefined>>();

/** What there is. It is listed anew when sources have changed. */
export async function currentPlan(): Promise<Plan> {
  const tools = toolsNow();
  if (tools !== workersTools) {
    workshop.close();
    workersTools = tools;
  }
  const stamp = hash(tools + stampIn('scenes', 'src', 'sandbox/samples'));
  if (last?.stamp === stamp) return last.plan;
  // It takes a while, and many ask meanwhile.
  if (coming?.stamp !== stamp) coming = { stamp, plan: planOf(stamp) };
  try {
    return await coming.plan;
  } finally {
    coming = undefined;
  }
}

async function planOf(stamp: string): Promise<Plan> {
  const before = existsSync(planFile) ? JSON.parse(readFileSync(planFile, 'utf8')) : undefined;
  const now: Planned = before?.stamp === stamp ? before : { stamp, plan: await newPlan() };
  last = now;
  unplanned.clear();
  if (now !== before) writeWhole(planFile, JSON.stringify(now));
  return now.plan;
}

export async function newPlan(options: PlanOptions = {}): Promise<Plan> {
  // Painters or tables changed under a process that runs on: only a new one sees them.
  if (toolsNow() !== ownTools) return (await workshop.order({ plan: options })).plan!;
  return (await import('./plan')).makePlan(root, options);
}

/** A file by its name or its path; undefined if that means nothing. */
export async function readResource(name: string): Promise<Buffer | undefined> {
  const { files, names } = last?.plan ?? (await currentPlan());
  const path = [name, ...pathsOf(name)].find((path) => names[path]);
  const file = files[name] ?? (path && files[names[path]]);
  const place = file ? await makeSure(file) : await makeUnplanned(name.replace(/^wx\//, 'ui/'));
  return place ? readFileSync(join(root, kept, place)) : undefined;
}

/** A page that was loaded before the last change still asks for the names of then, and mini-games have a folder of their own for large pictures. */
function pathsOf(name: string): string[] {
  const path = name.replace(/(@[\d.]+x)?\.[0-9a-f]{6}(?=\.\w+$)/, '');
  const ofMiniGame = path.startsWith('wx/') ? ['ui/', 'single/'].map((folder) => path.replace('wx/', folder)) : [];
  return [path, path.replace(/webp$/, 'png'), ...ofMiniGame];
}

/** Has a file made unless it is there; tells where it lies. */
export async function makeSure({ place, recipe }: PlannedFile): Promise<string> {
  if (!recipe || existsSync(join(root, kept, place))) return place;
  let work = underWay.get(recipe.key);
  if (!work) {
    work = workshop.order({ recipe }).finally(() => underWay.delete(recipe.key));
    underWay.set(recipe.key, work);
  }
  await work;
  return place;
}

/** What was asked for although no plan has it: players, who get only what is planned, would miss it. */
export const unplannedFiles = () => [...unplanned.keys()].sort();

function makeUnplanned(path: string): Promise<string | undefined> {
  const work = unplanned.get(path) ?? workshop.order({ path }).then(({ place }) => place);
  unplanned.set(path, work);
  // What failed once may work the next time.
  work.catch(() => unplanned.delete(path));
  return work;
}
