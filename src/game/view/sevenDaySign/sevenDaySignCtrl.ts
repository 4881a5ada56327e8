/** Badge (red dot) of the seven-day sign-in (七日签到), shown while the player can claim the reward for a login day. */
import { eFnId } from '../../../core/defs/eFnId';
import { SevenDaySignProxy } from '../../../model/welfare/SevenDaySignProxy';
import { SevenSignRefMgr } from '../../../model/welfare/SevenSignRefMgr';
import { WelfareCtrl } from '../welfare/WelfareCtrl';

export const sevenDaySignCtrl = new WelfareCtrl(
  eFnId.sevenDaySign,
  () => SevenSignRefMgr.it.getAllRefs().some(({ refId }) => SevenDaySignProxy.re.canReceive(refId)),
  ['SevenDaySignInfo', 'SevenDaySign'],
);
