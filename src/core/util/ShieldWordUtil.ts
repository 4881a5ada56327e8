/** Reads shielded words, which lie scrambled in their table file so that nobody comes upon them by opening it. */
const KEY = 0x5a3c;

export class ShieldWordUtil {
  /** Four hexadecimal digits stand for a character. */
  static decrypt(entry: string): string {
    return entry.replace(/[0-9a-f]{4}/g, (digits) => String.fromCharCode(Number.parseInt(digits, 16) ^ KEY));
  }
}
