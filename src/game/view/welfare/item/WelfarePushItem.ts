/** List entry for an item that players get for subscribing to the game's messages. */
import { ItemBox } from '../../item/item/ItemBox';

export class WelfarePushItem extends ItemBox {
  override $varName = 'WelfarePushItem';
}
