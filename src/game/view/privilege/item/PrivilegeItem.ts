/** A privilege card on the wheel. */
import type { PrivilegeCardRef } from '../../../../model/privilege/PrivilegeRefMgr';
import { StyleStarterItem } from '../../bigGift/item/StyleStarterItem';

export class PrivilegeItem extends StyleStarterItem {
  override $varName = 'PrivilegeItem';

  setData({ name }: PrivilegeCardRef) {
    this.showName(name);
  }

  override copy() {
    return new PrivilegeItem();
  }
}
