/** Shows markup in labels. */
import type { Label } from '../../engine';

export class ToolHtmlText {
  /** Markup that can't be read is shown as it stands: a tip with a stray "<" still says something. */
  static setHtml(label: Label, html: string) {
    try {
      label.html = html;
    } catch {
      label.text = html;
    }
  }

  /** Lets a label's box follow its text; one that wraps keeps its width. */
  static updateLabelHW(label: Label) {
    if (!label.wordWrap) label.width = Number.NaN;
    label.height = Number.NaN;
  }
}
