/**
 * Holds the rooms of `src/` to their order: what a file needs at run time stands in its own room or below. Files of one
 * room may need each other, but a class's base must stand first, whichever of them is loaded first.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';
import { lateBases } from './lateBases';

/** From the ground up; rooms on one floor may know each other. */
const floors = [
  ['engine'],
  ['framework'],
  ['core', 'runtime', 'gen/proto'],
  ['mg', 'redpoint', 'gen/ui'],
  ['model', 'login', 'sdk'],
  ['guide', 'game/view/common', 'game/view/item/item'],
  ['game/view'],
  ['start'],
];

/** The floor of a file below `src/`; the longest name of a room wins. */
function floorOf(path: string): number {
  let best = { floor: -1, length: 0 };
  floors.forEach((rooms, floor) => {
    for (const room of rooms) {
      if (path.startsWith(`src/${room}/`) && room.length > best.length) best = { floor, length: room.length };
    }
  });
  return best.floor;
}

/** What a source imports at run time: types cost nothing and may come from anywhere. */
function runtimeImports(source: string): string[] {
  const found: string[] = [];
  for (const [, names, from] of source.matchAll(/^(?:import|export)\s+([^;'"]*?)\s*from\s+'([^']+)'/gm)) {
    const onlyTypes = names.startsWith('type ') || /^\{(\s*type [^,}]+,?)+\s*\}$/.test(names);
    if (!onlyTypes) found.push(from);
  }
  for (const [, from] of source.matchAll(/^import\s+'([^']+)'/gm)) found.push(from);
  return found;
}

const problems: string[] = [];
const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).map((file) => join('src', file));
const sources = files.filter((name) => name.endsWith('.ts') && !/\.test\.ts$|\/testing\//.test(name));
for (const file of sources) {
  const floor = floorOf(file);
  for (const from of runtimeImports(readFileSync(file, 'utf8'))) {
    if (/^(pixi\.js|@pixi\/)/.test(from) && floor !== 0) problems.push(`${file}: only the engine knows PixiJS`);
    if (!from.startsWith('.')) continue;
    const target = normalize(join(dirname(file), from));
    if (target === 'src/engine' || !target.startsWith('src/')) continue;
    if (floorOf(`${target}.ts`) > floor) problems.push(`${file} needs ${target}, which stands above it`);
  }
}

problems.push(...lateBases(sources, runtimeImports));

if (problems.length) {
  console.error(problems.join('\n'));
  process.exit(1);
}
