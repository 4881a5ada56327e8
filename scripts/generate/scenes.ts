/**
 * Generates a typed class for each layout in `scenes/`. Fails if a layout names an unknown control, class or property.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import '../../src/engine/testing/headless';
import type { Node, SceneTree } from '../../src/engine';
import * as engine from '../../src/engine';

const scenesDir = 'scenes';
const outDir = 'src/gen/ui';
/** Properties that layouts may have although the controls don't have them. */
const layoutWords = new Set(['var', 'name', 'runtime']);
/** Smallest font size that players can read easily on a phone. */
const SMALLEST = 22;
const problems: string[] = [];
const samples = new Map<string, Node>();

/** Node of a layout that becomes a field of the generated class. */
interface Part {
  name: string;
  type: string;
  /** Source path of the node's class, if the class isn't part of the engine. */
  runtime?: string;
}

function sceneFiles(dir: string): string[] {
  return readdirSync(dir, { withFileTypes: true }).flatMap((entry) => {
    const path = join(dir, entry.name);
    if (entry.isDirectory()) return sceneFiles(path);
    return entry.name.endsWith('.json') ? [path] : [];
  });
}

/** Returns an instance of an engine control, from which the names of its properties are read. */
function sampleOf(type: string): Node | undefined {
  if (!samples.has(type)) {
    const control = engine.classRegistry.get(type);
    if (control) samples.set(type, new control());
  }
  return samples.get(type);
}

function check(tree: SceneTree, where: string, parts: Part[]) {
  const { type, props = {}, child = [] } = tree;
  const runtime = props.runtime ? String(props.runtime).replace(/\.(ts|js)$/, '') : undefined;
  const source = runtime && `src/${runtime}.ts`;
  if (source && !existsSync(source)) problems.push(`${where}: the class file ${source} doesn't exist`);
  if (type !== 'Script') checkProps(tree, where, source);
  const size = Number(props.fontSize ?? props.labelSize ?? SMALLEST);
  if (size < SMALLEST && !tree.why)
    problems.push(
      `${where}: font size ${size} is hard to read; if it has to be so small, give the reason as "why" of the node`,
    );
  if (type === 'Script' && !runtime) problems.push(`${where}: a script needs "runtime", the path of its class`);
  if (props.var) parts.push({ name: String(props.var), type, runtime });
  const isCell = props.name === 'render';
  child.forEach((node, i) => {
    const label = node.props?.var ?? node.props?.name ?? i;
    // Named nodes in a list's cell become fields of the cell, not of the generated class.
    check(node, `${where} > ${node.type} ${label}`, isCell || node.props?.name === 'render' ? [] : parts);
  });
}

function checkProps({ type, props = {} }: SceneTree, where: string, source?: string) {
  const sample = sampleOf(type);
  if (!sample) {
    problems.push(`${where}: unknown control ${type}`);
    return;
  }
  const ownSource = source && existsSync(source) ? readFileSync(source, 'utf8') : '';
  for (const key in props) {
    if (layoutWords.has(key) || key in sample || new RegExp(`\\b${key}\\b`).test(ownSource)) continue;
    problems.push(`${where}: ${type} has no property ${key}`);
  }
}

function classText(path: string, tree: SceneTree, parts: Part[]) {
  const name = `${basename(path)}UI`;
  const depth = relative(dirname(join(outDir, path)), 'src');
  const controls = new Set(parts.filter((part) => !part.runtime && part.type !== 'Script').map((part) => part.type));
  controls.delete(tree.type);
  const types = [...controls].map((type) => `type ${type}`);
  if (tree.animations) types.push('type SceneAnimation');
  const classes = new Map(parts.flatMap(({ runtime }) => (runtime ? [[runtime, basename(runtime)]] : [])));
  const ownImports = [...classes].map(([source, type]) => `import type { ${type} } from '${depth}/${source}';`);
  const fields = parts.map(({ name, type, runtime }) => `  declare ${name}: ${runtime ? basename(runtime) : type};`);
  for (const animation in tree.animations) fields.push(`  declare ${animation}: SceneAnimation;`);
  return `/** Generated from ${scenesDir}/${path}.json. */
import { buildScene, ${[tree.type, ...types].join(', ')} } from '${depth}/engine';
${ownImports.join('\n')}

export class ${name} extends ${tree.type} {
${fields.join('\n')}

  constructor() {
    super();
    buildScene(this, '${path}');
  }
}
`;
}

const files = existsSync(scenesDir) ? sceneFiles(scenesDir) : [];
const trees = new Map<string, SceneTree>();
for (const file of files) {
  try {
    trees.set(relative(scenesDir, file).replace(/\.json$/, ''), JSON.parse(readFileSync(file, 'utf8')));
  } catch (error) {
    problems.push(`${file}: ${(error as Error).message}`);
  }
}
engine.sceneMap.add(Object.fromEntries(trees));

const written = new Set<string>();
for (const path of trees.keys()) {
  const file = join(scenesDir, `${path}.json`);
  const parts: Part[] = [];
  // Reports the engine's warnings. The engine warns if a layout names an unknown layout, node or control.
  console.warn = (warning) => problems.push(`${file}: ${warning}`);
  const tree = engine.sceneMap.get(path)!;
  check(tree, file, parts);
  const names = parts.map((part) => part.name);
  for (const name of new Set(names.filter((name, i) => names.indexOf(name) !== i)))
    problems.push(`${file}: several nodes have the "var" ${name}`);
  write(join(outDir, `${path}UI.ts`), classText(path, tree, parts));
}
for (const old of existsSync(outDir) ? readdirSync(outDir, { recursive: true, encoding: 'utf8' }) : [])
  if (old.endsWith('.ts') && !written.has(join(outDir, old))) rmSync(join(outDir, old));

/** Writes a file only if its text has changed, because other processes may be reading it. */
function write(target: string, text: string) {
  written.add(target);
  if (existsSync(target) && readFileSync(target, 'utf8') === text) return;
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, text);
}

if (problems.length) {
  console.error(problems.join('\n'));
  process.exit(1);
}
console.log(`${files.length} layouts`);
process.exit(0);
