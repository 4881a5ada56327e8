/** Tells scripts apart by their letters. */

/** Latin letters, with what all scripts share but the marks of Chinese. */
const VIETNAMESE = /^(?:(?![\u3000-\u303f\uff00-\uffef])[\p{Script=Latin}\p{Script=Inherited}\p{Script=Common}])*$/u;

export class UnicodeUtil {
  static isVnLang(text: string) {
    return VIETNAMESE.test(text);
  }
}
