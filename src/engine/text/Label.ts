/** A text: plain in one look, or marked up with looks, pictures and links of its own. */
import { Point } from 'pixi.js';
import { loader } from '../assets/Loader';
import { engineHooks } from '../hooks';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import type { TextLook } from './fonts';
import { type MarkupBlock, type MarkupRun, readMarkup } from './markup';
import type { InlineImage, TextBlock, TextRun } from './TextLayout';
import { TextNode } from './TextNode';

/** Whole texts that are shown as another, wherever a label is given exactly them. */
export const textSubstitutes = new Map<string, string>();

/** How high a picture is taken to be until its file tells. */
const unknownHeight = 240;

export class Label extends TextNode {
  /** Leaves the pictures of its markup until `loadPictures` asks for them. */
  lazyPictures = false;

  private source = '';
  /** What was read from markup; null for plain text. */
  private marked: MarkupBlock[] | null = null;

  constructor(text: unknown = '') {
    super();
    if (text) this.text = text as string;
  }

  /** The text without markup. */
  get text(): string {
    if (!this.marked) return this.source;
    return this.marked.map((block) => block.runs.map((run) => run.text).join('')).join('\n');
  }

  /** Anything is taken as its text, nothing as an empty one. */
  set text(value: string) {
    const text = adapted(value);
    this.take(textSubstitutes.get(text) ?? text, null);
  }

  /** Shows what a player typed: a backslash in it is one. */
  showTyped(text: string) {
    this.take(text, null);
  }

  get html(): string {
    return this.source;
  }

  /** Throws where the markup breaks off, and then goes on showing what it showed. */
  set html(value: string) {
    const source = adapted(value);
    if (source !== this.source || !this.marked) this.take(source, readMarkup(source));
  }

  private take(source: string, marked: MarkupBlock[] | null) {
    if (this.destroyed || (source === this.source && !marked === !this.marked)) return;
    this.source = source;
    this.marked = marked;
    const runs = marked?.flatMap((block) => block.runs) ?? [];
    for (const { image } of runs) if (image && !this.lazyPictures) this.load(image);
    if (runs.some((run) => run.href)) this.on(NodeEvent.Tap, this, this.tapped);
    else if (this.listensFor(NodeEvent.Tap, this, this.tapped)) this.off(NodeEvent.Tap, this, this.tapped);
    this.textChanged();
    this.event(NodeEvent.Change);
  }

  /** The stretches of the text with the looks they are drawn in. */
  get runs(): TextRun[] {
    return this.blocks(this.look).flatMap((block) => block.runs);
  }

  protected override blocks(look: TextLook): TextBlock[] {
    if (!this.marked) return this.source ? [{ runs: [{ text: this.source, look }] }] : [];
    const run = ({ text, set, href, image }: MarkupRun) => ({ text, look: { ...look, ...set }, href, image });
    return this.marked.map(({ runs, align }) => ({ runs: runs.map(run), align }));
  }

  // ---- pictures in the text

  /** Fetches the pictures that begin above a height in the text and still wait. */
  loadPictures(above: number) {
    let isChanged = false;
    let y = 0;
    for (const line of this.layout.lines) {
      for (const { run } of line.pieces) {
        if (!run.image || run.image.texture || line.y + y > above) continue;
        if (!run.image.height) y += unknownHeight;
        this.load(run.image);
        isChanged ||= !!run.image.texture;
      }
    }
    if (isChanged) this.textChanged();
  }

  private load(image: InlineImage) {
    if (image.asked) return;
    image.asked = true;
    engineHooks.imageSet?.(image.src, this);
    const held = loader.getTexture(image.src);
    if (held) arrived(image, held);
    else loader.load(image.src, { type: 'image', complete: () => this.late(image) });
  }

  private late(image: InlineImage) {
    const texture = loader.getTexture(image.src);
    if (!texture || this.destroyed || !this.marked?.some((block) => block.runs.some((run) => run.image === image)))
      return;
    arrived(image, texture);
    this.textChanged();
  }

  // ---- links

  private tapped(event: PointerEvent) {
    const { x, y } = this.toLocal(event.global, undefined, new Point());
    const href = this.runAt(x, y)?.href;
    if (href) this.event(NodeEvent.Link, [href]);
  }
}

/** Tables write line feeds as they can: as one, or as a backslash and an n. */
function adapted(text: unknown): string {
  return String(text ?? '').replace(/\r\n?|\\n/g, '\n');
}

/** A picture without a size of its own takes that of its file. */
function arrived(image: InlineImage, texture: NonNullable<InlineImage['texture']>) {
  image.texture = texture;
  image.width ||= (image.height * texture.width) / texture.height || texture.width;
  image.height ||= (image.width * texture.height) / texture.width;
}
