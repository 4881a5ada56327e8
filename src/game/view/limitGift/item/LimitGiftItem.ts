/**
 * Entry on the wheel where the player selects a pack (机缘礼包). Shows the pack's name, and how long it is still offered.
 */
import type { LimitGiftVO } from '../../../../model/limitGift/LimitGiftVO';
import { StyleStarterItem } from '../../bigGift/item/StyleStarterItem';
import { countDown } from '../../common/countDown';

export class LimitGiftItem extends StyleStarterItem {
  override $varName = 'LimitGiftItem';

  setData({ limitGiftRef, endTime }: LimitGiftVO) {
    this.showPack(limitGiftRef?.name ?? '', limitGiftRef?.reward ?? '');
    this.imgTime.visible = true;
    countDown(this.lbTime, endTime, '');
  }

  override copy() {
    return new LimitGiftItem();
  }
}
