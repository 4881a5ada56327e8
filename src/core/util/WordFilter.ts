/** Finds and masks listed words in a text, fast enough to run at every message. */
interface Word {
  text: string;
  order: number;
}

export interface TextCheck {
  /** Whether the text may be used. */
  result: boolean;
  /** The text to use or to show. */
  msg: string;
}

const EMOTICON = /#\d+#/;
const ONLY_MASK = /^\**$/;

export class WordFilter {
  /** Words by their first character, in the order of the list. */
  private readonly words = new Map<string, Word[]>();

  constructor(list: readonly string[]) {
    list.forEach((entry, order) => {
      const text = entry.toLowerCase();
      // Masking a mask would never end.
      if (ONLY_MASK.test(text)) return;
      const others = this.words.get(text[0]);
      if (others) others.push({ text, order });
      else this.words.set(text[0], [{ text, order }]);
    });
  }

  /** A clean text passes as it is; in another every listed word becomes as many "*", the rest lower case. */
  check(text: string): TextCheck {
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

  /** The first place of the word that stands first in the list. */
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
