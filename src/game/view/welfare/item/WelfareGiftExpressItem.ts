/**
 * List entry for a gift of the day (名士速递): shows during which hours players can claim it, and whether it is claimed.
 * Highlights the gift that can be claimed now.
 */
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { WelfareGiftExpressItemUI } from '../../../../gen/ui/ui/welfare/item/WelfareGiftExpressItemUI';
import type { GlobalTalentGiftRef } from '../../../../model/welfare/GlobalTalentGiftRefMgr';
import { isInWindow, windowOf } from '../../../../model/welfare/rewardTimes';
import { WelfareProxy } from '../../../../model/welfare/WelfareProxy';

export class WelfareGiftExpressItem extends WelfareGiftExpressItemUI {
  setData(row: GlobalTalentGiftRef) {
    this.lbTime.text = windowOf(row)
      .map((time) => TimerUtils.leftTime(time, 'hh:mm'))
      .join('-');
    this.imgTaken.visible = WelfareProxy.re.signForRefIds.includes(row.refId);
    const waits =
      !this.imgTaken.visible && isInWindow(row, TimerUtils.getLackTimeToServerTime(TimerUtils.getNowZeroPoint()));
    this.imgRow.skin = `ui/common/${waits ? 'row_on' : 'row'}.png`;
  }
}
