/** Shows a price or a gift: its picture, and how many. Where there is none, neither. */
import type { Image, Label } from '../../../../engine';
import type { ItemVO } from '../../../../model/item/ItemVO';

export function showStack(icon: Image, label: Label, stack: ItemVO | undefined) {
  icon.skin = stack?.getItemIcon() ?? '';
  label.text = stack?.getBriefCount() ?? '';
}
