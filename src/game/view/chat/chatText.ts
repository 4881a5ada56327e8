/**
 * Functions for texts that players type in the chat: measure and shorten them, add emoticons, and make them stammer as
 * a prank.
 */
import type { ChatFaceRef } from '../../../core/config/ChatFaceRefMgr';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';

/** Returns the maximum length of a message, in UTF-8 bytes. */
export const longest = () => GameUtil.getConstantRefNumber('CHAT_MSG_MAX_LEN');

/** Returns the length that is shown beside the text field. Chinese characters count twice. */
export function countedLength(text: string) {
  return [...text].reduce((sum, letter) => sum + (MathUtil.isChinese(letter) ? 2 : 1), 0);
}

/** Adds an emoticon to the end of the text, unless the text would become too long. */
export function withFace(text: string, { faceinstead }: ChatFaceRef) {
  return text.length + faceinstead.length < longest() ? text + faceinstead : text;
}

/** Returns the beginning of the text, as much as fits into one message. */
export function fitting(text: string) {
  let fits = '';
  for (const letter of text) {
    if (StringUtil.getUtf8len(fits + letter) > longest()) break;
    fits += letter;
  }
  return fits;
}

/** Repeats characters and adds dots, so that the text stammers. Used while a prank affects the player. */
export function stammered(text: string) {
  const letters = [...text];
  const last = letters.pop() ?? '';
  if (!letters.length) return text;
  if (letters.length === 1) return `${letters[0]}......${letters[0]}${letters[0]}${last}`;
  const spoken = letters.map((letter, index) => (index % 2 ? `......${letter}` : `${letter}......${letter}${letter}`));
  return [...(spoken.join('') + last)].slice(0, longest() - 1).join('');
}
