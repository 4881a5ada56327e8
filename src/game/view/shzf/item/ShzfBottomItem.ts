/**
 * Tab on the screen of the fortune festival (四海招福): for tasks, for an exchange of items, or for rewards for payments.
 */
import { ShzfBottomItemUI } from '../../../../gen/ui/ui/shzf/item/ShzfBottomItemUI';
import type { ShzfTypeRef } from '../../../../model/shzf/shzfTables';

export class ShzfBottomItem extends ShzfBottomItemUI {
  override $varName = 'ShzfBottomItem';

  setData({ name, iconBom }: ShzfTypeRef) {
    this.lbName.text = name;
    this.imgIcon.skin = iconBom;
  }

  set isSelect(selected: boolean) {
    this.imgBg.skin = `ui/destiny/tmsd_0${selected ? 8 : 9}_1.png`;
    this.lbName.color = selected ? '#fff3d6' : '#5a3a22';
  }

  select(selected: boolean) {
    this.isSelect = selected;
  }
}
