/** Badges for the packs of VIP levels: on for each pack that the player can buy now. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { VipProxy } from '../../../model/vip/VipProxy';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Goes through the packs of the VIP levels that the player has reached, and switches one badge for
 * each, on a path made of the feature's path and the pack's `refId`. The controller below repeats
 * this check after news about VIP data, a purchase, the VIP level or the number of diamonds.
 */
class VipFn extends RPBaseFn {
  protected override onCheck() {
    for (const row of VipProxy.re.getReachedVipRefs()) {
      const [price] = ItemUtils.design2itemList(row.price);
      const path = RPPathMgr.p2(this.prePath(), row.refId);
      // `isOptional` is true only for a pack that costs something. An empty price list leaves
      // `price` undefined, which counts as free.
      this.toggle(VipProxy.re.showRpVipPackage(row), path, { isOptional: !!price?.count });
    }
    return true;
  }
}

class VipCtrl extends RPFnCtrl {
  override readonly follows: Follows<VipCtrl> = {
    throttle: ['VipInfo', 'VipBuyGift', 'VIP_LEVEL_CHANGE', itemCount(eItem.DIAMONDS)],
  };
  protected readonly fn = new VipFn(this, eFnId.vip);
}

export const vipCtrl = new VipCtrl();
