/** A privilege card on the wheel. */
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
