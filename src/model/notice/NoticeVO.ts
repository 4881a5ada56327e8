/**
 * Notice (公告) from the operator: text in a dialog, or a line that scrolls across the screen. Chat messages that scroll
 * are notices, too.
 */
import { Minute } from '../../core/defs/Constants';
import { REQ } from '../../core/defs/classes';
import { eNOTICE_TYPE } from '../../core/defs/eNOTICE_TYPE';
import { TimerUtils } from '../../core/util/TimerUtils';
import { RollQueue } from './RollQueue';

/** Notice in the format of the operator's web server. */
export interface NoticeRecord {
  id: number;
  type: eNOTICE_TYPE;
  startTime?: number | string;
  endTime?: number | string;
  content?: string;
}

/** Page of a login or activity notice, with the text style that its author has chosen. */
export interface NoticePage {
  title?: string;
  /** Text with HTML markup. */
  content?: string;
  lineHeight?: number | string;
  letterSpacing?: number | string;
  subtitleFontSize?: number | string;
}

/** Shows scrolling notices on the screen, one at a time. */
export interface RollLine {
  /** True while a notice is scrolling. */
  readonly isRun: boolean;
  run(notice: NoticeVO): void;
  stop(): void;
}

const pagesBegin = /^\s*\{\s*"list"\s*:/;
const NO_LINE: RollLine = { isRun: false, run() {}, stop() {} };
/**
 * Latest id of a notice that the client has created itself. Such ids are negative. Ids from the operator's web server
 * are positive.
 */
let ownId = 0;
/** Milliseconds after which a chat message doesn't scroll any more. Players can still read it in the chat. */
const FRESH = 5 * Minute;

export class NoticeVO {
  readonly id: number;
  readonly type: eNOTICE_TYPE;
  readonly startTime: number;
  /** Milliseconds since 1970, or 0 if the notice never expires. */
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

  /** Creates a scrolling notice from a system message. `_chatKind` has no effect. */
  static createSystem(text: string, _chatKind?: number) {
    return ownLine(eNOTICE_TYPE.ROLL_SYSTEM, text);
  }

  static createCustom(text: string) {
    return ownLine(eNOTICE_TYPE.ROLL_CUSTOM, text);
  }

  /** True if the notice should be shown now. */
  get isOpen() {
    const now = TimerUtils.serverTime;
    return this.startTime <= now && (!this.endTime || now < this.endTime);
  }

  /** Pages of the notice. Text without pages counts as one page. */
  get pages(): NoticePage[] {
    if (!pagesBegin.test(this.content)) return this.content ? [{ content: this.content }] : [];
    try {
      const { list } = JSON.parse(this.content);
      return Array.isArray(list) ? list.filter((page) => page && typeof page === 'object') : [];
    } catch {
      return [];
    }
  }

  // ---- scrolling notices

  /**
   * True if the notice comes from the operator. Such notices scroll first and over all screens, because they may warn
   * players that the server is about to close.
   */
  get isOfficial() {
    return this.id > 0;
  }

  /** Scrolling notices that are waiting for their turn. */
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
