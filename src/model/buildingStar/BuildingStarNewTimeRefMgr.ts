/** Data table with the weekly schedule of the star tower: the auditions for theatre roles, and the theatre play. */
import { RefLoader } from '../../core/config/RefLoader';
import { Day, Second } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import { single } from '../../framework/single';

export interface BuildingStarNewTimeRef {
  refId: number;
  /** Start, in seconds after Monday 00:00. */
  startTime: number;
  endTime: number;
}

/** Ids of the data rows for the auditions and for the theatre play. */
export const [AUDITION, PLAY] = [1, 2];
const SUNDAY = 6 * Day;

export class BuildingStarNewTimeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BuildingStarNewTimeRef>('BuildingStarNewTimeRef');

  getBuildingStarNewTimeRefRefDicttRefById(refId: number) {
    return this.rows.get(refId);
  }

  /** Returns when the auditions or the play begin and end this week, as server time in milliseconds. */
  windowOf(refId: number) {
    const monday = TimerUtils.formatTimeWeekly(TimerUtils.serverTime);
    const { startTime = 0, endTime = 0 } = this.rows.get(refId) ?? {};
    return { start: monday + startTime * Second, end: monday + endTime * Second };
  }

  /** Returns the first and the last date of this week's season, as text. */
  getActivityTime() {
    const monday = TimerUtils.formatTimeWeekly(TimerUtils.serverTime);
    return `${TimerUtils.timeFormat(monday, 'yyyy.MM.dd')}-${TimerUtils.timeFormat(monday + SUNDAY, 'MM.dd')}`;
  }
}
