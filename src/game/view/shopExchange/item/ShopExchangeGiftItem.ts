/** A pack among the shops of all features. */
import { ShopPackageItem } from '../../shop/item/ShopPackageItem';

export class ShopExchangeGiftItem extends ShopPackageItem {
  override $varName = 'ShopExchangeGiftItem';
}
