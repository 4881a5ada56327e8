/** Checks in which script a text is written. */

/** Matches texts of Latin letters. Digits, spaces and punctuation are allowed, except Chinese punctuation. */
const VIETNAMESE = /^(?:(?![\u3000-\u303f\uff00-\uffef])[\p{Script=Latin}\p{Script=Inherited}\p{Script=Common}])*$/u;

export class UnicodeUtil {
  static isVnLang(text: string) {
    return VIETNAMESE.test(text);
  }
}
