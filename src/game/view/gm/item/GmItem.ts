/** List entry for an item that testers can give themselves in the test console. */
import { GmItemUI } from '../../../../gen/ui/ui/gm/item/GmItemUI';
import { type GmItemRow, GmUtils } from '../../../../model/gm/GmUtils';
import { ItemUtils } from '../../../../model/item/ItemUtils';

export class GmItem extends GmItemUI {
  override $varName = 'GmItem';

  setData({ refId, name }: GmItemRow) {
    const [item] = ItemUtils.design2itemList(GmUtils.combinationItemGm(refId));
    // A tap chooses the item instead of showing its details.
    this.item.showTipsEnable = false;
    this.item.setData(item);
    this.lbName.text = name;
    this.lbId.text = String(refId);
  }
}
