/** The garment sale's badge: it is new to her, or she can redeem something. */
import { eFnId } from '../../../core/defs/eFnId';
import { DressSaleProxy } from '../../../model/dressSale/DressSaleProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class SaleFn extends RPBaseFn<DressSaleCtrl> {
  protected override onCheck() {
    const sale = DressSaleProxy.re;
    if (!sale.info) return this.toggle(false, this.prePath());
    const offers = sale.getTabRefs().flatMap(({ refId }) => sale.getShopRefs(refId));
    const canRedeem = offers.some(({ refId, cost }) => cost && !sale.isBought(refId) && ItemUtils.isCostEnough(cost));
    return this.toggle(!sale.isSeen || canRedeem, this.prePath());
  }
}

class DressSaleCtrl extends RPBaseCtrl {
  private readonly fn = new SaleFn(this, eFnId.DressSale);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.DressSale, () => this.init());
    wishes.uiSwitch?.set(eFnId.DressSale, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    if (DressSaleProxy.re.info) this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RPDressSaleCtrl = new DressSaleCtrl();
