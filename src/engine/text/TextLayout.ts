/** Splits text into lines, and calculates the position of each line. Works without a web page. */
import type { Texture } from 'pixi.js';
import { isSpace, letters, mayBreak } from './breaks';
import { bitmapFont, measure, type TextLook } from './fonts';

export type Align = 'left' | 'center' | 'right';

/** Picture within a line of text. */
export interface InlineImage {
  src: string;
  width: number;
  height: number;
  texture?: Texture;
  /** True once the file was requested, even if it couldn't be loaded. */
  asked?: boolean;
}

/** Part of a text that has a single look: font, size, colour and so on. A line feed in it begins a new line. */
export interface TextRun {
  text: string;
  look: TextLook;
  image?: InlineImage;
  href?: string;
}

/** Paragraph, which begins on a new line. */
export interface TextBlock {
  runs: TextRun[];
  align?: Align;
}

/** Part of a `TextRun` that is on one line. */
export interface Piece {
  run: TextRun;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  x: number;
  y: number;
  width: number;
  height: number;
  /** Distance from the top of the line to the baseline, on which the letters stand. */
  baseline: number;
}

export interface LayoutOptions {
  /** Width at which lines are wrapped. If undefined, lines are never wrapped. */
  wrapWidth?: number;
  /** Width of the area in which lines are aligned. By default, this is the width of the longest line. */
  frameWidth?: number;
  align: Align;
  /** Space between two lines, in layout pixels. */
  leading: number;
}

export interface TextLayout {
  lines: Line[];
  width: number;
  height: number;
}

/** Height of a line as a multiple of its font size. */
const lineHeight = 1.2;
const DOTS = '…';
/**
 * Distance from the baseline to the middle of Chinese characters, capitals and digits, as a fraction of the font size.
 */
export const middle = 0.38;
/** Share of a line's free space that is on the left of the text, for each alignment. */
const alignment = { left: 0, center: 0.5, right: 1 };

export function layoutText(blocks: TextBlock[], options: LayoutOptions): TextLayout {
  const lines: Line[] = [];
  const aligns: Align[] = [];
  for (const block of blocks) {
    for (const pieces of breakLines(block.runs, options.wrapWidth)) {
      lines.push(toLine(pieces, block.runs[0].look));
      aligns.push(block.align ?? options.align);
    }
  }
  const width = lines.reduce((widest, line) => Math.max(widest, line.width), 0);
  const frame = options.frameWidth ?? width;
  let height = 0;
  lines.forEach((line, index) => {
    line.x = (frame - line.width) * alignment[aligns[index]];
    line.y = height + (index ? options.leading : 0);
    height = line.y + line.height;
  });
  return { lines, width, height };
}

function toLine(pieces: Piece[], look: TextLook): Line {
  let above = 0;
  let below = 0;
  let x = 0;
  for (const piece of pieces) {
    piece.x = x;
    x += piece.width;
    const [up, down] = extent(piece.run);
    above = Math.max(above, up);
    below = Math.max(below, down);
  }
  if (!pieces.length) [above, below] = extent({ text: '', look });
  const last = pieces.at(-1);
  const width = Math.max(0, last && !last.run.image ? x - last.run.look.letterSpacing : x);
  return { pieces, x: 0, y: 0, width, height: above + below, baseline: above };
}

/**
 * Returns how far a part of the text extends above and below the baseline. For vector fonts, this depends only on the
 * font size, so that lines don't move when a font loads.
 */
function extent({ look, image }: TextRun): [number, number] {
  const height = image ? image.height : heightOf(look);
  const center = look.fontSize * middle;
  return [height / 2 + center, height / 2 - center];
}

export function heightOf(look: TextLook) {
  const font = bitmapFont(look.font);
  return font ? (font.lineHeight * look.fontSize) / font.fontSize : Math.round(look.fontSize * lineHeight);
}

/** Shortens a paragraph to the given width, and adds dots at its end. Returns it unchanged if it fits. */
export function shortened(block: TextBlock, room: number): TextBlock {
  const widths = block.runs.map((run) => piece(run, run.text).width);
  let over = widths.reduce((sum, width) => sum + width, 0) - room;
  if (over <= 0) return block;
  const runs = [...block.runs];
  over += widthOf(DOTS, runs[0].look);
  while (over > 0 && runs.length) {
    const run = runs.pop()!;
    const kept = run.image ? [] : letters(run.text);
    if (run.image) over -= run.image.width;
    while (over > 0 && kept.length) over -= widthOf(kept.pop()!, run.look);
    if (kept.length) runs.push({ ...run, text: kept.join('') });
  }
  return { ...block, runs: [...runs, { text: DOTS, look: (runs.at(-1) ?? block.runs[0]).look }] };
}

interface Letter {
  text: string;
  run: TextRun;
  width: number;
}

function breakLines(runs: TextRun[], room?: number): Piece[][] {
  const lines: Piece[][] = [];
  let paragraph: TextRun[] = [];
  const end = () => {
    if (room === undefined) lines.push(paragraph.map((run) => piece(run, run.text)));
    else lines.push(...wrap(paragraph, room));
    paragraph = [];
  };
  for (const run of runs) {
    if (run.image) {
      paragraph.push(run);
      continue;
    }
    run.text.split('\n').forEach((text, index) => {
      if (index) end();
      if (text) paragraph.push(text === run.text ? run : { ...run, text });
    });
  }
  end();
  return lines;
}

function wrap(runs: TextRun[], room: number): Piece[][] {
  const whole = runs.map((run) => piece(run, run.text));
  if (whole.reduce((width, one) => width + one.width, 0) <= room) return [whole];
  const all = runs.flatMap((run) =>
    run.image
      ? [{ text: '\ufffc', run, width: run.image.width }]
      : letters(run.text).map((text) => ({ text, run, width: widthOf(text, run.look) })),
  );
  const lines: Piece[][] = [];
  let start = 0;
  // Last possible line break so far: index of the letter that would begin the next line.
  let rest = 0;
  let width = 0;
  for (let i = 0; i < all.length; i++) {
    if (i > start && (all[i].run.image || all[i - 1].run.image || mayBreak(all[i - 1].text, all[i].text))) rest = i;
    width += all[i].width;
    const hanging = all[i].run.image ? 0 : all[i].run.look.letterSpacing;
    if (width - hanging <= room + 0.01 || i === start || isSpace(all[i].text)) continue;
    const end = rest > start ? rest : i;
    lines.push(join(all, start, end));
    start = end;
    width = 0;
    for (let k = start; k <= i; k++) width += all[k].width;
  }
  lines.push(join(all, start, all.length));
  return lines;
}

/** Joins neighbouring letters that belong to the same `TextRun`. Leaves out spaces at the end of a wrapped line. */
function join(all: Letter[], start: number, end: number): Piece[] {
  let last = end;
  while (end < all.length && last > start && isSpace(all[last - 1].text)) last--;
  const pieces: Piece[] = [];
  for (let i = start; i < last; ) {
    const { run } = all[i];
    let text = '';
    for (; i < last && all[i].run === run; i++) text += all[i].text;
    pieces.push(piece(run, text));
  }
  return pieces;
}

function piece(run: TextRun, text: string): Piece {
  return { run, text, x: 0, width: run.image ? run.image.width : widthOf(text, run.look) };
}

function widthOf(text: string, look: TextLook): number {
  const spacing = look.letterSpacing ? look.letterSpacing * letters(text).length : 0;
  const font = bitmapFont(look.font);
  if (!font) return measure(text, look) + spacing;
  let width = 0;
  for (const letter of text) width += font.chars[letter]?.xAdvance ?? 0;
  return (width * look.fontSize) / font.fontSize + spacing;
}
