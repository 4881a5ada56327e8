/** Helpers for labels whose text contains markup. */
import type { Label } from '../../engine';

export class ToolHtmlText {
  /** Shows markup in a label, or as plain text if it is invalid, for example because of a stray "<". */
  static setHtml(label: Label, html: string) {
    try {
      label.html = html;
    } catch {
      label.text = html;
    }
  }

  /** Fits the size of a label to its text. A label with word wrap keeps its width. */
  static updateLabelHW(label: Label) {
    if (!label.wordWrap) label.width = Number.NaN;
    label.height = Number.NaN;
  }
}
