/** The badge of bargaining: enough runs have come together. */
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';

class BargainFn extends RPBaseFn {
  protected override onCheck() {
    const count = ItemUtils.getResItemNum(eItem.BargainNum);
    return this.toggle(RpRefMgr.it.greaterEqual(count, EnumRp.Bargain), this.prePath());
  }
}

class BargainCtrl extends RPBaseCtrl {
  private readonly fn = new BargainFn(this, eFnId.Bargain);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Bargain, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.Bargain, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RPBargainCtrl = new BargainCtrl();
