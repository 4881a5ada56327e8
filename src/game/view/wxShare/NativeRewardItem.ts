/** List entry for an item that players get for entering a friend's invitation code. */
import { NativeRewardItemUI } from '../../../gen/ui/ui/wxShare/NativeRewardItemUI';
import type { ItemVO } from '../../../model/item/ItemVO';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';

export class NativeRewardItem extends NativeRewardItemUI {
  setData(item: ItemVO) {
    this.boxItem.setData(item);
    this.lbName.text = item.itemName;
    this.lbName.color = item.orderColor;
    this.imgGot.visible = !!WxShareMgr.it.inviter;
  }
}
