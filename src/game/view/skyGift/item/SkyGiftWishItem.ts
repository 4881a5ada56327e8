/**
 * List entry for a reward that the player can choose in the sky gift. After a certain number of prize draws, the player
 * is sure to get this reward.
 */
import { SkyGiftWishItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftWishItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';

export class SkyGiftWishItem extends SkyGiftWishItemUI {
  override $varName = 'SkyGiftWishItem';

  setData({ reward }: { reward: string }) {
    const [item] = ItemUtils.design2itemList(reward);
    this.item.showTipsEnable = false;
    this.item.setData(item);
    this.lbName.text = item?.itemName ?? '';
  }
}
