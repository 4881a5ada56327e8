/** Helpers for labels with coloured texts, or with texts that the operator wrote in an HTML editor. */
import { escapeMarkup, type Label } from '../../engine';
import { HtmlTextUtil } from './HtmlTextUtil';

export class HtmlUtil {
  static color(text: unknown, color: string) {
    return HtmlTextUtil.color(text, color);
  }

  /**
   * Shows a text from the operator's HTML editor in a label. If its markup is invalid, shows the error text instead.
   */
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
