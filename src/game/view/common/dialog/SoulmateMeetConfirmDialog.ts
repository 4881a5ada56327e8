/**
 * Dialog that asks whether the player wants to spend an item on the next level of a soulmate card. Each level unlocks a
 * story scene.
 */
import type { Callback } from '../../../../engine';
import { toAlertArgs } from '../../../../mg/view/tips/alertArgs';
import { CommonAlertDialog } from '../../../../mg/view/tips/CommonAlertDialog';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { costLine } from './CommonBuyPackConfirmDialog';

declare global {
  interface ScreenArgs {
    SoulmateMeetConfirmDialog: readonly [cost: ItemVO, confirm: Callback | null];
  }
}

export class SoulmateMeetConfirmDialog extends CommonAlertDialog {
  static override readonly NAME: string = 'SoulmateMeetConfirmDialog';

  override dealArgs([cost, confirmCallback]: [ItemVO, Callback | null]) {
    return toAlertArgs({ content: `确定要使用${cost.itemName}吗？`, confirmCallback, ...costLine(cost) });
  }
}
