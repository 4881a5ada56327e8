/** An offer on a wheel to choose from: its name on a plate. */
import { LimitItem1UI } from '../../../../gen/ui/ui/limitGift/item/LimitItem1UI';
import type { CircularCell } from '../../common/component/CircularSelector';

export class StyleStarterItem extends LimitItem1UI implements CircularCell {
  override $varName = 'StyleStarterItem';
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

  showName(name: string) {
    this.lbName.text = name;
  }

  copy(): StyleStarterItem {
    return new StyleStarterItem();
  }
}
