/** An offer on a wheel to choose from. */
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class StyleStarterItem extends ChoicePlate {
  override $varName = 'StyleStarterItem';

  copy(): StyleStarterItem {
    return new StyleStarterItem();
  }
}
