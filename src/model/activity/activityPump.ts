/** The pictures that praise what runs, after the login. */
import { FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import { TimerUtils } from '../../core/util/TimerUtils';
import { callByName } from '../../framework/callByName';
import { OpenMgr } from '../funcOpen/OpenMgr';

export interface ActivityPumpRef {
  refId: number;
  /** 1 while the row is in use. */
  show: number;
  /** The function that it praises. */
  funcOpen: number;
  /** Empty, or from one moment to another: "2026.03.05 10:00:00-2026.03.06 10:00:00". */
  time: string;
  sort: number;
  img: string;
  /** A full address, in place of `img`. */
  imgHtml: string;
  /** Where a tap leads, one of `eGetWay`; 0 for nowhere. */
  line: number;
}

declare global {
  interface ActivityTables {
    activityPumpRef: ActivityPumpRef;
  }
}

export function praisedNow(rows: readonly ActivityPumpRef[]) {
  return rows.filter((row) => row.show && hasIcon(row.funcOpen) && isNow(row.time)).sort((a, b) => a.sort - b.sort);
}

/** The function's icon stands in the main city. */
function hasIcon(fnId: number) {
  const row = fnId > 0 && OpenMgr.checkOpenId(fnId) && FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId);
  return !!row && !!callByName('MainCityIconCustomChecker', 'isShowIcon', row);
}

function isNow(span: string) {
  if (!span) return true;
  const [from, to] = span.split('-').map((text) => TimerUtils.getTimeByStr2(text));
  const now = TimerUtils.serverTime;
  return from <= now && now < to;
}
