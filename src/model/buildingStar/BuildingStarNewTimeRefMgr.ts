/** When in a week stars audition, and when the play is on. */
import { RefLoader } from '../../core/config/RefLoader';
import { Day, Second } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import { single } from '../../framework/single';

export interface BuildingStarNewTimeRef {
  refId: number;
  /** In seconds after the week's first midnight. */
  startTime: number;
  endTime: number;
}

/** Its rows. */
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

  /** This week's window, as moments. */
  windowOf(refId: number) {
    const monday = TimerUtils.formatTimeWeekly(TimerUtils.serverTime);
    const { startTime = 0, endTime = 0 } = this.rows.get(refId) ?? {};
    return { start: monday + startTime * Second, end: monday + endTime * Second };
  }

  /** The days of this week's season. */
  getActivityTime() {
    const monday = TimerUtils.formatTimeWeekly(TimerUtils.serverTime);
    return `${TimerUtils.timeFormat(monday, 'yyyy.MM.dd')}-${TimerUtils.timeFormat(monday + SUNDAY, 'MM.dd')}`;
  }
}
