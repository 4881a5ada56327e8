/** Privilege card (特权令) on the wheel where players select a card. Each card gives daily rewards and lasting bonuses. */
import type { PrivilegeCardRef } from '../../../../model/privilege/PrivilegeRefMgr';
import { StyleStarterItem } from '../../bigGift/item/StyleStarterItem';

export class PrivilegeItem extends StyleStarterItem {
  override $varName = 'PrivilegeItem';

  setData({ name, reward }: PrivilegeCardRef) {
    this.showPack(name, reward);
  }

  override copy() {
    return new PrivilegeItem();
  }
}
