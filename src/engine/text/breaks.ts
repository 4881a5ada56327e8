/** Where a line of mixed Chinese and Latin text may end. */

const joined = /[\ud800-\udfff]|[\u0300-\u036f]|\u200d|\u20e3|[\ufe0e\ufe0f]/;
const space = /^[\t \u2000-\u200a]$/;
/** Never begins a line. */
const closing = /^[!%),.:;?\]}¢°·’”†‡›℃∶、。〃々〉》」』】〕〗〞︶︸﹀﹂！＂％＇），．：；？］｝～…—ー]/;
/** Never ends a line. */
const opening = /^[$([{£¥‘“‹〈《「『【〔〖〝﹁（［｛￥]/;
const wide =
  /^[\u1100-\u11ff\u2e80-\u9fff\uac00-\ud7af\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef\u2600-\u27bf]|^\p{Extended_Pictographic}|^[\ud840-\ud8ff]/u;

/** The letters of a text as a reader counts them: an emoji with its modifiers is one. */
export function letters(text: string): string[] {
  return joined.test(text) ? joinedLetters(text) : text.split('');
}

/** Made for the first text that needs it: it takes as long as all other scripts' beginnings together. */
let segmenter: Intl.Segmenter | undefined;

function joinedLetters(text: string) {
  // Older devices count an emoji's parts.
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
