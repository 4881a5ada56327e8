/** Cell for an item that the player has just won. A tap opens the item's dialog without links to its sources. */
import { ItemBox } from './ItemBox';

export class GainedItemBox extends ItemBox {
  override showObtainChannel = false;
}
