/** One of several things to choose from on a wheel: its name on a plate. */
import { MakeTotalTargetItemUI } from '../../../../gen/ui/ui/makeMoney/item/MakeTotalTargetItemUI';
import type { CircularCell } from './CircularSelector';

export abstract class ChoicePlate extends MakeTotalTargetItemUI implements CircularCell {
  readonly radius = 84;
  private isSelected = false;

  get selected() {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    this.isSelected = selected;
    this.imgBg.skin = `ui/makeMoney/zjmb_05${selected ? '' : '_1'}.png`;
  }

  abstract copy(): CircularCell;
}
