/** The "+" of counted resources: buys one more, as often as the VIP level allows in a day. */
import { Lang } from '../../../../core/text/Lang';
import type { PointerEvent } from '../../../../engine';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { buysLeftOf } from './itemLimits';

const DIALOG = 'CommonVipBuyCountDialog';

export class CommonAlertPurLogic {
  static onClickAdd(refId: number, event?: PointerEvent | null) {
    if (buysLeftOf(refId).count <= 0) return UIHelper.showTips(Lang.p121);
    ViewMgr.it.pushFrom(event?.target, DIALOG, refId);
  }
}
