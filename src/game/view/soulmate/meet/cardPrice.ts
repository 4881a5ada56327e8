/** What a soulmate's card costs, and who sells it. */
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ShopItemRefMgr } from '../../../../model/shop/ShopItemRefMgr';

export function cardPrice(cardRefId: number) {
  const goods = ShopItemRefMgr.it.getItemByItemId(cardRefId);
  const [price] = ItemUtils.design2itemList(goods?.price);
  return goods && price ? { goods, price } : null;
}
