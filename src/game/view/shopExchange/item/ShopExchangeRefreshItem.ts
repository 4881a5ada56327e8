/** Goods that are drawn anew, among the shops of all features. */
import { ShopSquareItem } from '../../shop/item/ShopSquareItem';

export class ShopExchangeRefreshItem extends ShopSquareItem {
  override $varName = 'ShopExchangeRefreshItem';
}
