/** An item that the console can hand out. */
import { GmItemUI } from '../../../../gen/ui/ui/gm/item/GmItemUI';
import { type GmItemRow, GmUtils } from '../../../../model/gm/GmUtils';
import { ItemUtils } from '../../../../model/item/ItemUtils';

export class GmItem extends GmItemUI {
  override $varName = 'GmItem';

  setData({ refId, name }: GmItemRow) {
    const [item] = ItemUtils.design2itemList(GmUtils.combinationItemGm(refId));
    // A tap on the row chooses it.
    this.item.showTipsEnable = false;
    this.item.setData(item);
    this.lbName.text = name;
    this.lbId.text = String(refId);
  }
}
