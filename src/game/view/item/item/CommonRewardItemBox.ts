/** Cell for an item in a preview of rewards. The cell is dimmed if the player doesn't own the item yet. */
import { CommonRewardItemBoxUI } from '../../../../gen/ui/ui/item/item/CommonRewardItemBoxUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class CommonRewardItemBox extends CommonRewardItemBoxUI {
  override $varName = 'CommonRewardItemBox';

  setData(item: ItemVO) {
    this.item.setData(item);
    this.imgMask.visible = item.isMask;
  }
}
