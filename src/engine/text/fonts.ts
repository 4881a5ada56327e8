/** The fonts that texts are drawn with: their defaults, their family names and how wide their letters run. */
import { type BitmapFontData, bitmapFontTextParser, DOMAdapter, type Texture } from 'pixi.js';

/** What a text looks like where nothing else is set. */
export const textDefaults = { font: 'sans-serif', fontSize: 20, color: '#000000' };

/** Font name as scenes and code write it, to the family under which the host knows it. */
export const fontFamilies = new Map<string, string>();

/** How a stretch of text is drawn. */
export interface TextLook {
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  /** Width of the outline; 0 draws none. */
  stroke: number;
  strokeColor: string;
  letterSpacing: number;
  underline: boolean;
  /** Empty: that of the text. */
  underlineColor: string;
}

const emojiFonts = '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji"';
const genericFamilies = new Set(['serif', 'sans-serif', 'monospace', 'cursive', 'system-ui']);

/** Letters that a font lacks come from the one that most texts are set in. */
export function cssFont({ font, fontSize, bold, italic }: TextLook) {
  const families = [...new Set([font, textDefaults.font])].map(familyOf).join(', ');
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${fontSize}px ${families}, sans-serif, ${emojiFonts}`;
}

function familyOf(font: string) {
  const family = fontFamilies.get(font) ?? font;
  return genericFamilies.has(family) ? family : `"${family.replace(/["\\]/g, '')}"`;
}

/** A font whose letters are cut out of a picture. */
export interface BitmapFont extends Pick<BitmapFontData, 'chars' | 'fontSize' | 'lineHeight'> {
  page: Texture;
}

const bitmapFonts = new Map<string, BitmapFont>();
/** Names of fonts that texts have asked for although no bitmap font of that name was loaded. */
const missed = new Set<string>();

/** Makes a bitmap font known by a name: its description in the text format, and its page. */
export function addBitmapFont(name: string, description: string, page: Texture) {
  bitmapFonts.set(name, { ...bitmapFontTextParser.parse(description), page });
  // All texts are measured and painted again, which takes long on a phone.
  if (missed.delete(name)) fontsChanged();
}

export const hasBitmapFont = (name: string) => bitmapFonts.has(name);

export function bitmapFont(name: string): BitmapFont | undefined {
  const font = bitmapFonts.get(name);
  if (!font) missed.add(name);
  return font;
}

type Context = CanvasRenderingContext2D;
let ruler: Context | undefined;
let widths = new Map<string, Map<string, number>>();
let listening = false;

/** Counts up whenever letters may have changed their widths; texts measured before must be measured again. */
export let fontsVersion = 0;
const listeners = new Set<() => void>();

/** To be called when a font arrived that texts may already be using. */
export function fontsChanged() {
  fontsVersion++;
  widths = new Map();
  for (const listener of listeners) listener();
}

export function onFontsChanged(listener: () => void) {
  listeners.add(listener);
}

/** These fill their square in every font; counting them keeps a layout the same before its font is in. */
const square = /[\u3000-\u30ff\u3400-\u9fff\uff01-\uff5e\uffe5]/g;

/** The width of a string, without letter spacing; remembered, as texts share most of what is not Chinese. */
export function measure(text: string, look: TextLook): number {
  const narrow = text.replace(square, '');
  const squares = (text.length - narrow.length) * look.fontSize;
  return narrow ? squares + measureNarrow(narrow, cssFont(look)) : squares;
}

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
