/** Finds the price of a soulmate card, and the shop entry that sells it. */
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ShopItemRefMgr } from '../../../../model/shop/ShopItemRefMgr';

export function cardPrice(cardRefId: number) {
  const goods = ShopItemRefMgr.it.getItemByItemId(cardRefId);
  const [price] = ItemUtils.design2itemList(goods?.price);
  return goods && price ? { goods, price } : null;
}
