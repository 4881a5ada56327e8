/** Text on the stage. It is either plain, or has markup with fonts, colours, pictures and links. */
import { Point } from 'pixi.js';
import { loader } from '../assets/Loader';
import { engineHooks } from '../hooks';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import type { TextLook } from './fonts';
import { type MarkupBlock, type MarkupRun, readMarkup } from './markup';
import type { InlineImage, TextBlock, TextRun } from './TextLayout';
import { TextNode } from './TextNode';

/** If the whole text of a label is a key in this map, the label shows the value instead. */
export const textSubstitutes = new Map<string, string>();

/** Assumed height of a picture whose file hasn't loaded yet, in layout pixels. */
const unknownHeight = 240;

export class Label extends TextNode {
  /** If true, pictures in the text load only when `loadPictures` is called. */
  lazyPictures = false;

  private source = '';
  /** Parsed markup. Null if the text is plain. */
  private marked: MarkupBlock[] | null = null;

  constructor(text: unknown = '') {
    super();
    if (text) this.text = text as string;
  }

  /** Text without its markup. */
  get text(): string {
    if (!this.marked) return this.source;
    return this.marked.map((block) => block.runs.map((run) => run.text).join('')).join('\n');
  }

  /** Accepts any value: null and undefined become an empty text. */
  set text(value: string) {
    const text = adapted(value);
    this.take(textSubstitutes.get(text) ?? text, null);
  }

  /** Shows a text exactly as a player has typed it. The `text` property would replace a backslash followed by "n". */
  showTyped(text: string) {
    this.take(text, null);
  }

  get html(): string {
    return this.source;
  }

  /** Sets a text with markup. If a tag is incomplete, throws an error and keeps the old text. */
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

  /** Parts of the text, each with a single font, size and colour. */
  get runs(): TextRun[] {
    return this.blocks(this.look).flatMap((block) => block.runs);
  }

  protected override blocks(look: TextLook): TextBlock[] {
    if (!this.marked) return this.source ? [{ runs: [{ text: this.source, look }] }] : [];
    const run = ({ text, set, href, image }: MarkupRun) => ({ text, look: { ...look, ...set }, href, image });
    return this.marked.map(({ runs, align }) => ({ runs: runs.map(run), align }));
  }

  // ---- pictures in the text

  /** Loads all pictures in the text down to this y position, unless they were requested before. */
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

  /** Called when the file of a picture has loaded or failed to load. */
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

/** Converts a value to text. Data tables may write a line feed as a backslash and "n", which is replaced here. */
function adapted(text: unknown): string {
  return String(text ?? '').replace(/\r\n?|\\n/g, '\n');
}

/** Stores the texture of a picture. If the markup doesn't set the width or height, takes them from the texture. */
function arrived(image: InlineImage, texture: NonNullable<InlineImage['texture']>) {
  image.texture = texture;
  image.width ||= (image.height * texture.width) / texture.height || texture.width;
  image.height ||= (image.width * texture.height) / texture.width;
}
