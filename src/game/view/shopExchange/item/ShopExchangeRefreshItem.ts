/** Square cell on the main screen of the item shop, for shops whose items change. */
import { ShopSquareItem } from '../../shop/item/ShopSquareItem';

export class ShopExchangeRefreshItem extends ShopSquareItem {
  override $varName = 'ShopExchangeRefreshItem';
}
