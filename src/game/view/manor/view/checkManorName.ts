/** Whether something can be called as she typed it; if not she is told why. */
import { Lang } from '../../../../core/text/Lang';
import { InputMgr } from '../../../../core/util/InputMgr';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { TextInput } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';

const LONGEST = 10;

/** The name as it may stand, or nothing. */
export async function checkManorName(input: TextInput): Promise<string | null> {
  const { text } = input;
  if (!text) return refuse(Lang.p586);
  if (InputMgr.isHaveEmoji(text)) {
    input.text = '';
    return refuse(Lang.p965);
  }
  if (StringUtil.getUtf8len(text) > LONGEST) return refuse(Lang.l44);
  const { result, msg } = await InputMgr.msgSecCheck(text);
  return result ? msg : refuse(Lang.p536);
}

function refuse(reason: string) {
  UIHelper.showTips(reason);
  return null;
}
