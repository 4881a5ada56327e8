/** Cell for a reward that the player has just received. If it is empty, it shows no placeholder. */
import { ItemBox } from './ItemBox';

export class ItemBoxNew extends ItemBox {
  protected override showPlaceholder() {}
}
