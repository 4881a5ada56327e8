/** Splits text into letters, and decides where a line of mixed Chinese and Latin text may end. */

/** Finds characters that consist of several code units, such as emoji and letters with separate accents. */
const joined = /[\ud800-\udfff]|[\u0300-\u036f]|\u200d|\u20e3|[\ufe0e\ufe0f]/;
const space = /^[\t \u2000-\u200a]$/;
/** Punctuation that may not begin a line. */
const closing = /^[!%),.:;?\]}¢°·’”†‡›℃∶、。〃々〉》」』】〕〗〞︶︸﹀﹂！＂％＇），．：；？］｝～…—ー]/;
/** Punctuation that may not end a line. */
const opening = /^[$([{£¥‘“‹〈《「『【〔〖〝﹁（［｛￥]/;
/** Chinese, Japanese and Korean characters and emoji. A line may end before or after each of them. */
const wide =
  /^[\u1100-\u11ff\u2e80-\u9fff\uac00-\ud7af\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef\u2600-\u27bf]|^\p{Extended_Pictographic}|^[\ud840-\ud8ff]/u;

/** Splits a text into letters as a reader counts them: an emoji is one letter, even if it has a skin colour. */
export function letters(text: string): string[] {
  return joined.test(text) ? joinedLetters(text) : text.split('');
}

/**
 * Recognises a combined emoji as one letter. Created only when a text needs it, because creating it takes as long as
 * running all of the client's scripts at startup.
 */
let segmenter: Intl.Segmenter | undefined;

function joinedLetters(text: string) {
  // Older devices have no segmenter. They count each part of a combined emoji as a letter.
  if (typeof Intl === 'undefined' || !Intl.Segmenter) return Array.from(text);
  segmenter ??= new Intl.Segmenter();
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

export function isSpace(letter: string) {
  return space.test(letter);
}

export function mayBreak(before: string, after: string): boolean {
  if (isSpace(after)) return false;
  if (isSpace(before)) return true;
  if (closing.test(after) || opening.test(before)) return false;
  return before === '-' || wide.test(before) || wide.test(after);
}
