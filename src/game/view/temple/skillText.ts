/**
 * Returns a text with HTML colours that describes how much a god's skill increases the income of the player's shops.
 */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { TempleSkillRef } from '../../../model/temple/TempleRefMgr';

export function skillText(
  { makeMoneySpeed, makeMoneySpeedRate }: TempleSkillRef,
  wordColor: string,
  valueColor: string,
  timesColor = wordColor,
) {
  const value = makeMoneySpeed || makeMoneySpeedRate / 10_000;
  const times = makeMoneySpeed ? '' : StringUtil.format(Lang.w185, timesColor);
  return StringUtil.format(Lang.w184, wordColor, valueColor, value) + times;
}
