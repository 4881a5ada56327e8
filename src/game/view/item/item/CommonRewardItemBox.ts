/** A cell that dims what the player doesn't own yet. */
import { CommonRewardItemBoxUI } from '../../../../gen/ui/ui/item/item/CommonRewardItemBoxUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class CommonRewardItemBox extends CommonRewardItemBoxUI {
  override $varName = 'CommonRewardItemBox';

  setData(item: ItemVO) {
    this.item.setData(item);
    this.imgMask.visible = item.isMask;
  }
}
