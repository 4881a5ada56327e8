/** Helpers for texts: placeholders, lengths, names and the clipboard. */
import type { Long } from './longToNumber';
import { MathUtil } from './MathUtil';
import { TextFormatUtil } from './TextFormatUtil';

export class StringUtil {
  /** Replaces "{0}", "{1}" and so on with the values. */
  static format(text: string, ...values: unknown[]): string {
    return TextFormatUtil.formats(text, values);
  }

  static brief(value: Long, decimals = 1): string {
    return MathUtil.brief(value, decimals);
  }

  /** Formats a number with exactly `decimals` decimals. */
  static toFixed(value: number, decimals = 0): string {
    return value.toFixed(decimals);
  }

  /**
   * Returns the length in UTF-8 bytes, because the server limits the bytes of names and messages, not their characters.
   */
  static getUtf8len(text: string): number {
    let length = 0;
    for (const character of text) {
      const code = character.codePointAt(0) as number;
      length += code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
    }
    return length;
  }

  /** Returns true if the text can't be a name, because it contains other characters than letters, digits and "·". */
  static isSpecialChar(text: string): boolean {
    return /[^\p{L}\p{M}\p{N}·]/u.test(text);
  }

  static isNullOrEmpty(text: string | null | undefined): text is null | undefined | '' {
    return !text;
  }

  static decodeJsonStr<T = any>(text: string): T {
    return JSON.parse(text);
  }

  /** Copies a text to the clipboard. Resolves to true if it has been copied. */
  static async toClipboard(text: string): Promise<boolean> {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copyBySelection(text);
    }
  }
}

/**
 * Copies a text by selecting it. Pages on plain HTTP and old web views need this, because they have no clipboard API.
 */
function copyBySelection(text: string): boolean {
  const page = globalThis.document;
  if (!page?.body || !page.execCommand) return false;
  const area = page.createElement('textarea');
  area.value = text;
  area.style.position = 'fixed';
  area.style.opacity = '0';
  page.body.appendChild(area);
  area.select();
  try {
    return page.execCommand('copy');
  } catch {
    return false;
  } finally {
    area.remove();
  }
}
