/** Makes small font files for the game. They leave out rare characters that the game doesn't need. */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { inflateSync } from 'node:zlib';
import { GlobalFonts } from '@napi-rs/canvas';
import { firstLetters } from '../assets/firstScreens';
import { readCached, writeCached } from './cached';

const root = join(dirname(fileURLToPath(import.meta.url)), '../..');
const cache = join(root, '.cache/fonts');
const require = createRequire(import.meta.url);

interface Face {
  family: string;
  weight: number;
  /** True if players' own texts use this font. Its files then also contain all common Chinese characters. */
  forMessages: boolean;
}

/** `fz` is a brush font for headings, `hky` is for all other texts. */
const faces: Record<string, Face> = {
  fz: { family: 'ma-shan-zheng', weight: 400, forMessages: false },
  hky: { family: 'noto-serif-sc', weight: 600, forMessages: true },
};

export const fontNames = Object.keys(faces);

/** Folders with the texts of the game. The fonts contain every letter in them, even rare ones. */
const textFolders = ['src/core/text', 'sandbox/tables', 'sandbox/samples', 'sandbox/art', 'scenes'];

/**
 * How many letters a font file contains.
 * - `first`: the letters of the screens up to the login.
 * - `lean`: the letters that players need.
 * - `full`: many more letters, so that a new text seldom needs a new file.
 */
export type Cut = 'first' | 'lean' | 'full';

/** Increase this number when you change how font files are made. Otherwise, the old files stay in the cache. */
const version = 6;

/** Milliseconds after which a process that makes a font file has probably crashed. */
const LONGEST_CUT = 60_000;

/** Returns the licences of the fonts. They have to be published together with the fonts. */
export function fontLicences(): string {
  const texts = Object.values(faces).map(({ family }) => readFileSync(join(packageOf(family), 'LICENSE'), 'utf8'));
  return texts.join('\n\n');
}

const packageOf = (family: string) => dirname(require.resolve(`@fontsource/${family}/package.json`));

let registered = false;

/** Lets canvases in Node.js use the fonts, under the names that layouts use. */
export function registerFonts() {
  if (registered) return;
  registered = true;
  for (const name of fontNames) GlobalFonts.register(fontFile(name), name);
  // `SimHei` is the default font of the client. Canvases use the font `hky` in its place.
  GlobalFonts.register(fontFile('hky'), 'SimHei');
}

/** Returns a hash that changes when the content of the font file has to change. */
export function fontKey(name: string, kind: Cut): string {
  return createHash('md5')
    .update(`${version} ${JSON.stringify(faces[name])} ${neededLetters(name, kind)}`)
    .digest('hex')
    .slice(0, 12);
}

/** Returns a font as a TrueType file. Makes the file first if the needed letters have changed. */
export function fontFile(name: string, kind: Cut = 'full'): Buffer {
  const letters = neededLetters(name, kind);
  const path = join(cache, `${name}-${kind}-${fontKey(name, kind)}.ttf`);
  // If several processes need the file at once, one of them makes it, and the others wait.
  for (;;) {
    const known = readCached(path);
    if (known) return known;
    if (!claim(`${path}.claim`)) {
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 50);
      continue;
    }
    for (const old of readdirSync(cache)) {
      if (old.startsWith(`${name}-${kind}-`) && /\.ttf(\.gz)?$/.test(old)) rmSync(join(cache, old), { force: true });
    }
    writeCached(path, cut(name, kind, new Set(Array.from(letters, (letter) => letter.codePointAt(0)!))));
    rmSync(`${path}.claim`, { force: true });
  }
}

/**
 * Creates a lock file, and returns true if this process may make the font. Replaces a very old lock file, because the
 * process that created it has crashed.
 */
function claim(file: string): boolean {
  const since = statSync(file, { throwIfNoEntry: false })?.mtimeMs;
  // The clock may have been set back since then.
  if (since && Math.abs(Date.now() - since) < LONGEST_CUT) return false;
  if (since) rmSync(file, { force: true });
  try {
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, '', { flag: 'wx' });
    return true;
  } catch {
    return false;
  }
}

function neededLetters(name: string, kind: Cut): string {
  if (kind === 'first') return [...new Set(marks + firstLetters())].sort().join('');
  const more = kind === 'full' ? simplified(0xf7) : faces[name].forMessages ? simplified(0xd7) : '';
  return [...new Set(marks + textLetters() + more)].sort().join('');
}

/** Matches comments, whose letters the fonts don't need. */
const comments = /^\s*(\/\/|\/?\*).*$|(?<=[,;{}] )\/\/.*$/gm;

let known: string | undefined;

function textLetters(): string {
  if (known !== undefined) return known;
  const letters = new Set<string>();
  for (const folder of textFolders) {
    for (const file of textFiles(join(root, folder))) {
      const code = readFileSync(file, 'utf8').replace(comments, '');
      for (const letter of code.match(/[\u0080-\uffff]/g) ?? []) letters.add(letter);
    }
  }
  known = [...letters].join('');
  return known;
}

const ascii = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index));
const marks = `${ascii}，。、；：？！“”‘’（）《》【】…—·￥％＋－×÷～「」`;

/**
 * Returns the simplified Chinese characters in the GBK encoding, from its row 0xb0 to `lastRow`. The most common ones
 * are in the rows up to 0xd7.
 */
function simplified(lastRow: number): string {
  const codes: number[] = [];
  for (let row = 0xb0; row <= lastRow; row++) for (let column = 0xa1; column <= 0xfe; column++) codes.push(row, column);
  return new TextDecoder('gbk').decode(Uint8Array.from(codes)).replace(/[^\u4e00-\u9fff]/g, '');
}

function textFiles(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(ts|json)$/.test(file))
    .map((file) => join(folder, file));
}

// ---- making font files. The npm packages split each font into about a hundred files, which are joined here

interface Glyph {
  unicode?: number[];
  compound?: boolean;
  contours?: { x: number; y: number }[][];
  xMin: number;
  xMax: number;
  leftSideBearing: number;
  advanceWidth: number;
}

/** Shortens the dash of the brush font and adds space beside it. Otherwise, the digits in "1-1" touch it. */
function loosen(dash: Glyph) {
  const [length, room] = [190, 95];
  const part = length / (dash.xMax - dash.xMin);
  for (const point of dash.contours?.flat() ?? []) point.x = Math.round(room + (point.x - dash.xMin) * part);
  Object.assign(dash, {
    xMin: room,
    leftSideBearing: room,
    xMax: room + length,
    advanceWidth: length + 2 * room,
  });
}

/** Adds space beside a digit of the brush font. Otherwise, "151" looks like one letter. */
function spread(digit: Glyph) {
  const room = 24;
  for (const point of digit.contours?.flat() ?? []) point.x += room;
  digit.xMin += room;
  digit.xMax += room;
  digit.leftSideBearing += room;
  digit.advanceWidth += 2 * room;
}

/** Lengthens the bar of the 4 in the brush font. Otherwise, "1-4" looks like "1-9". */
function lengthen(four: Glyph) {
  const [stem, more] = [390, 100];
  for (const point of four.contours?.flat() ?? []) if (point.x > stem && point.y < 460) point.x += more;
  Object.assign(four, { xMax: four.xMax + more, advanceWidth: four.advanceWidth + more });
}

/** Corrections for the hyphen and the digits of the brush font, which are hard to read in small sizes. */
const mended = [
  [/-/, loosen],
  [/4/, lengthen],
  [/\d/, spread],
] as const;

function cut(name: string, kind: Cut, letters: Set<number>): Buffer {
  const { createFont } = require('fonteditor-core') as typeof import('fonteditor-core');
  const { family, weight } = faces[name];
  const folder = packageOf(family);
  const slices: Record<string, string> = JSON.parse(readFileSync(join(folder, 'unicode.json'), 'utf8'));
  const inflate = (data: number[]) => inflateSync(Buffer.from(data)) as unknown as number[];
  const glyphs: Glyph[] = [];
  let font: ReturnType<typeof createFont> | undefined;
  for (const [slice, ranges] of Object.entries(slices).reverse()) {
    if (!holdsAny(ranges, letters)) continue;
    const file = join(folder, 'files', `${family}-${slice.replace(/[[\]]/g, '')}-${weight}-normal.woff`);
    const part = createFont(readFileSync(file), { type: 'woff', inflate });
    const drawn = part.get().glyf as Glyph[];
    // The first glyph is shown for all letters that the font doesn't have.
    if (!font) glyphs.push(drawn[0]);
    font ??= part;
    for (const glyph of drawn) {
      const unicode = glyph.unicode?.filter((code) => letters.delete(code));
      if (unicode?.length && !glyph.compound) glyphs.push({ ...glyph, unicode });
    }
  }
  for (const [letter, mend] of name === 'fz' ? mended : [])
    for (const glyph of glyphs) if (glyph.unicode?.some((code) => letter.test(String.fromCodePoint(code)))) mend(glyph);
  if (!font) throw new Error(`The package of the font ${name} contains none of the needed letters`);
  const file = font.get() as { glyf: Glyph[]; name: Record<string, string> };
  file.glyf = glyphs;
  // Each font file needs its own name. Otherwise, apps that run the game as a mini-game would confuse the fonts.
  const own = `${name}-${kind}`;
  Object.assign(file.name, { fontFamily: own, fullName: own, postScriptName: own, uniqueSubFamily: own });
  return Buffer.from(font.write({ type: 'ttf', toBuffer: true }) as Buffer);
}

function holdsAny(ranges: string, letters: Set<number>): boolean {
  return ranges.split(',').some((range) => {
    const [from, to = from] = range
      .replace(/U\+/gi, '')
      .split('-')
      .map((code) => Number.parseInt(code, 16));
    for (let code = from; code <= to; code++) if (letters.has(code)) return true;
    return false;
  });
}
