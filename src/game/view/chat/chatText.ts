/** What is typed in the chat: how long it is, what faces add, and what a prank makes of it. */
import type { ChatFaceRef } from '../../../core/config/ChatFaceRefMgr';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';

export const longest = () => GameUtil.getConstantRefNumber('CHAT_MSG_MAX_LEN');

/** As the counter tells it: ideographs count twice. */
export function countedLength(text: string) {
  return [...text].reduce((sum, letter) => sum + (MathUtil.isChinese(letter) ? 2 : 1), 0);
}

/** The text with a face at its end; as it was where there is no room. */
export function withFace(text: string, { faceinstead }: ChatFaceRef) {
  return text.length + faceinstead.length < longest() ? text + faceinstead : text;
}

/** As many whole letters as the server takes. */
export function fitting(text: string) {
  let fits = '';
  for (const letter of text) {
    if (StringUtil.getUtf8len(fits + letter) > longest()) break;
    fits += letter;
  }
  return fits;
}

/** As somebody stammers on whom a prank lies. */
export function stammered(text: string) {
  const letters = [...text];
  const last = letters.pop() ?? '';
  if (!letters.length) return text;
  if (letters.length === 1) return `${letters[0]}......${letters[0]}${letters[0]}${last}`;
  const spoken = letters.map((letter, index) => (index % 2 ? `......${letter}` : `${letter}......${letter}${letter}`));
  return [...(spoken.join('') + last)].slice(0, longest() - 1).join('');
}
