/**
 * Checks the layers of `src/`: at run time, a file may only import files of its own layer or of lower ones.
 * Also checks that each class is loaded after the class that it extends, whichever file is loaded first.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';
import { lateBases } from './lateBases';

/** Folders of each layer, the lowest layer first. */
const layers = [
  ['engine'],
  ['framework'],
  ['core', 'runtime', 'gen/proto'],
  ['mg', 'redpoint', 'gen/ui'],
  ['model', 'login', 'sdk'],
  ['guide', 'game/view/common', 'game/view/item/item'],
  ['game/view'],
  ['start'],
];

/** Returns the number of a file's layer. If several folders contain the file, the longest path counts. */
function layerOf(path: string): number {
  let best = { layer: -1, length: 0 };
  layers.forEach((folders, layer) => {
    for (const folder of folders) {
      if (path.startsWith(`src/${folder}/`) && folder.length > best.length) best = { layer, length: folder.length };
    }
  });
  return best.layer;
}

/**
 * Returns what a source file imports at run time. Imported types don't count, so a file may import them from any layer.
 */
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
  const layer = layerOf(file);
  for (const from of runtimeImports(readFileSync(file, 'utf8'))) {
    if (/^(pixi\.js|@pixi\/)/.test(from) && layer !== 0) problems.push(`${file}: only src/engine may import PixiJS`);
    if (!from.startsWith('.')) continue;
    const target = normalize(join(dirname(file), from));
    if (target === 'src/engine' || !target.startsWith('src/')) continue;
    if (layerOf(`${target}.ts`) > layer) problems.push(`${file} imports ${target} from a higher layer`);
  }
}

problems.push(...lateBases(sources, runtimeImports));

if (problems.length) {
  console.error(problems.join('\n'));
  process.exit(1);
}
