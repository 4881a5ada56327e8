/** The badges of the talents' exchange: somebody's price is there. */
import { eFnId } from '../../../core/defs/eFnId';
import { BigFourRefMgr } from '../../../model/bigFour/BigFourRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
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

class BigFourCtrl extends RPBaseCtrl {
  private readonly fn = new BigFourFn(this, eFnId.bigFour);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.bigFour, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.bigFour, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const bigFourCtrl = new BigFourCtrl();
