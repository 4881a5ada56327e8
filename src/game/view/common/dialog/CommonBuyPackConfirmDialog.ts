/** Asks whether the player wants to pay a price for something. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { Callback } from '../../../../engine';
import { toAlertArgs } from '../../../../mg/view/tips/alertArgs';
import { CommonAlertDialog } from '../../../../mg/view/tips/CommonAlertDialog';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';

declare global {
  interface ScreenArgs {
    CommonBuyPackConfirmDialog: readonly [text: string, cost: string, confirm: Callback | null];
  }
}

export class CommonBuyPackConfirmDialog extends CommonAlertDialog {
  static override readonly NAME: string = 'CommonBuyPackConfirmDialog';

  /** The price comes as an item string. */
  override dealArgs([content, cost, confirmCallback]: [string, string, Callback | null]) {
    const [price] = ItemUtils.design2itemList(cost);
    return toAlertArgs({ content, confirmCallback, ...costLine(price) });
  }
}

/** The fields that show a price below an alert's question. */
export function costLine(price: ItemVO | undefined) {
  if (!price) return {};
  return { from: NotifyName.COST_ITEM, ext: [Lang.z23, price.getItemIcon(), `*${MathUtil.brief(price.count)}`] };
}
