/** Dialog that asks whether the player wants to pay the price of something. */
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

  /** `cost` is an item string, such as "1_100002_50" for 50 diamonds. */
  override dealArgs([content, cost, confirmCallback]: [string, string, Callback | null]) {
    const [price] = ItemUtils.design2itemList(cost);
    return toAlertArgs({ content, confirmCallback, ...costLine(price) });
  }
}

/** Returns the arguments that make a confirmation dialog show the price below its question. */
export function costLine(price: ItemVO | undefined) {
  if (!price) return {};
  return { from: NotifyName.COST_ITEM, ext: [Lang.z23, price.getItemIcon(), `*${MathUtil.brief(price.count)}`] };
}
