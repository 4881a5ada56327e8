/**
 * Handles the "+" button of resources such as stamina. Players can buy more, up to a daily limit for their VIP level.
 */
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
