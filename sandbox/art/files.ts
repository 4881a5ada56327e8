/** Makes the file of any path that the client may ask for and that is no atlas, table or scene. */
import { readFileSync } from 'node:fs';
import { bitmapFontPage, bitmapFontText } from './bitmapFonts';
import { fontFile, fontLicences } from './fonts';
import { animationFile } from './frameAnimations';
import { fileOf, paint, type Size } from './paint';
import { skeletonFiles } from './skeletons';
import { soundFile } from './sounds';

const stemOf = (path: string) => path.replace(/^.*\//, '').replace(/\.\w+$/, '');

/** A skeleton's texture lies beside it under its name. */
const skeletonOfTexture = (path: string) =>
  path.endsWith('/sk.png') ? path.replace(/png$/, 'txt') : path.replace(/png$/, 'sk');

const makers: readonly [path: RegExp, make: (path: string, size?: Size) => Buffer | Promise<Buffer | undefined>][] = [
  [/^font\/.+\.ttf$/, (path) => fontFile(stemOf(path) === 'hky' ? 'hky' : 'fz')],
  [/^font\/licences\.txt$/, () => Buffer.from(fontLicences())],
  [/^font\/.+\.fnt$/, (path) => Buffer.from(bitmapFontText(stemOf(path)))],
  [/^font\/.+\.png$/, (path) => bitmapFontPage(stemOf(path))],
  [/\.(mp3|ogg|wav)$/, soundFile],
  [/\.ani$/, animationFile],
  [/(\.sk|\/sk\.txt)$/, async (path) => (await skeletonFiles(path)).get(path)],
  [
    /^(effect|dress\/(new\w+|modelMale))\/.+\.png$/,
    async (path) => (await skeletonFiles(skeletonOfTexture(path))).get(path),
  ],
  [/\.jpg$/, (path, size) => paint(path, size).encode('jpeg', 88)],
  [/\.png$/, (path, size) => paint(path, size).encode('webp', 92)],
];

/** How the type of a file shows in its first bytes; pictures asked for as ".png" may come in a type that packs better. */
export function extensionOf(path: string, content: Buffer): string {
  const isWebp = content.toString('latin1', 0, 4) === 'RIFF' && content.toString('latin1', 8, 12) === 'WEBP';
  return isWebp ? '.webp' : path.slice(path.lastIndexOf('.'));
}

/** The file's content; undefined for paths that mean nothing. Pictures may be given the size that they are shown at. */
export async function makeFile(path: string, size?: Size): Promise<Buffer | undefined> {
  const file = fileOf(path);
  if (file) return readFileSync(file);
  return makers.find(([fits]) => fits.test(path))?.[1](path, size);
}
