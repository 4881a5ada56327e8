/** Collects the paths of all resources that the client may load, from layouts, code and data tables. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { bitmapFontNames } from '../art/bitmapFonts';
import { catalogue } from '../art/catalogue';
import { composed, featureColumns, named } from '../art/features';
import { fontNames } from '../art/fonts';
import { atlasOfAnimation, framesOfAtlas, isFrameAtlas } from '../art/frameAnimations';
import type { Column } from '../art/looks';
import { column } from '../art/names';
import { type Size, sizeOf } from '../art/paint';
import { firstCode } from './firstScreens';
import { firstScenes } from './scenes';

/** Control in a layout. */
export interface SceneNode {
  type: string;
  props?: Record<string, unknown>;
  child?: SceneNode[];
}

export interface Wanted {
  paths: Set<string>;
  /** Largest size in which layouts show a picture, by path. Pictures without an entry have their normal size. */
  sizes: Map<string, Size>;
  /** Pictures from data tables, such as item icons. They get no atlas, because a screen shows only a few of them. */
  rows: Set<string>;
  /** Paths of files that are needed up to the login. */
  first: Set<string>;
}

/** Columns of data tables that contain names of pictures. */
const byTable: readonly Column[] = [
  ['ItemRef', 'icon', 'ui/item/*.png'],
  ['AvatarRef', 'icon', 'ui/personnel/head/*_head.png'],
  ['AvatarRef', 'avatarRefId', 'ui/item/*.png'],
  ['AvatarFrameRef', 'icon', 'ui/personnel/avatarFrame/*.png'],
  ['ChatBubbleRef', 'icon', 'ui/personnel/chatBubble/*.png'],
  ['ChatBubbleRef', 'icon', 'ui/personnel/chatBubble/*_1.png'],
  ['ChatBubbleRef', 'chatFaceRefId', 'ui/item/*.png'],
  ['ChatFaceRef', 'faceHead', 'ui/chat/chatFace/*.png'],
  ['DesignationRef', 'icon', 'ui/personnel/title/*.png'],
  ['FunctionOpenRef', 'icon', 'ui/mainItem/*.png'],
  ['FunctionOpenRef', 'icon2', 'ui/mainItem/*.png'],
  ['SponsorshipRef', 'path', '*'],
  ['SponsorshipRef', 'outPath', '*'],
  ...featureColumns,
];

const always = [
  'font/licences.txt',
  ...fontNames.flatMap((name) => [`font/${name}.ttf`, `font/first/${name}.ttf`]),
  ...bitmapFontNames.flatMap((name) => [`font/${name}.fnt`, `font/${name}.png`]),
  ...['1', '2', 'me3'].map((name) => `ui/personnel/head/${name}_head.png`),
  'dress/newModelFemale/sk.txt',
];

const isPath = /^[\w$./-]+\/[\w$./-]+\.(png|jpg|sk|ani|atlas|mp3)$/;

export function gather(scenes: Record<string, SceneNode>, sources: string): Wanted {
  const first: Wanted = { paths: new Set(pathsIn(firstCode())), sizes: new Map(), rows: new Set(), first: new Set() };
  for (const scene of Object.values(firstScenes(scenes))) lookThrough(scene, first);
  const wanted: Wanted = {
    paths: new Set([...Object.keys(catalogue), ...Object.keys(named), ...always]),
    sizes: new Map(),
    rows: new Set(),
    first: first.paths,
  };
  for (const scene of Object.values(scenes)) lookThrough(scene, wanted);
  const byCode = namedInCode(sources);
  for (const [path, parts] of composed) for (const part of parts) byCode.push(path.replaceAll('*', `${part}`));
  for (const [table, field, path] of byTable) {
    for (const value of column(table, field).flatMap((names) => names.split(','))) {
      if (value) wanted.rows.add(path.replaceAll('*', value));
    }
  }
  for (const path of [...byCode, ...wanted.rows]) {
    wanted.paths.add(path);
    // Code may also show this picture in its normal size, so the picture must not be made smaller for a layout.
    if ((wanted.sizes.get(path)?.width ?? 0) < sizeOf(path).width) wanted.sizes.delete(path);
  }
  for (const path of [...wanted.paths]) {
    const atlas = path.endsWith('.ani') ? atlasOfAnimation(path) : path;
    if (isFrameAtlas(atlas)) for (const frame of framesOfAtlas(atlas)) wanted.paths.add(frame);
    if (atlas.endsWith('.atlas')) wanted.paths.delete(atlas);
  }
  return wanted;
}

/** Controls that have a second picture for their bar. The name of this picture ends in "$bar". */
const withBar = /Slider|ProgressBar/;

function lookThrough(node: SceneNode, wanted: Wanted) {
  const { props = {}, type } = node;
  for (const own of Object.values(props.set ?? {})) lookThrough({ type, props: own }, wanted);
  for (const value of Object.values(props)) {
    if (typeof value !== 'string' || !isPath.test(value)) continue;
    wanted.paths.add(value);
    if (withBar.test(type)) wanted.paths.add(value.replace('.png', '$bar.png'));
  }
  const { skin, sizeGrid } = props;
  const [width, height] = [Number(props.width), Number(props.height)];
  if (typeof skin === 'string' && !sizeGrid && width > 0 && height > 0) {
    const known = wanted.sizes.get(skin);
    if (!known || width * height > known.width * known.height) wanted.sizes.set(skin, { width, height });
  }
  for (const child of node.child ?? []) lookThrough(child, wanted);
}

/**
 * Calls in the client's code that name a file without its folder and ending.
 * Effects may be skeletons or frame animations, so both paths are listed.
 */
const byCall: readonly [call: RegExp, paths: (name: string) => string[]][] = [
  [/playMusic(?:\(|',)\s*'([\w/-]+)'/g, (name) => [`bin/sound/music/${name}.mp3`]],
  [/play(?:Sound|SoundByCount|Voice)(?:\(|',)\s*'([\w/-]+)'/g, (name) => [`bin/sound/${name}.mp3`]],
  // Any text that looks like the name of a sound. Most of these names begin with a number.
  [/['"](\d{1,2}[a-z]{5,}[a-z\d]*)['"]/g, (name) => [`bin/sound/${name}.mp3`]],
  [
    /(?:EffectParams\.create|putAtlasEffect)\(\s*['`]([\w/-]+(?:\$\{\w+\})?)['`]/g,
    (name) => [`effect/${name}.sk`, `ani/${name}.ani`],
  ],
];

/** Returns the paths of all resources that the code loads. Calls in `byCall` contain only a part of the path. */
function namedInCode(folder: string): string[] {
  const found: string[] = [];
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
    const code = readFileSync(join(folder, file), 'utf8');
    for (const [call, paths] of byCall)
      for (const [, name] of code.matchAll(call)) found.push(...numbered(name, /\$\{\w+\}/).flatMap(paths));
    found.push(...pathsIn(code));
  }
  return found.filter((path) => isPath.test(path));
}

const pathsIn = (code: string) =>
  Array.from(code.matchAll(/['"`]([^'"`\s]+\.(?:png|jpg|sk|ani|mp3))['"`]/g)).flatMap(([, path]) =>
    numbered(path, /(?<=_0?)\$\{[^}]+\}/),
  );

/** Replaces a number that the code fills in, as in `star_${level}`, by each number from 1 to 9. */
function numbered(path: string, place: RegExp): string[] {
  return place.test(path) ? [...'123456789'].map((number) => path.replace(place, number)) : [path];
}
