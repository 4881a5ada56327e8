/** The badge of the first seven days: a day's reward waits. */
import { eFnId } from '../../../core/defs/eFnId';
import { SevenDaySignProxy } from '../../../model/welfare/SevenDaySignProxy';
import { SevenSignRefMgr } from '../../../model/welfare/SevenSignRefMgr';
import { WelfareCtrl } from '../welfare/WelfareCtrl';

export const sevenDaySignCtrl = new WelfareCtrl(
  eFnId.sevenDaySign,
  () => SevenSignRefMgr.it.getAllRefs().some(({ refId }) => SevenDaySignProxy.re.canReceive(refId)),
  ['SevenDaySignInfo', 'SevenDaySign'],
);
