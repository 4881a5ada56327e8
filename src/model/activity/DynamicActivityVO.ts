/** One activity that the server has scheduled: its times, its texts and pictures, and tables of its own. */
import { Day } from '../../core/defs/Constants';
import type { ActivityMarks } from '../../core/util/activityPhase';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import { NetLog } from '../../runtime/log/loggers';
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';

declare global {
  /** The rows of each table that activities bring; who reads one adds its line, as screens do with `ScreenArgs`. */
  interface ActivityTables {}
}

type Refs = { readonly [Table in keyof ActivityTables]?: readonly ActivityTables[Table][] };

export class DynamicActivityVO extends BaseMsgVO implements ActivityMarks {
  declare readonly activityId: string;
  declare readonly activityName: string;
  declare readonly activityType: CmdEnumActivityType;
  declare readonly order: number;
  /** The server's switch, whatever the time. */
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

  /** It was announced that its awards can be fetched. */
  rewardingEvent = false;
  private tables: Refs | null = null;

  /** Takes what the server says of it now: who holds the record sees a new end, and its new tables. */
  renew(message: object) {
    this.rewardingEvent = false;
    this.tables = null;
    return this.copySrc(message);
  }

  /** Its tables by name. One that can't be read counts as none, and is reported once. */
  get refs(): Refs {
    this.tables ??= parseTables(this);
    return this.tables;
  }

  /** A table's rows; none where it has no such table. */
  rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    return this.refs[table] ?? [];
  }

  // ---- by the server's clock

  get getSurplusTime() {
    return this.endTime - TimerUtils.serverTime;
  }

  /** It is played. */
  get isUse() {
    return isWithin(this.startTime, this.endTime);
  }

  get isAction() {
    return isWithin(this.startTime, this.closeTime);
  }

  get isUiOpen() {
    return isWithin(this.openTime, this.closeTime);
  }

  get isShow() {
    return this.isOpen && this.isUiOpen;
  }

  get noClose() {
    return this.closeTime > TimerUtils.serverTime;
  }

  /** The number of its current day: 1 on the first, 0 or less before it begins. */
  get day() {
    const days = Math.round((TimerUtils.getNowZeroPoint() - TimerUtils.zeroPoint(this.startTime)) / Day);
    return TimerUtils.serverTime < this.startTime ? Math.min(days, 0) : days + 1;
  }
}

function isWithin(from: number, to: number) {
  const now = TimerUtils.serverTime;
  return from <= now && now < to;
}

/** Named after files, such as "flopGiftRef.json". */
function parseTables({ activityId, extJsons }: DynamicActivityVO): Refs {
  const read = (table: string, text: unknown): unknown => {
    try {
      return JSON.parse(String(text));
    } catch (error) {
      NetLog.error(`the activity ${activityId} has an unreadable ${table}`, error);
      return null;
    }
  };
  const files = Object.entries(read('extJsons', extJsons || '{}') ?? {});
  return Object.fromEntries(files.map(([file, text]) => [file.split('.')[0], rowsIn(read(file, text))]));
}

const rowsIn = (table: unknown) => (Array.isArray(table) ? table.filter((row) => row instanceof Object) : []);
