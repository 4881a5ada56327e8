/** Likes and pranks in the manor that the player is visiting. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdHomeOtherCountVO } from '../../gen/proto/home_pb';

export class ManorOtherCountInfo {
  /** True if the player has liked this manor today. */
  isLiked: boolean;
  totalLikeCount: number;
  todayLikeCount: number;
  todayPrankCount: number;
  /** When the player last left garbage in this manor, in milliseconds since 1970. */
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
