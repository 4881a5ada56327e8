/** Entry on the wheel where the player selects which pack (礼包) to buy. */
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class StyleStarterItem extends ChoicePlate {
  override $varName = 'StyleStarterItem';

  copy(): StyleStarterItem {
    return new StyleStarterItem();
  }
}
