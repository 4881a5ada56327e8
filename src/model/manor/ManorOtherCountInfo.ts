/** What the manor that she visits had today. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdHomeOtherCountVO } from '../../gen/proto/home_pb';

export class ManorOtherCountInfo {
  /** She has liked it today. */
  isLiked: boolean;
  totalLikeCount: number;
  todayLikeCount: number;
  todayPrankCount: number;
  /** Her last prank there. */
  lastPrankTs: number;

  constructor(record: Partial<CmdHomeOtherCountVO> = {}) {
    this.isLiked = record.isLiked ?? false;
    this.totalLikeCount = record.totalLikeCount ?? 0;
    this.todayLikeCount = record.todayLikeCount ?? 0;
    this.todayPrankCount = record.todayPrankCount ?? 0;
    this.lastPrankTs = longToNumber(record.lastPrankTs);
  }

  beginDay() {
    this.isLiked = false;
    this.todayLikeCount = this.todayPrankCount = 0;
  }
}
