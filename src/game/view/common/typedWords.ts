/** What she types for others to read: whether it may stand. Where it may not, she is told why. */
import { Lang } from '../../../core/text/Lang';
import { InputMgr } from '../../../core/util/InputMgr';
import type { TextInput } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';

/** The text table has an empty text for this. */
export const NO_EMOJI = '不能使用表情符号';

/** The check that counts is the last one. */
const checks = new WeakMap<TextInput, symbol>();

/** Names have no room for little pictures: the field is emptied. */
export function refusesEmoji(input: TextInput) {
  if (!InputMgr.isHaveEmoji(input.text)) return false;
  input.text = '';
  UIHelper.showTips(NO_EMOJI);
  return true;
}

/** The texts as they may be sent. None where one is refused, where she has left meanwhile, or asked again. */
export async function allowedWords(input: TextInput, ...texts: string[]): Promise<string[]> {
  const check = Symbol();
  checks.set(input, check);
  const allowed: string[] = [];
  for (const text of texts) {
    const { result, msg } = await InputMgr.msgSecCheck(text);
    if (input.destroyed || checks.get(input) !== check) return [];
    if (!result) {
      UIHelper.showTips(Lang.p536);
      return [];
    }
    allowed.push(msg);
  }
  return allowed;
}
