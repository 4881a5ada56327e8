/** Badge for the gifts of the day (名士速递): on while the player can claim one. */
import { eFnId } from '../../../core/defs/eFnId';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { GlobalTalentGiftRefMgr } from '../../../model/welfare/GlobalTalentGiftRefMgr';
import { isInWindow } from '../../../model/welfare/rewardTimes';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { WelfareCtrl } from './WelfareCtrl';

/**
 * Lights the badge if at least one gift is within its hours and not yet claimed. The notifications
 * at the end cover both causes of a change: what the player has claimed, and the time.
 */
export const giftExpressCtrl = new WelfareCtrl(eFnId.giftExpress, () => {
  // Computed on each check, because a value kept from startup would never reach the hours of a
  // later gift.
  const timeOfDay = TimerUtils.getLackTimeToServerTime(TimerUtils.getNowZeroPoint());
  const { signForRefIds } = WelfareProxy.re;
  return GlobalTalentGiftRefMgr.it
    .getAllRefs()
    .some((row) => isInWindow(row, timeOfDay) && !signForRefIds.includes(row.refId));
}, ['GlobalTalentSignForInfo', 'GlobalTalentSignFor', 'GlobalTalentSignForTime']);
