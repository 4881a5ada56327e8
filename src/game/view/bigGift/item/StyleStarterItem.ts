/** Entry on a wheel where the player selects a pack. */
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class StyleStarterItem extends ChoicePlate {
  override $varName = 'StyleStarterItem';

  copy(): StyleStarterItem {
    return new StyleStarterItem();
  }
}
