/**
 * Badges (red dots) of the talent exchange (名人雅士), shown while the player has enough special items for a talent (staff
 * member).
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { BigFourRefMgr } from '../../../model/bigFour/BigFourRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Keeps two red dots, one for talents of type 1 and one for type 2, and a single affordable row is
 * enough to light either. `BigFourCtrl` lists in `follows` what the dots depend on, and
 * `BigFourFn` sets both dots in the same check.
 */
const canPay = (type: number) => BigFourRefMgr.it.getAllRefs(type).some(({ cost }) => ItemUtils.isCostEnough(cost));

class BigFourFn extends RPBaseFn<BigFourCtrl> {
  protected override onCheck() {
    const { owner } = this;
    owner.toggle(canPay(1), this.prePath());
    // Type 2 has a path of its own, and its dot also needs `isUse` to hold for `bigFour1`, however
    // many items the player has.
    owner.toggle(owner.isUse(eFnId.bigFour1) && canPay(2), RPPathMgr.prePath(eFnId.bigFour1));
    return true;
  }
}

class BigFourCtrl extends RPFnCtrl {
  override readonly follows: Follows<BigFourCtrl> = {
    throttle: ['BigFourTalentExchange', itemCount(eItem.BigFour1), itemCount(eItem.BigFour2)],
  };
  protected readonly fn = new BigFourFn(this, eFnId.bigFour);
}

export const bigFourCtrl = new BigFourCtrl();
