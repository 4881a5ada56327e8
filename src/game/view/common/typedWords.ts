/** Checks texts that the player types for others to read, and tells the player if a text isn't allowed. */
import { Lang } from '../../../core/text/Lang';
import { InputMgr } from '../../../core/util/InputMgr';
import type { TextInput } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';

/** Message that emoji aren't allowed. It is written here because it is missing in the text table. */
export const NO_EMOJI = '不能使用表情符号';

/** The latest check for each input field. The results of earlier checks of the same field are ignored. */
const checks = new WeakMap<TextInput, symbol>();

/** Returns true if the text contains emoji. If so, it also empties the field and tells the player. */
export function refusesEmoji(input: TextInput) {
  if (!InputMgr.isHaveEmoji(input.text)) return false;
  input.text = '';
  UIHelper.showTips(NO_EMOJI);
  return true;
}

/**
 * Returns the checked texts, ready to send, or an empty list if one of them isn't allowed.
 * The list is also empty if the input field has been removed, or if a newer check has begun.
 */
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
