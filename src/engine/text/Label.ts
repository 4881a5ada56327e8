/** A text in one look. */
import { NodeEvent } from '../NodeEvent';
import type { TextLook } from './fonts';
import type { TextBlock } from './TextLayout';
import { TextNode } from './TextNode';

export class Label extends TextNode {
  private content = '';

  constructor(text: unknown = '') {
    super();
    this.text = text as string;
  }

  get text(): string {
    return this.content;
  }

  /** Anything is taken as its text, nothing as an empty one. */
  set text(value: string) {
    const text = String(value ?? '').replace(/\r\n?/g, '\n');
    if (this.destroyed || text === this.content) return;
    this.content = text;
    this.textChanged();
    this.event(NodeEvent.Change);
  }

  protected override blocks(look: TextLook): TextBlock[] {
    return this.content ? [{ runs: [{ text: this.content, look }] }] : [];
  }
}
