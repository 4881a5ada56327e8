/** A title, or anything else with a name, on a wheel to choose from. */
import { MakeTotalTargetItemUI } from '../../../../gen/ui/ui/makeMoney/item/MakeTotalTargetItemUI';
import type { CircularCell } from '../../common/component/CircularSelector';

export class CustomRumorItem extends MakeTotalTargetItemUI implements CircularCell {
  override $varName = 'CustomRumorItem';
  readonly radius = 84;
  private isSelected = false;

  get selected() {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    this.isSelected = selected;
    this.imgBg.skin = `ui/makeMoney/zjmb_05${selected ? '' : '_1'}.png`;
  }

  setData({ name }: { name: string }) {
    this.lbName.text = name;
  }

  copy() {
    return new CustomRumorItem();
  }
}
