/** Coloured words, and the texts that operators write in their editor. */
import { escapeMarkup, type Label } from '../../engine';
import { HtmlTextUtil } from './HtmlTextUtil';

export class HtmlUtil {
  static color(text: unknown, color: string) {
    return HtmlTextUtil.color(text, color);
  }

  /** Lays an editor's text out at a width; one that can't be read shows the error text instead. */
  static dealEditorContent(element: Label, content: string, width: number, errorText: string) {
    element.wordWrap = true;
    element.width = width;
    element.height = Number.NaN;
    try {
      element.html = content;
    } catch {
      element.html = escapeMarkup(errorText);
    }
  }
}
