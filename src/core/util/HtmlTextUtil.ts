/** Pieces of markup for rich texts. Texts go in as markup: what players typed is escaped before. */
import { escapeMarkup } from '../../engine';

export class HtmlTextUtil {
  static color(text: unknown, color: string) {
    return `<font color="${color}">${text}</font>`;
  }

  static font(text: unknown, color: string, size: number) {
    return `<font color="${color}" size="${size}">${text}</font>`;
  }

  /** A picture among the words. */
  static imageSize(path: string, width: number, height: number) {
    return `<img src="${escapeMarkup(path)}" width="${width}" height="${height}"/>`;
  }

  /** Opens a block of its own for the text that follows. */
  static table() {
    return '<div align="left">';
  }

  /** With a blank behind it. */
  static blank(text: unknown) {
    return `${text}&nbsp;`;
  }

  /** With a blank before it. */
  static blankFront(text: unknown) {
    return `&nbsp;${text}`;
  }
}
