/** Finds blocked words in a text and masks them with "*". Fast enough to check every chat message. */

interface Word {
  text: string;
  /** Position in the list of blocked words. */
  order: number;
}

export interface TextCheck {
  /** True if the text may be used. */
  result: boolean;
  /** The checked text, in which blocked words may be masked. */
  msg: string;
}

const EMOTICON = /#\d+#/;
const ONLY_MASK = /^\**$/;

export class WordFilter {
  /** Blocked words, grouped by their first character. */
  private readonly words = new Map<string, Word[]>();

  constructor(list: readonly string[]) {
    list.forEach((entry, order) => {
      const text = entry.toLowerCase();
      // Skips empty words, and words that consist only of "*". Because `check` replaces blocked words with "*", it
      // would find such a word again and again.
      if (ONLY_MASK.test(text)) return;
      const others = this.words.get(text[0]);
      if (others) others.push({ text, order });
      else this.words.set(text[0], [{ text, order }]);
    });
  }

  /** Masks each blocked word with "*". If the text contains a blocked word, the returned `msg` is in lower case. */
  check(text: string): TextCheck {
    // Texts with the code of an emoticon, such as #12#, aren't checked.
    if (EMOTICON.test(text)) return { result: true, msg: text };
    let masked = text.toLowerCase();
    let result = true;
    for (let hit = this.find(masked); hit; hit = this.find(masked)) {
      const { at, word } = hit;
      masked = masked.slice(0, at) + '*'.repeat(word.length) + masked.slice(at + word.length);
      result = false;
    }
    return { result, msg: result ? text : masked };
  }

  /**
   * Returns a blocked word in the text, and the position where it first appears. If the text contains several blocked
   * words, returns the one that comes first in the list of these words.
   */
  private find(text: string) {
    let found: Word | undefined;
    let at = -1;
    for (let index = 0; index < text.length; index++) {
      for (const word of this.words.get(text[index]) ?? []) {
        if (found && word.order >= found.order) break;
        if (!text.startsWith(word.text, index)) continue;
        found = word;
        at = index;
        break;
      }
    }
    return found && { at, word: found.text };
  }
}
