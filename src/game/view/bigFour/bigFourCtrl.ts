/** The badges of the talents' exchange: somebody's price is there. */
import { eFnId } from '../../../core/defs/eFnId';
import { BigFourRefMgr } from '../../../model/bigFour/BigFourRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

const canPay = (type: number) => BigFourRefMgr.it.getAllRefs(type).some(({ cost }) => ItemUtils.isCostEnough(cost));

class BigFourFn extends RPBaseFn<BigFourCtrl> {
  protected override onCheck() {
    const { owner } = this;
    owner.toggle(canPay(1), this.prePath());
    owner.toggle(owner.isUse(eFnId.bigFour1) && canPay(2), RPPathMgr.prePath(eFnId.bigFour1));
    return true;
  }
}

class BigFourCtrl extends RPFnCtrl {
  protected readonly fn = new BigFourFn(this, eFnId.bigFour);
}

export const bigFourCtrl = new BigFourCtrl();
