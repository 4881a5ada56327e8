/** Checks the name that a player has entered for a room or a saved layout. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { TextInput } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { allowedWords, refusesEmoji } from '../../common/typedWords';

const LONGEST = 10;

/** Returns the checked name. If the name isn't allowed, tells the player why and returns null. */
export async function checkManorName(input: TextInput): Promise<string | null> {
  const { text } = input;
  if (!text) return refuse(Lang.p586);
  if (refusesEmoji(input)) return null;
  if (StringUtil.getUtf8len(text) > LONGEST) return refuse(Lang.l44);
  const [name] = await allowedWords(input, text);
  return name ?? null;
}

function refuse(reason: string) {
  UIHelper.showTips(reason);
  return null;
}
