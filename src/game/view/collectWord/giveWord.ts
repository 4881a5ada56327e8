/** Helpers for giving a word to another player. Words are items that players collect to complete phrases. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { escapeMarkup } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../model/item/ItemProxy';

export const wordName = (itemId: number | null) => ItemRefMgr.it.getItemRef(itemId ?? 0)?.name ?? '';

export function confirmGift(itemId: number, receiver: string, send: () => unknown) {
  const word = wordName(itemId);
  const owned = ItemProxy.re.getCount(itemId);
  UIHelper.showConfirmView(StringUtil.format(Lang.m262, word, escapeMarkup(receiver), owned, word), send);
}
