/**
 * Badge (red dot) of bargaining (带货), where players try to sell products. Shown while the player has at least as many
 * attempts left as the data table `RedpointRef` says.
 */
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';

class BargainFn extends RPBaseFn {
  protected override onCheck() {
    const count = ItemUtils.getResItemNum(eItem.BargainNum);
    return this.toggle(RpRefMgr.it.greaterEqual(count, EnumRp.Bargain), this.prePath());
  }
}

class BargainCtrl extends RPFnCtrl {
  override readonly follows: Follows<BargainCtrl> = { throttle: [itemCount(eItem.BargainNum)] };
  protected readonly fn = new BargainFn(this, eFnId.Bargain);
}

export const RPBargainCtrl = new BargainCtrl();
