/**
 * Badge (red dot) of the clothing sale: shown until the player opens the sale, and while they have enough tickets for a
 * garment.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { DressSaleProxy } from '../../../model/dressSale/DressSaleProxy';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class SaleFn extends RPBaseFn<DressSaleCtrl> {
  protected override onCheck() {
    const sale = DressSaleProxy.re;
    if (!sale.info) return this.toggle(false, this.prePath());
    const offers = sale.getTabRefs().flatMap(({ refId }) => sale.getShopRefs(refId));
    return this.toggle(!sale.isSeen || offers.some((offer) => sale.canRedeem(offer)), this.prePath());
  }
}

class DressSaleCtrl extends RPFnCtrl {
  override readonly follows: Follows<DressSaleCtrl> = {
    init: ['DressSaleAdd', 'GarmentShopBuyBc', 'GarmentShopItemBuy', 'DressSaleRP'],
    throttle: [itemCount(eItem.DressSaleCost)],
  };
  protected readonly fn = new SaleFn(this, eFnId.DressSale);
}

export const RPDressSaleCtrl = new DressSaleCtrl();
