/** Pictures in the activity pop-up (活动推荐), which shows current activities after the login. */
import { FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import { TimerUtils } from '../../core/util/TimerUtils';
import { callByName } from '../../framework/callByName';
import { OpenMgr } from '../funcOpen/OpenMgr';

export interface ActivityPumpRef {
  refId: number;
  /** 1 if the picture is in use. */
  show: number;
  /** Feature that the picture advertises. */
  funcOpen: number;
  /** When the picture is shown, such as "2026.03.05 10:00:00-2026.03.06 10:00:00". Empty if it is always shown. */
  time: string;
  sort: number;
  img: string;
  /** Web address of the picture. If it isn't empty, it is used in place of `img`. */
  imgHtml: string;
  /** Link that opens when the player taps the picture: a value of `eGetWay`, or 0 for none. */
  line: number;
}

declare global {
  interface ActivityTables {
    activityPumpRef: ActivityPumpRef;
  }
}

/** Returns the pictures that the activity pop-up shows now, in their order. */
export function praisedNow(rows: readonly ActivityPumpRef[]) {
  return rows.filter((row) => row.show && hasIcon(row.funcOpen) && isNow(row.time)).sort((a, b) => a.sort - b.sort);
}

/** Returns true if the city screen shows the icon of this feature. */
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
