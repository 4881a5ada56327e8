/** Fonts of texts: the default font, font names, bitmap fonts, and the width of texts. */
import { type BitmapFontData, bitmapFontTextParser, DOMAdapter, type Texture } from 'pixi.js';

/** Default font, size and colour of texts. */
export const textDefaults = { font: 'sans-serif', fontSize: 20, color: '#000000' };

/** Maps the name of a font in layouts and code to the font's family name on the device. */
export const fontFamilies = new Map<string, string>();

/** Font, size, colours and other style of a text, or of a part of it. */
export interface TextLook {
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  /** Width of the outline in layout pixels. 0 means no outline. */
  stroke: number;
  strokeColor: string;
  letterSpacing: number;
  underline: boolean;
  /** If empty, the underline has the colour of the text. */
  underlineColor: string;
}

const emojiFonts = '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji"';
const genericFamilies = new Set(['serif', 'sans-serif', 'monospace', 'cursive', 'system-ui']);

/** Returns the font in CSS syntax. Letters that the font lacks are drawn with the default font. */
export function cssFont({ font, fontSize, bold, italic }: TextLook) {
  const families = [...new Set([font, textDefaults.font])].map(familyOf).join(', ');
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${fontSize}px ${families}, sans-serif, ${emojiFonts}`;
}

function familyOf(font: string) {
  const family = fontFamilies.get(font) ?? font;
  return genericFamilies.has(family) ? family : `"${family.replace(/["\\]/g, '')}"`;
}

/** Font whose letters are small pictures within one large picture. */
export interface BitmapFont extends Pick<BitmapFontData, 'chars' | 'fontSize' | 'lineHeight'> {
  /** Picture that contains all letters. */
  page: Texture;
}

const bitmapFonts = new Map<string, BitmapFont>();
/** Names of fonts that texts already use, but that weren't found among the bitmap fonts. */
const missed = new Set<string>();

/** Adds a bitmap font. `description` is the content of its ".fnt" file, and `page` is the picture with its letters. */
export function addBitmapFont(name: string, description: string, page: Texture) {
  bitmapFonts.set(name, { ...bitmapFontTextParser.parse(description), page });
  // Measures and paints all texts again, but only if some already use the font, because this takes long on a phone.
  if (missed.delete(name)) fontsChanged();
}

export const hasBitmapFont = (name: string) => bitmapFonts.has(name);

export function bitmapFont(name: string): BitmapFont | undefined {
  const font = bitmapFonts.get(name);
  if (!font) missed.add(name);
  return font;
}

type Context = CanvasRenderingContext2D;
/** Canvas on which texts are measured. */
let ruler: Context | undefined;
/** Width of each measured text, by CSS font and text. */
let widths = new Map<string, Map<string, number>>();
let listening = false;

/**
 * Increases whenever a new font may have changed the width of letters. Texts that were measured before must be measured
 * again.
 */
export let fontsVersion = 0;
const listeners = new Set<() => void>();

/** Call this when a font has loaded. Updates the texts that were shown in a substitute font until then. */
export function fontsChanged() {
  fontsVersion++;
  widths = new Map();
  for (const listener of listeners) listener();
}

export function onFontsChanged(listener: () => void) {
  listeners.add(listener);
}

/**
 * Characters that are as wide as the font size in every font. They aren't measured, so their width doesn't change when
 * a font loads.
 */
const square = /[\u3000-\u30ff\u3400-\u9fff\uff01-\uff5e\uffe5]/g;

/** Returns the width of a text without letter spacing. */
export function measure(text: string, look: TextLook): number {
  const narrow = text.replace(square, '');
  const squares = (text.length - narrow.length) * look.fontSize;
  return narrow ? squares + measureNarrow(narrow, cssFont(look)) : squares;
}

/**
 * Measures a text that contains no Chinese characters. Remembers the result, because many texts contain the same
 * numbers and words.
 */
function measureNarrow(text: string, font: string): number {
  let known = widths.get(font);
  if (!known) {
    known = new Map();
    widths.set(font, known);
  }
  const width = known.get(text);
  if (width !== undefined) return width;
  if (known.size > 5000) known.clear();
  const context = rulerContext();
  context.font = font;
  const measured = context.measureText(text).width;
  known.set(text, measured);
  return measured;
}

function rulerContext(): Context {
  ruler ??= DOMAdapter.get().createCanvas(8, 8).getContext('2d') as unknown as Context;
  if (!listening) {
    listening = true;
    DOMAdapter.get().getFontFaceSet()?.addEventListener?.('loadingdone', fontsChanged);
  }
  return ruler;
}
