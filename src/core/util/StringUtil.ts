/** Text helpers of every feature: placeholders, lengths, names, the clipboard. */
import type { Long } from './longToNumber';
import { MathUtil } from './MathUtil';
import { TextFormatUtil } from './TextFormatUtil';

export class StringUtil {
  /** Puts the values into "{0}", "{1}" and so on. */
  static format(text: string, ...values: unknown[]): string {
    return TextFormatUtil.formats(text, values);
  }

  static brief(value: Long, decimals = 1): string {
    return MathUtil.brief(value, decimals);
  }

  /** With exactly that many decimals. */
  static toFixed(value: number, decimals = 0): string {
    return value.toFixed(decimals);
  }

  /** The length in UTF-8 bytes, as the server counts names and messages. */
  static getUtf8len(text: string): number {
    let length = 0;
    for (const character of text) {
      const code = character.codePointAt(0) as number;
      length += code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
    }
    return length;
  }

  /** Whether a text holds what names may not: anything but letters and digits of any script, and the dot between names. */
  static isSpecialChar(text: string): boolean {
    return /[^\p{L}\p{M}\p{N}·]/u.test(text);
  }

  static isNullOrEmpty(text: string | null | undefined): text is null | undefined | '' {
    return !text;
  }

  static decodeJsonStr<T = any>(text: string): T {
    return JSON.parse(text);
  }

  /** Copies a text in a web page; resolves to whether it went. */
  static async toClipboard(text: string): Promise<boolean> {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copyBySelection(text);
    }
  }
}

/** Pages without the clipboard (plain HTTP, old web views) still copy what is selected. */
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
