/** Shows the icon and the amount of an item, for example as a price. Clears both if there is no item. */
import type { Image, Label } from '../../../../engine';
import type { ItemVO } from '../../../../model/item/ItemVO';

export function showStack(icon: Image, label: Label, stack: ItemVO | undefined) {
  icon.skin = stack?.getItemIcon() ?? '';
  icon.hideOld();
  label.text = stack?.getBriefCount() ?? '';
}
