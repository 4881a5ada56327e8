/** A title, or anything else with a name, on a wheel to choose from. */
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class CustomRumorItem extends ChoicePlate {
  override $varName = 'CustomRumorItem';

  setData({ name }: { name: string }) {
    this.lbName.text = name;
  }

  copy() {
    return new CustomRumorItem();
  }
}
