/** Control that shows text with markup. Wraps lines that are wider than the control. */
import { Label } from './Label';
import type { TextNode } from './TextNode';

/** Properties that apply to the whole text, unless its markup sets others. */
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
