/** Shows markup in labels. */
import type { Label } from '../../engine';

export class ToolHtmlText {
  static setHtml(label: Label, html: string) {
    label.html = html;
  }

  /** Lets a label's box follow its text; one that wraps keeps its width. */
  static updateLabelHW(label: Label) {
    if (!label.wordWrap) label.width = Number.NaN;
    label.height = Number.NaN;
  }
}
