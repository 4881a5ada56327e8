/** Picture of a pack (礼包) that the player can select. The pictures of all packs are arranged on a wheel. */
import { ChoicePlate } from '../../common/component/ChoicePlate';

export class StyleStarterItem extends ChoicePlate {
  override $varName = 'StyleStarterItem';

  copy(): StyleStarterItem {
    return new StyleStarterItem();
  }
}
