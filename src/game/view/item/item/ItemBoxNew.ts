/** The cell of rewards just received: like any other, but an empty one stays empty. */
import { ItemBox } from './ItemBox';

export class ItemBoxNew extends ItemBox {
  protected override showPlaceholder() {}
}
