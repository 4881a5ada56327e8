/** A text with markup that fills its width, line after line. */
import { Label } from './Label';
import type { TextNode } from './TextNode';

/** What a text is drawn with where its tags say nothing. */
export type TextStyle = Pick<
  TextNode,
  | 'font'
  | 'fontSize'
  | 'color'
  | 'bold'
  | 'italic'
  | 'stroke'
  | 'strokeColor'
  | 'letterSpacing'
  | 'leading'
  | 'align'
  | 'valign'
  | 'wordWrap'
  | 'padding'
>;

export class RichText extends Label {
  constructor(html = '') {
    super();
    this.wordWrap = true;
    if (html) this.html = html;
  }

  get style(): TextStyle {
    return this;
  }

  set style(style: Partial<TextStyle>) {
    Object.assign(this, style);
  }

  get contextWidth(): number {
    return this.textWidth;
  }

  get contextHeight(): number {
    return this.textHeight;
  }
}
