/** A part of the reward for subscribing. */
import { ItemBox } from '../../item/item/ItemBox';

export class WelfarePushItem extends ItemBox {
  override $varName = 'WelfarePushItem';
}
