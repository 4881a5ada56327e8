/** Base class of all texts on the stage: font, colour, alignment, size and drawing. */
import type { Texture } from 'pixi.js';
import { Node } from '../Node';
import { stage } from '../Stage';
import { letters } from './breaks';
import { bitmapFont, fontsVersion, onFontsChanged, type TextLook, textDefaults } from './fonts';
import { overhang, paintKey, paintLines } from './paint';
import {
  type Align,
  type LayoutOptions,
  type Line,
  layoutText,
  middle,
  type Piece,
  shortened,
  type TextBlock,
  type TextLayout,
  type TextRun,
} from './TextLayout';
import './TextPipe';

export type { Align } from './TextLayout';
export type VAlign = 'top' | 'middle' | 'bottom';
/**
 * How to show a text that is too large for its box. "shrink" makes the letters smaller, "ellipsis" ends lines with
 * dots.
 */
export type Overflow = 'visible' | 'hidden' | 'scroll' | 'shrink' | 'ellipsis';

/** Rectangle that `TextPipe` draws. It contains either lines of text, or a picture from the text. */
export interface TextPart {
  x: number;
  y: number;
  width: number;
  height: number;
  /** Parts with the same key look the same, so they can share a texture. Empty for pictures. */
  key: string;
  /** Paints the lines onto a canvas that has `sharpness` pixels per layout pixel. */
  paint?: (context: CanvasRenderingContext2D, sharpness: number) => void;
  texture?: Texture;
}

const vertical = { top: 0, middle: 0.5, bottom: 1 };
/**
 * Long texts are painted in parts of about this height in layout pixels, because devices limit the size of textures.
 */
const partHeight = 800;
/**
 * Smallest font size to which words are shrunk, in layout pixels. If they still don't fit, they are cut off and end
 * with dots.
 */
const SMALLEST = 18;

export abstract class TextNode extends Node {
  override renderPipeId = 'textLines';
  /** Increases whenever the text must be drawn again. */
  version = 0;

  private readonly own: Partial<TextLook> = {};
  private options = { align: 'left' as Align, valign: 'top' as VAlign, leading: 0, wordWrap: false };
  private spill: Overflow = 'visible';
  private edge = [0, 0, 0, 0];
  private shown = Number.POSITIVE_INFINITY;
  private scrolled = { x: 0, y: 0 };
  private laid: { layout: TextLayout; fonts: number; room: number | undefined } | undefined;

  /** Returns the paragraphs of the text. `look` is the font, size and colour wherever markup doesn't set others. */
  protected abstract blocks(look: TextLook): TextBlock[];

  // ---- font and colour

  get font(): string {
    return this.own.font ?? textDefaults.font;
  }

  set font(value: string) {
    this.setLook('font', value || undefined);
  }

  get fontSize(): number {
    return this.own.fontSize ?? bitmapFont(this.font)?.fontSize ?? textDefaults.fontSize;
  }

  set fontSize(value: number) {
    this.setLook('fontSize', Number(value) || undefined);
  }

  get color(): string {
    return this.own.color ?? textDefaults.color;
  }

  set color(value: string) {
    this.setLook('color', value || undefined);
  }

  get bold(): boolean {
    return this.own.bold ?? false;
  }

  set bold(value: boolean) {
    this.setLook('bold', !!value);
  }

  get italic(): boolean {
    return this.own.italic ?? false;
  }

  set italic(value: boolean) {
    this.setLook('italic', !!value);
  }

  /** Width of the outline around each letter, in layout pixels. */
  get stroke(): number {
    return this.own.stroke ?? 0;
  }

  set stroke(value: number) {
    this.setLook('stroke', Number(value) || 0);
  }

  get strokeColor(): string {
    return this.own.strokeColor ?? '#000000';
  }

  set strokeColor(value: string) {
    this.setLook('strokeColor', value || undefined);
  }

  get letterSpacing(): number {
    return this.own.letterSpacing ?? 0;
  }

  set letterSpacing(value: number) {
    this.setLook('letterSpacing', Number(value) || 0);
  }

  get underline(): boolean {
    return this.own.underline ?? false;
  }

  set underline(value: boolean) {
    this.setLook('underline', !!value);
  }

  /** If empty, the underline has the colour of the text. */
  get underlineColor(): string {
    return this.own.underlineColor ?? '';
  }

  set underlineColor(value: string) {
    this.setLook('underlineColor', value || '');
  }

  private setLook<K extends keyof TextLook>(key: K, value: TextLook[K] | undefined) {
    if (this.own[key] === value || this.destroyed) return;
    this.own[key] = value;
    this.textChanged();
  }

  // ---- alignment and lines

  get align(): Align {
    return this.options.align;
  }

  set align(value: Align) {
    this.setOption('align', value);
  }

  get valign(): VAlign {
    return this.options.valign;
  }

  set valign(value: VAlign) {
    this.setOption('valign', value);
  }

  /** Space between two lines, in layout pixels. */
  get leading(): number {
    return this.options.leading;
  }

  set leading(value: number) {
    this.setOption('leading', Number(value) || 0);
  }

  /** If true, lines are wrapped at the width of this node. */
  get wordWrap(): boolean {
    return this.options.wordWrap;
  }

  set wordWrap(value: boolean) {
    this.setOption('wordWrap', !!value);
  }

  private setOption<K extends keyof TextNode['options']>(key: K, value: TextNode['options'][K]) {
    if (this.options[key] === value || this.destroyed) return;
    this.options[key] = value;
    this.textChanged();
  }

  /** Space between the edges of the box and the text, in layout pixels: "top,right,bottom,left". */
  get padding(): string {
    return this.edge.join(',');
  }

  set padding(value: string) {
    const [top = 0, right = top, bottom = top, left = right] = String(value).split(',').map(Number);
    this.edge = [top, right, bottom, left].map((side) => side || 0);
    this.textChanged();
  }

  get overflow(): Overflow {
    return this.spill;
  }

  set overflow(value: Overflow) {
    this.spill = value;
    this.textChanged();
  }

  /** How far the text is scrolled, in layout pixels. Only has an effect if `overflow` is "scroll". */
  get scrollY(): number {
    return this.scrolled.y;
  }

  set scrollY(value: number) {
    this.scrolled.y = Math.max(0, Math.min(value, this.maxScrollY));
    this.redraw();
  }

  get maxScrollY(): number {
    return Math.max(0, this.textHeight - this.innerHeight);
  }

  // ---- size

  /** Width of the longest line. */
  get textWidth(): number {
    return this.layout.width;
  }

  get textHeight(): number {
    return this.layout.height;
  }

  protected override contentWidth() {
    return Math.ceil(this.textWidth) + this.edge[1] + this.edge[3];
  }

  protected override contentHeight() {
    return Math.ceil(this.textHeight) + this.edge[0] + this.edge[2];
  }

  private get innerWidth() {
    return this.width - this.edge[1] - this.edge[3];
  }

  private get innerHeight() {
    return this.height - this.edge[0] - this.edge[2];
  }

  get look(): TextLook {
    const { font, fontSize, color, bold, italic, stroke, strokeColor, letterSpacing, underline, underlineColor } = this;
    return { font, fontSize, color, bold, italic, stroke, strokeColor, letterSpacing, underline, underlineColor };
  }

  /** Lines of the text with their positions. They are calculated again if the text, its width or a font has changed. */
  protected get layout(): TextLayout {
    const room = this.hasWidth ? this.innerWidth : undefined;
    if (this.laid && this.laid.fonts === fontsVersion && this.laid.room === room) return this.laid.layout;
    const layout = this.measured(room);
    this.laid = { layout, fonts: fontsVersion, room };
    return layout;
  }

  private measured(room: number | undefined): TextLayout {
    if (this.destroyed) return { lines: [], width: 0, height: 0 };
    const { align, leading, wordWrap } = this.options;
    const options = { wrapWidth: wordWrap ? room : undefined, frameWidth: room, align, leading };
    const whole = this.blocks(this.look);
    const blocks = this.spill === 'ellipsis' && room ? whole.map((block) => shortened(block, room)) : whole;
    const layout = layoutText(blocks, options);
    return this.spill === 'shrink' ? this.shrunk(blocks, options, layout) : layout;
  }

  /**
   * Makes the letters smaller until the text fits its box. If words would become too small to read, shortens them with
   * dots instead. Never shortens numbers.
   */
  private shrunk(blocks: TextBlock[], options: LayoutOptions, layout: TextLayout): TextLayout {
    const width = this.hasWidth ? this.innerWidth : Number.POSITIVE_INFINITY;
    const height = this.hasHeight ? this.innerHeight : Number.POSITIVE_INFINITY;
    let factor = 1;
    while ((layout.width > width || layout.height > height) && factor > 0.2) {
      // Smaller letters also change where lines are wrapped, so shrink wrapped texts in small steps.
      factor *= options.wrapWidth ? 0.95 : Math.min(0.98, width / layout.width, height / layout.height);
      layout = layoutText(scaled(blocks, factor), options);
    }
    if (factor === 1 || options.wrapWidth || this.fontSize * factor >= SMALLEST || !blocks.every(isWords))
      return layout;
    const readable = scaled(blocks, Math.min(1, SMALLEST / this.fontSize));
    const dotted = layoutText(
      readable.map((block) => shortened(block, width)),
      options,
    );
    return dotted.height > height ? layout : dotted;
  }

  // ---- redrawing, and text at a position

  /** Call this when the text or its look has changed. */
  protected textChanged() {
    if (this.destroyed) return;
    this.laid = undefined;
    if (this.hasWidth && this.hasHeight) this.redraw();
    else this.sizeChanged();
  }

  protected override onResize() {
    this.redraw();
  }

  protected redraw() {
    this.version++;
    this.onViewUpdate();
  }

  /** Returns the part of the text that is at this position in the box. */
  protected runAt(x: number, y: number): TextRun | undefined {
    const origin = this.textOrigin;
    const line = this.layout.lines.find(({ y: top, height }) => y >= origin.y + top && y < origin.y + top + height);
    const at = x - origin.x - (line?.x ?? 0);
    return line?.pieces.find((piece) => at >= piece.x && at < piece.x + piece.width)?.run;
  }

  // ---- drawing

  /** Position of the first line in the box. */
  protected get textOrigin() {
    const [top, , , left] = this.edge;
    const free = this.hasHeight ? this.innerHeight - this.textHeight : 0;
    const y = free < 0 && this.spill === 'scroll' ? -this.scrolled.y : free * vertical[this.options.valign];
    return { x: left, y: top + y };
  }

  /** Text and area of each line in the box. `npm run shot` uses them to check that all texts can be read. */
  get lineAreas() {
    const { x, y } = this.textOrigin;
    return this.layout.lines.flatMap(({ pieces, x: left, y: top, width, baseline }) => {
      const size = Math.max(0, ...pieces.map(({ run }) => (run.image ? 0 : run.look.fontSize)));
      if (!size) return [];
      const words = pieces.map(({ text }) => text).join('');
      return [{ words, x: x + left, y: y + top + baseline - size * (middle + 0.5), width, height: size }];
    });
  }

  /** How many letters are visible. Space is kept for the hidden letters, so that a text can appear letter by letter. */
  get lettersShown(): number {
    return this.shown;
  }

  set lettersShown(value: number) {
    if (this.shown === value) return;
    this.shown = value;
    this.redraw();
  }

  /** Returns the rectangles that `TextPipe` draws. */
  parts(): TextPart[] {
    const lines =
      this.shown === Number.POSITIVE_INFINITY ? this.layout.lines : beginning(this.layout.lines, this.shown);
    return [...this.pictures(lines), ...this.paintings(lines)];
  }

  private pictures(lines: Line[]): TextPart[] {
    const { x, y } = this.textOrigin;
    const parts: TextPart[] = [];
    for (const line of lines) {
      for (const { run, x: left } of line.pieces) {
        if (!run.image?.texture) continue;
        const { width, height, texture } = run.image;
        const top = line.y + line.baseline - run.look.fontSize * middle - height / 2;
        const part = { x: x + line.x + left, y: y + top, width, height, texture, key: '' };
        if (!this.clips || (part.y >= 0 && part.y + height <= this.height)) parts.push(part);
      }
    }
    return parts;
  }

  private get clips() {
    return this.spill === 'hidden' || this.spill === 'scroll';
  }

  private paintings(lines: Line[]): TextPart[] {
    const parts: TextPart[] = [];
    for (let start = 0; start < lines.length; ) {
      let end = start + 1;
      while (end < lines.length && lines[end].y + lines[end].height - lines[start].y < partHeight) end++;
      const part = this.partOf(lines.slice(start, end));
      if (part) parts.push(part);
      start = end;
    }
    return parts;
  }

  private partOf(lines: Line[]): TextPart | undefined {
    if (!lines.some((line) => line.pieces.some((piece) => !piece.run.image && piece.text.trim()))) return undefined;
    const reach = overhang(lines);
    const { x, y } = this.textOrigin;
    const left = Math.min(...lines.map((line) => line.x));
    const right = Math.max(...lines.map((line) => line.x + line.width));
    const last = lines[lines.length - 1];
    const box = { x: left - reach, y: lines[0].y - reach, right: right + reach, bottom: last.y + last.height + reach };
    if (this.clips) {
      // Cuts off the text at the padding, because other controls may lie over the padding. `reach` leaves room for the
      // outlines of letters at the edge.
      const [top, right, bottom, left] = this.edge.map((side) => Math.max(0, side - reach));
      box.x = Math.max(box.x, left - x);
      box.y = Math.max(box.y, top - y);
      box.right = Math.min(box.right, this.width - right - x);
      box.bottom = Math.min(box.bottom, this.height - bottom - y);
      if (box.right <= box.x || box.bottom <= box.y) return undefined;
    }
    return {
      x: x + box.x,
      y: y + box.y,
      width: box.right - box.x,
      height: box.bottom - box.y,
      key: `${lines[0].x - box.x},${lines[0].y - box.y}|${paintKey(lines)}`,
      paint: (context, sharpness) => paintLines(context, lines, -box.x, -box.y, sharpness),
    };
  }
}

/** Returns the lines with only the first `count` letters of the text. A picture counts as one letter. */
function beginning(lines: Line[], count: number): Line[] {
  let left = Math.floor(count);
  return lines.map((line) => {
    const pieces: Piece[] = [];
    for (const piece of line.pieces) {
      if (left <= 0) break;
      const all = piece.run.image ? [piece.text] : letters(piece.text);
      pieces.push(left < all.length ? { ...piece, text: all.slice(0, left).join('') } : piece);
      left -= all.length;
    }
    return { ...line, pieces };
  });
}

/**
 * Returns true if a paragraph may be cut off and end with dots: it contains no picture, and no digit among its last six
 * characters.
 */
const isWords = ({ runs }: TextBlock) =>
  runs.every(({ image }) => !image) && !/\d\D{0,5}$/.test(runs.map(({ text }) => text).join(''));

function scaled(blocks: TextBlock[], factor: number): TextBlock[] {
  const scale = (run: TextRun): TextRun => {
    const { look, image } = run;
    const { fontSize, stroke, letterSpacing } = look;
    return {
      ...run,
      look: { ...look, fontSize: fontSize * factor, stroke: stroke * factor, letterSpacing: letterSpacing * factor },
      image: image && { ...image, width: image.width * factor, height: image.height * factor },
    };
  };
  return blocks.map((block) => ({ ...block, runs: block.runs.map(scale) }));
}

/**
 * Updates all texts on the stage when a font has loaded. Texts that aren't on the stage are updated when their size is
 * needed again.
 */
onFontsChanged(() => {
  const visit = (node: Node) => {
    if (node instanceof TextNode) (node as unknown as { textChanged(): void }).textChanged();
    for (const child of node.children) visit(child);
  };
  visit(stage);
});
