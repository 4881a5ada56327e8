/** A timed activity as the server has planned it, with its times, texts, pictures and own data tables. */
import { Day } from '../../core/defs/Constants';
import type { ActivityMarks } from '../../core/util/activityPhase';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import { NetLog } from '../../runtime/log/loggers';
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';

declare global {
  /**
   * Types of the rows in the activities' data tables. Files that use such a table add its type with `declare global`.
   */
  interface ActivityTables {}
}

type Refs = { readonly [Table in keyof ActivityTables]?: readonly ActivityTables[Table][] };

export class DynamicActivityVO extends BaseMsgVO implements ActivityMarks {
  declare readonly activityId: string;
  declare readonly activityName: string;
  declare readonly activityType: CmdEnumActivityType;
  declare readonly order: number;
  /** True if the activity is switched on. This doesn't depend on the time. */
  declare readonly isOpen: boolean;
  declare readonly startTime: number;
  declare readonly endTime: number;
  declare readonly title: string;
  declare readonly description: string;
  declare readonly extJsons: string;
  declare readonly openTime: number;
  declare readonly closeTime: number;
  declare readonly awardStartTime: number;
  declare readonly awardEndTime: number;
  declare readonly icon: string;
  declare readonly headDescription: string;
  declare readonly headTitle: string;
  declare readonly headTitleDesc: string;
  declare readonly extend: string;
  declare readonly activityLogo: string;
  declare readonly giftIcon: string;
  declare readonly buttonIcon1: string;
  declare readonly buttonIcon2: string;
  declare readonly buttonIcon3: string;
  declare readonly mainIcon: string;

  /** True after the client has sent the event `ACTIVITY_REWARDING`, which means that rewards can be claimed. */
  rewardingEvent = false;
  private tables: Refs | null = null;

  /** Replaces all data when the server has changed the activity. Code that keeps this object sees the new data. */
  renew(message: object) {
    this.rewardingEvent = false;
    this.tables = null;
    return this.copySrc(message);
  }

  /** Data tables by name. If a table is unreadable, it has no rows, and an error is logged once. */
  get refs(): Refs {
    this.tables ??= parseTables(this);
    return this.tables;
  }

  /** Returns the rows of a data table, or an empty list if the activity doesn't have this table. */
  rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    return this.refs[table] ?? [];
  }

  // ---- current phase and day of the activity

  get getSurplusTime() {
    return this.endTime - TimerUtils.serverTime;
  }

  /** True while players can take part. */
  get isUse() {
    return isWithin(this.startTime, this.endTime);
  }

  /**
   * True from the start until the activity closes. Between `endTime` and `closeTime`, players can only claim rewards.
   */
  get isAction() {
    return isWithin(this.startTime, this.closeTime);
  }

  /** True while screens can show the activity, which may be before its start. */
  get isUiOpen() {
    return isWithin(this.openTime, this.closeTime);
  }

  get isShow() {
    return this.isOpen && this.isUiOpen;
  }

  get noClose() {
    return this.closeTime > TimerUtils.serverTime;
  }

  /** Current day of the activity: 1 for the first, 0 or less before the activity begins. */
  get day() {
    const days = Math.round((TimerUtils.getNowZeroPoint() - TimerUtils.zeroPoint(this.startTime)) / Day);
    return TimerUtils.serverTime < this.startTime ? Math.min(days, 0) : days + 1;
  }
}

function isWithin(from: number, to: number) {
  const now = TimerUtils.serverTime;
  return from <= now && now < to;
}

/** Reads the data tables in the JSON text `extJsons`. Its keys are file names, such as "flopGiftRef.json". */
function parseTables({ activityId, extJsons }: DynamicActivityVO): Refs {
  const read = (table: string, text: unknown): unknown => {
    try {
      return JSON.parse(String(text));
    } catch (error) {
      NetLog.error(`The activity ${activityId} has unreadable data: ${table}`, error);
      return null;
    }
  };
  const files = Object.entries(read('extJsons', extJsons || '{}') ?? {});
  return Object.fromEntries(files.map(([file, text]) => [file.split('.')[0], rowsIn(read(file, text))]));
}

const rowsIn = (table: unknown) => (Array.isArray(table) ? table.filter((row) => row instanceof Object) : []);
