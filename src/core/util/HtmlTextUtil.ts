/**
 * Builds markup for labels. Texts are inserted unchanged, so texts from players must go through `escapeMarkup` first.
 */
import { escapeMarkup } from '../../engine';

export class HtmlTextUtil {
  static color(text: unknown, color: string) {
    return `<font color="${color}">${text}</font>`;
  }

  static font(text: unknown, color: string, size: number) {
    return `<font color="${color}" size="${size}">${text}</font>`;
  }

  /** Returns markup for a picture inside a text. */
  static imageSize(path: string, width: number, height: number) {
    return `<img src="${escapeMarkup(path)}" width="${width}" height="${height}"/>`;
  }

  /** Returns markup after which the text continues on a new line. */
  static table() {
    return '<div align="left">';
  }

  /** Adds a space after the text. */
  static blank(text: unknown) {
    return `${text}&nbsp;`;
  }

  /** Adds a space before the text. */
  static blankFront(text: unknown) {
    return `&nbsp;${text}`;
  }
}
