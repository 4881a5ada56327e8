/** Writes everything the client boots from: `npx tsx sandbox/assets/build.ts --out dist/res`. */
import { fork } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { catalogue } from '../art/catalogue';
import { extensionOf, makeFile } from '../art/files';
import { pictureOf } from '../art/kinds';
import { fileOf, meaningOf } from '../art/paint';
import { skeletonFiles } from '../art/skeletons';
import { writeWhole } from '../art/writeWhole';
import { packTables } from '../tables/pack';
import { type AtlasPlan, atlasKey, isPacked, packAtlas } from './atlas';
import { Cache, type Files } from './Cache';
import { readScenes, sceneFiles } from './scenes';
import { contentOf, hash, stampOf } from './stamps';
import { gather, type Wanted } from './wanted';

const root = join(dirname(fileURLToPath(import.meta.url)), '../..');
const inRoot = (...path: string[]) => join(root, ...path);

export interface BuildOptions {
  /** Where the files go. */
  out?: string;
  /** The language of the tables. */
  lang?: string;
}

/** These only choose what is painted; what they chose is part of each picture's key. */
const choosers = new Set(['catalogue.ts', 'kinds.ts', 'named.ts', 'names.ts', 'sheet.ts']);

const toolsNow = () => stampOf(['sandbox/art', 'sandbox/assets', 'sandbox/tables'].map((folder) => inRoot(folder)));

// The code as this process loaded it.
const painters = contentOf(inRoot('sandbox/art'), (file) => file.endsWith('.ts') && !choosers.has(file));
const tools = toolsNow();

/** What one run wrote, to know in the next whether anything changed and what is out of date. */
interface Record {
  stamp: string;
  files: string[];
}

let running: Promise<void> = Promise.resolve();

/** Brings the files up to date; a call while another runs waits for it. */
export function buildResources(options: BuildOptions = {}): Promise<void> {
  running = running.catch(() => {}).then(() => build(options));
  return running;
}

async function build({ out = inRoot('dist/res'), lang = 'CN' }: BuildOptions) {
  const target = resolve(out);
  const recordPath = inRoot('.cache/resources', `${hash(target)}.json`);
  const last: Record | undefined = existsSync(recordPath) ? JSON.parse(readFileSync(recordPath, 'utf8')) : undefined;
  const current = toolsNow();
  const stamp = hash([current, lang, stampOf([inRoot('scenes'), inRoot('src')])].join());
  if (last?.stamp === stamp && existsSync(join(target, 'version.json'))) return;
  // Painters or tables changed under a server that runs on: only a new process sees them.
  if (current !== tools) return buildApart(['--out', target, '--lang', lang]);

  const cache = new Cache(inRoot('.cache/assets'));
  const scenes = readScenes(inRoot('scenes'));
  const wanted = gather(scenes, inRoot('src'));
  const { atlases, single } = plan(wanted);
  const files: Files = new Map([...sceneFiles(scenes), ...tableFiles(lang)]);
  const made = await Promise.all([
    ...atlases.map((atlas) => cache.files(hash(painters + atlasKey(atlas)), () => packAtlas(atlas))),
    ...single.map((path) => cache.files(singleKey(path, wanted), () => makeSingle(path, wanted))),
  ]);
  for (const some of made) for (const [path, content] of some) files.set(path, content);
  const packed = Object.fromEntries(
    atlases.map(({ path, pictures }) => [path, pictures.map((picture) => picture.path)]),
  );
  files.set('fileconfig.json', Buffer.from(JSON.stringify(packed)));

  const written = write(target, files);
  for (const old of last?.files ?? []) if (!written.includes(old)) rmSync(join(target, old), { force: true });
  writeWhole(recordPath, JSON.stringify({ stamp, files: written } satisfies Record));
  cache.prune();
}

function buildApart(options: string[]): Promise<void> {
  return new Promise((done, fail) => {
    fork(fileURLToPath(import.meta.url), options, { stdio: 'inherit' })
      .once('error', fail)
      .once('exit', (code) => (code ? fail(new Error('the resources could not be built')) : done()));
  });
}

function tableFiles(lang: string): [string, Buffer][] {
  return [...packTables(lang)].map(([path, text]) => [path, Buffer.from(text)]);
}

/** Small pictures go into the atlas of their folder, everything else stands alone. */
function plan({ paths, sizes }: Wanted): { atlases: AtlasPlan[]; single: string[] } {
  const atlases = new Map<string, AtlasPlan>();
  const single: string[] = [];
  for (const path of [...paths].sort()) {
    const size = hasOwnSize(path) ? undefined : sizes.get(path);
    if (path.startsWith('font/') || !isPacked(path, size)) {
      single.push(path);
      continue;
    }
    const folder = path.slice(0, path.lastIndexOf('/'));
    const atlas = atlases.get(folder) ?? { path: `res/atlas/${folder}.atlas`, prefix: `${folder}/`, pictures: [] };
    atlas.pictures.push({ path, size });
    atlases.set(folder, atlas);
  }
  return { atlases: [...atlases.values()], single };
}

/** Pictures that all screens share, that stretch or hold several states are shown at many sizes. */
function hasOwnSize(path: string) {
  const { grid, states } = pictureOf(path);
  return path in catalogue || !!grid || !!states;
}

function singleKey(path: string, { sizes }: Wanted) {
  const file = fileOf(path);
  return hash(painters + JSON.stringify([path, sizes.get(path), meaningOf(path), file && hash(readFileSync(file))]));
}

async function makeSingle(path: string, { sizes }: Wanted): Promise<Files> {
  if (/(\.sk|\/sk\.txt)$/.test(path) && !fileOf(path)) return skeletonFiles(path);
  const content = await makeFile(path, hasOwnSize(path) ? undefined : sizes.get(path));
  return new Map(content ? [[path, content]] : []);
}

/** Writes each file under a name that holds its content's mark, and the list of those names; equal files are written once. */
function write(target: string, files: Files): string[] {
  const manifest: { [path: string]: string } = {};
  const byContent = new Map<string, string>();
  for (const [path, content] of [...files].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const mark = hash(content);
    const extension = extensionOf(path, content);
    const stem = path.slice(0, path.lastIndexOf('.'));
    const name = byContent.get(mark + extension) ?? `${stem}.${mark.slice(0, 6)}${extension}`;
    byContent.set(mark + extension, name);
    manifest[path] = name;
    const place = join(target, name);
    if (existsSync(place)) continue;
    writeWhole(place, content);
  }
  writeWhole(join(target, 'version.json'), JSON.stringify(manifest));
  return [...new Set(Object.values(manifest))];
}

if (process.argv[1] && resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  const option = (name: string) => process.argv[process.argv.indexOf(`--${name}`) + 1];
  const has = (name: string) => process.argv.includes(`--${name}`);
  const start = performance.now();
  await buildResources({ out: has('out') ? option('out') : undefined, lang: has('lang') ? option('lang') : undefined });
  console.log(`resources are up to date (${Math.round(performance.now() - start)} ms)`);
}
