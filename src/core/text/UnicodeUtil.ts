/** Checks whether a text can be Vietnamese, which is written in Latin letters. */

/** Matches texts in Latin letters. Digits, spaces and punctuation are allowed, except Chinese punctuation. */
const VIETNAMESE = /^(?:(?![\u3000-\u303f\uff00-\uffef])[\p{Script=Latin}\p{Script=Inherited}\p{Script=Common}])*$/u;

export class UnicodeUtil {
  static isVnLang(text: string) {
    return VIETNAMESE.test(text);
  }
}
