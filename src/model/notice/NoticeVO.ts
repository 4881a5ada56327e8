/** A notice of the back office, or a line that the chat lets run across the screen. */
import { Minute } from '../../core/defs/Constants';
import { REQ } from '../../core/defs/classes';
import { eNOTICE_TYPE } from '../../core/defs/eNOTICE_TYPE';
import { TimerUtils } from '../../core/util/TimerUtils';
import { RollQueue } from './RollQueue';

/** As the back office lists it. */
export interface NoticeRecord {
  id: number;
  type: eNOTICE_TYPE;
  startTime?: number | string;
  endTime?: number | string;
  content?: string;
}

/** A page of a login or activity notice, as its editor saved it. */
export interface NoticePage {
  title?: string;
  /** Markup. */
  content?: string;
  lineHeight?: number | string;
  letterSpacing?: number | string;
  subtitleFontSize?: number | string;
}

/** Where lines run; it stands among the screens. */
export interface RollLine {
  /** A line is on its way. */
  readonly isRun: boolean;
  run(notice: NoticeVO): void;
  stop(): void;
}

const pagesBegin = /^\s*\{\s*"list"\s*:/;
const NO_LINE: RollLine = { isRun: false, run() {}, stop() {} };
/** Lines of the client's own count down from here: the back office's ids are positive. */
let ownId = 0;
/** Whoever comes back to the city later finds them in the chat. */
const FRESH = 5 * Minute;

export class NoticeVO {
  readonly id: number;
  readonly type: eNOTICE_TYPE;
  readonly startTime: number;
  /** 0 for no end. */
  readonly endTime: number;
  readonly content: string;

  constructor({ id, type, startTime, endTime, content }: NoticeRecord) {
    this.id = id;
    this.type = Number(type);
    this.startTime = Number(startTime) || 0;
    this.endTime = Number(endTime) || 0;
    this.content = String(content ?? '');
  }

  static msgsToVOs(records: readonly NoticeRecord[]): NoticeVO[] {
    return records.map((record) => new NoticeVO(record));
  }

  /** A line of the system's; the chat gives private ones the kind 6, which runs like the others. */
  static createSystem(text: string, _chatKind?: number) {
    return ownLine(eNOTICE_TYPE.ROLL_SYSTEM, text);
  }

  static createCustom(text: string) {
    return ownLine(eNOTICE_TYPE.ROLL_CUSTOM, text);
  }

  /** It is to be shown now. */
  get isOpen() {
    const now = TimerUtils.serverTime;
    return this.startTime <= now && (!this.endTime || now < this.endTime);
  }

  /** Its pages; a text that has none is one page. */
  get pages(): NoticePage[] {
    if (!pagesBegin.test(this.content)) return this.content ? [{ content: this.content }] : [];
    try {
      const { list } = JSON.parse(this.content);
      return Array.isArray(list) ? list.filter((page) => page && typeof page === 'object') : [];
    } catch {
      return [];
    }
  }

  // ---- of lines that run

  /** The operators sent it: the server may be about to close. */
  get isOfficial() {
    return this.id > 0;
  }

  /** The lines that wait. */
  get tick() {
    return RollQueue.it;
  }

  get view(): RollLine {
    return (REQ('RollNoticeLine') as { it: RollLine } | undefined)?.it ?? NO_LINE;
  }
}

function ownLine(type: eNOTICE_TYPE, content: string) {
  return new NoticeVO({ id: --ownId, type, content, endTime: TimerUtils.serverTime + FRESH });
}
