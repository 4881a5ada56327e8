/** List entry for an item, with its name below it. */
import { ItemNameBoxUI } from '../../../../gen/ui/ui/item/item/ItemNameBoxUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class ItemNameBox extends ItemNameBoxUI {
  override $varName = 'ItemNameBox';

  setData(item: ItemVO | undefined) {
    this.cell.setData(item ?? null);
    this.lbName.text = item?.itemName ?? '';
  }
}
