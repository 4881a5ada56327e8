/** List entry for a pack on the main screen of the item shop. */
import { ShopPackageItem } from '../../shop/item/ShopPackageItem';

export class ShopExchangeGiftItem extends ShopPackageItem {
  override $varName = 'ShopExchangeGiftItem';
}
