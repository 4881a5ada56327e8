/** Sets runs of text and pictures into lines, at once and without a page. */
import type { Texture } from 'pixi.js';
import { isSpace, letters, mayBreak } from './breaks';
import { bitmapFont, measure, type TextLook } from './fonts';

export type Align = 'left' | 'center' | 'right';

/** A picture that stands in the line like a letter. */
export interface InlineImage {
  src: string;
  width: number;
  height: number;
  texture?: Texture;
  /** Its file is on the way, or couldn't be had. */
  asked?: boolean;
}

/** A stretch of one look. Line feeds in its text end lines. */
export interface TextRun {
  text: string;
  look: TextLook;
  image?: InlineImage;
  href?: string;
}

/** Runs that stand on lines of their own. */
export interface TextBlock {
  runs: TextRun[];
  align?: Align;
}

/** What was set of one run on one line. */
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
  /** The letters' ground line, from the line's top. */
  baseline: number;
}

export interface LayoutOptions {
  /** Room for lines; undefined never wraps. */
  wrapWidth?: number;
  /** Where lines are aligned in; the longest line by default. */
  frameWidth?: number;
  align: Align;
  /** Added between lines. */
  leading: number;
}

export interface TextLayout {
  lines: Line[];
  width: number;
  height: number;
}

const lineHeight = 1.2;
const DOTS = '…';
/** Chinese letters fill their square, whose middle lies this far above the ground line; capitals and digits share it. */
export const middle = 0.38;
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

/** How far a run reaches above and below the ground line: a matter of its size, so that no font moves a layout. */
function extent({ look, image }: TextRun): [number, number] {
  const height = image ? image.height : heightOf(look);
  const center = look.fontSize * middle;
  return [height / 2 + center, height / 2 - center];
}

export function heightOf(look: TextLook) {
  const font = bitmapFont(look.font);
  return font ? (font.lineHeight * look.fontSize) / font.fontSize : Math.round(look.fontSize * lineHeight);
}

/** As much of a line as there is room for, and dots for the rest. */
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

/** Letters of one run side by side make one piece; spaces at a line's end hang over it. */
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
