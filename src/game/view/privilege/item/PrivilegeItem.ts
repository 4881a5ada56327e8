/** A privilege card on the wheel. */
import { LimitItem1UI } from '../../../../gen/ui/ui/limitGift/item/LimitItem1UI';
import type { PrivilegeCardRef } from '../../../../model/privilege/PrivilegeRefMgr';
import type { CircularCell } from '../../common/component/CircularSelector';

export class PrivilegeItem extends LimitItem1UI implements CircularCell {
  override $varName = 'PrivilegeItem';
  readonly radius = 84;
  private isSelected = false;

  get selected() {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    this.isSelected = selected;
    this.imgBg.skin = `ui/limitGift/tab_${selected ? 'on' : 'off'}.png`;
    this.lbName.strokeColor = selected ? '#d48c25' : '#c07380';
  }

  setData({ name }: PrivilegeCardRef) {
    this.lbName.text = name;
  }

  copy() {
    return new PrivilegeItem();
  }
}
