/** A cell for what has just been won: a tap shows the item without the ways to get more. */
import { ItemBox } from './ItemBox';

export class GainedItemBox extends ItemBox {
  override showObtainChannel = false;
}
