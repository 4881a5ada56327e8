/**
 * Decodes the list of blocked words with `KEY`. The words are scrambled in their file, so that nobody who opens the
 * file has to read them.
 */
const KEY = 0x5a3c;

export class ShieldWordUtil {
  /** Decodes a word in which each character is written as four hexadecimal digits. */
  static decrypt(entry: string): string {
    return entry.replace(/[0-9a-f]{4}/g, (digits) => String.fromCharCode(Number.parseInt(digits, 16) ^ KEY));
  }
}
