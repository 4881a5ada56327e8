/** Dialog that asks the player to confirm a price at the welcome feast. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import type { Callback } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';

/** `text` says what the player buys, and is shown after the price. */
export function askPrice(cost: string | undefined, text: string, confirm: Callback) {
  const [price] = ItemUtils.design2itemList(cost);
  const question = [Lang.p117, price?.getItemIcon() ?? '', `${price?.count ?? 0}${text}`, ''];
  UIHelper.showConfirmView('', confirm, null, NotifyName.DIAMOND_BUY, question);
}
