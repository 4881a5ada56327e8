/** Makes the file for any path that the client can ask for, except atlases, data tables and layouts. */
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { bitmapFontPage, bitmapFontText, lookOf } from './bitmapFonts';
import { type Cut, fontFile, fontKey, fontLicences } from './fonts';
import { animationFile } from './frameAnimations';
import { clothingOf } from './names';
import { ownFile } from './own';
import { fileOf, originOf, paint, type Size } from './paint';
import { folderOf, skeletonFiles } from './skeletons';
import { soundFile } from './sounds';

/** Everything that decides the content of a file. A file only has to be made again if this has changed. */
export interface Origin {
  /** Source files with the code that makes the generated file. */
  sources: string[];
  /** Other values that decide the content of the generated file, such as its path. */
  told: unknown;
}

interface Maker {
  fits: RegExp;
  make: (path: string, size?: Size, scale?: number) => Buffer | Promise<Buffer | undefined>;
  origin: (path: string) => Origin;
}

const stemOf = (path: string) => path.replace(/^.*\//, '').replace(/\.\w+$/, '');
const here = (file: string) => fileURLToPath(new URL(file, import.meta.url));

const faceOf = (path: string) => (stemOf(path) === 'hky' ? 'hky' : 'fz');
const cutOf = (path: string) => (/^font\/(lean|first)\//.exec(path)?.[1] ?? 'full') as Cut;

/**
 * Returns the path of the skeleton to which a file belongs, or undefined if it isn't part of one.
 * A skeleton consists of its data and its texture, which are made together.
 */
export function skeletonPath(path: string): string | undefined {
  if (/(\.sk|\/sk\.txt)$/.test(path)) return path;
  if (!/^(effect|dress\/(new\w+|modelMale))\/.+\.png$/.test(path) || /\/\d{1,3}\.png$/.test(path)) return undefined;
  return path.endsWith('/sk.png') ? path.replace(/png$/, 'txt') : path.replace(/png$/, 'sk');
}

function skeletonOrigin(path: string): Origin {
  const folder = folderOf(path);
  const own = ownFile(`garment/${folder}`);
  return { sources: [here('skeletons.ts'), ...(own ? [own] : [])], told: [path, clothingOf(folder)] };
}

const makers: readonly Maker[] = [
  {
    fits: /^font\/.+\.ttf$/,
    make: (path) => fontFile(faceOf(path), cutOf(path)),
    origin: (path) => ({ sources: [], told: fontKey(faceOf(path), cutOf(path)) }),
  },
  {
    fits: /^font\/licences\.txt$/,
    make: () => Buffer.from(fontLicences()),
    origin: (path) => ({ sources: [], told: path }),
  },
  {
    fits: /^font\/.+\.fnt$/,
    make: (path) => Buffer.from(bitmapFontText(stemOf(path))),
    origin: (path) => ({ sources: [here('bitmapFonts.ts')], told: path }),
  },
  {
    fits: /^font\/.+\.png$/,
    make: (path) => bitmapFontPage(stemOf(path)),
    // Only the font's colour matters here, because fonts of the same colour have the same picture.
    origin: (path) => ({ sources: [here('bitmapFonts.ts')], told: lookOf(stemOf(path)) }),
  },
  { fits: /\.(mp3|ogg|wav)$/, make: soundFile, origin: (path) => ({ sources: [here('sounds.ts')], told: path }) },
  { fits: /\.ani$/, make: animationFile, origin: (path) => ({ sources: [here('frameAnimations.ts')], told: path }) },
  {
    fits: /\.jpg$/,
    make: async (path, size) => (await paint(path, size)).encode('jpeg', 88),
    origin: originOf,
  },
  {
    fits: /\.png$/,
    make: async (path, size, scale) => (await paint(path, size, scale)).encode('webp', 92),
    origin: originOf,
  },
];

/** Returns the ending that fits the content of a file. Most pictures whose path ends in ".png" are WebP files. */
export function extensionOf(path: string, content: Buffer): string {
  const isWebp = content.toString('latin1', 0, 4) === 'RIFF' && content.toString('latin1', 8, 12) === 'WEBP';
  return isWebp ? '.webp' : path.slice(path.lastIndexOf('.'));
}

/**
 * Returns the source files and values that decide the content of a file. If they change, the file is made again.
 * Returns undefined if no file can be made for this path.
 */
export function fileOrigin(path: string): Origin | undefined {
  const file = fileOf(path);
  if (file) return { sources: [], told: readFileSync(file).toString('base64') };
  return skeletonPath(path) ? skeletonOrigin(path) : makers.find(({ fits }) => fits.test(path))?.origin(path);
}

/**
 * Makes the file for a path, and files that belong to it. Returns an empty map if no file can be made for this path.
 */
export async function makeFiles(path: string, size?: Size, scale?: number): Promise<Map<string, Buffer>> {
  const file = fileOf(path);
  if (!file && skeletonPath(path)) return skeletonFiles(path);
  const maker = makers.find(({ fits }) => fits.test(path));
  const content = file ? readFileSync(file) : await maker?.make(path, size, scale);
  return new Map(content ? [[path, content]] : []);
}
