/**
 * Shows the price for summoning or upgrading a god in the temple, in red if the player can't pay. A tap on the icon
 * shows where to get the item.
 */
import { JudgeColor } from '../../../../core/defs/Colors';
import type { Image, Label } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { ItemVO } from '../../../../model/item/ItemVO';

export function showCost(icon: Image, label: Label, cost: ItemVO | null, canPay: boolean) {
  if (!cost) return;
  icon.skin = cost.getItemIcon();
  icon.clickHandler = () => UIHelper.showItemGetWay(cost);
  label.text = String(cost.count);
  label.color = JudgeColor(canPay);
}
