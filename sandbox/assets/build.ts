/** Writes all resources of the built game into a folder. Returns their public names by path. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { readCached } from '../art/cached';
import { writeWhole } from '../art/writeWhole';
import type { PlanOptions } from './plan';
import { currentPlan, makeSure, newPlan, root } from './resources';
import { kept } from './stamps';

export async function writeResources(out: string, options: PlanOptions = {}) {
  const { files, names } = await newPlan({ lean: true, ...options });
  const writing = Object.entries(files).map(async ([name, file]) => {
    const place = await makeSure(file);
    mkdirSync(dirname(join(out, name)), { recursive: true });
    writeFileSync(join(out, name), readCached(join(root, kept, place))!);
  });
  await Promise.all(writing);
  writeWhole(join(out, 'version.json'), JSON.stringify(names));

  const used = new Set(
    [...Object.values(files), ...Object.values((await currentPlan()).files)].map(({ place }) => `${place}.gz`),
  );
  // Remove unused files from the cache. Names that end in a number belong to files that are still being written.
  for (const old of readdirSync(join(root, kept)))
    if (!used.has(old) && !/\.\d+$/.test(old)) rmSync(join(root, kept, old), { force: true });
  return names;
}
