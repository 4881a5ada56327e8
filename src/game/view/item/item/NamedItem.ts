/** List entry for an item, with its name below it. */
import { NamedItemUI } from '../../../../gen/ui/ui/item/item/NamedItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class NamedItem extends NamedItemUI {
  override $varName = 'NamedItem';

  setData(item: ItemVO | undefined) {
    this.cell.setData(item ?? null);
    this.lbName.text = item?.itemName ?? '';
  }
}
