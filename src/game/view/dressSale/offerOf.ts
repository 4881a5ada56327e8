/** Reads an offer of the clothing sale: its garment, its price in items, and its price in real money. */
import { DressSaleProxy } from '../../../model/dressSale/DressSaleProxy';
import type { GarmentShopRef } from '../../../model/dressSale/garmentSaleTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { forSale } from '../../../model/recharge/forSale';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';

export function offerOf(row: GarmentShopRef) {
  const { reward, cost } = row;
  const productId = forSale([row])[0]?.productId;
  const [price] = cost ? ItemUtils.design2itemList(cost) : [];
  const product = productId ? RechargeProxy.re.getRechargeVOByProductId(productId) : null;
  return {
    garmentId: ItemUtils.design2itemList(reward)[0]?.itemRefId ?? 0,
    price,
    isRedeemable: DressSaleProxy.re.canRedeem(row),
    product,
    config: product?.payConfig,
  };
}
