/** Paints lines of text onto a canvas. */
import { letters } from './breaks';
import { bitmapFont, cssFont, type TextLook } from './fonts';
import { heightOf, type Line, middle, type Piece } from './TextLayout';

type Context = CanvasRenderingContext2D;

/** Returns how far letters and their outlines may extend beyond the area of their lines, in layout pixels. */
export function overhang(lines: Line[]): number {
  let reach = 0;
  for (const { pieces } of lines)
    for (const { run } of pieces) reach = Math.max(reach, run.look.fontSize * 0.2 + run.look.stroke / 2);
  return Math.ceil(reach);
}

/**
 * Returns a key for these lines. If two groups of lines have the same key, they look the same when they are painted.
 */
export function paintKey(lines: Line[]): string {
  let key = '';
  const { x, y } = lines[0];
  for (const line of lines) {
    key += `${line.x - x},${line.y - y + line.baseline};`;
    for (const piece of line.pieces) if (!piece.run.image) key += `${piece.x}${lookKey(piece.run.look)}${piece.text}\n`;
  }
  return key;
}

function lookKey(look: TextLook) {
  const line = look.underline ? look.underlineColor || '_' : '';
  const stroke = look.stroke ? look.stroke + look.strokeColor : '';
  return `|${cssFont(look)}|${look.color}|${stroke}|${look.letterSpacing}|${line}|`;
}

/**
 * Paints all outlines before the letters, so that no outline covers the letter beside it. Puts baselines on whole
 * pixels, because small letters would be blurred otherwise.
 */
export function paintLines(context: Context, lines: Line[], left: number, top: number, sharpness: number) {
  context.textBaseline = 'alphabetic';
  context.lineJoin = 'round';
  for (const paint of [paintOutline, paintFill]) {
    for (const line of lines) {
      const y = Math.round((top + line.y + line.baseline) * sharpness) / sharpness;
      for (const piece of line.pieces) if (!piece.run.image) paint(context, piece, left + line.x + piece.x, y);
    }
  }
}

function paintOutline(context: Context, piece: Piece, x: number, y: number) {
  const { look } = piece.run;
  if (!look.stroke || bitmapFont(look.font)) return;
  context.font = cssFont(look);
  context.lineWidth = look.stroke;
  context.strokeStyle = look.strokeColor;
  eachSpaced(context, piece, x, (text, at) => context.strokeText(text, at, y));
}

function paintFill(context: Context, piece: Piece, x: number, y: number) {
  const { look } = piece.run;
  if (bitmapFont(look.font)) return paintBitmaps(context, piece, x, y);
  context.font = cssFont(look);
  context.fillStyle = look.color;
  eachSpaced(context, piece, x, (text, at) => context.fillText(text, at, y));
  if (!look.underline) return;
  context.fillStyle = look.underlineColor || look.color;
  context.fillRect(x, y + look.fontSize * 0.14, piece.width - look.letterSpacing, Math.max(1, look.fontSize / 16));
}

/** Draws a text letter by letter if it has letter spacing, otherwise all at once. */
function eachSpaced(context: Context, piece: Piece, x: number, draw: (text: string, x: number) => void) {
  const { letterSpacing } = piece.run.look;
  if (!letterSpacing) return draw(piece.text, x);
  for (const letter of letters(piece.text)) {
    draw(letter, x);
    x += context.measureText(letter).width + letterSpacing;
  }
}

function paintBitmaps(context: Context, piece: Piece, x: number, y: number) {
  const { look } = piece.run;
  const font = bitmapFont(look.font);
  if (!font) return;
  const { frame, source } = font.page;
  const scale = look.fontSize / font.fontSize;
  const sharp = source.resolution;
  const top = y - heightOf(look) / 2 - look.fontSize * middle;
  for (const letter of piece.text) {
    const glyph = font.chars[letter];
    if (!glyph) continue;
    const { width, height } = glyph;
    if (width && height && source.resource) {
      context.drawImage(
        source.resource,
        (frame.x + glyph.x) * sharp,
        (frame.y + glyph.y) * sharp,
        width * sharp,
        height * sharp,
        x + glyph.xOffset * scale,
        top + glyph.yOffset * scale,
        width * scale,
        height * scale,
      );
    }
    x += glyph.xAdvance * scale + look.letterSpacing;
  }
}
