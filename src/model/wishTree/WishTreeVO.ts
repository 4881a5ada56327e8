/** What the player has in one of the wish tree's pools. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdWishTreeBox, CmdWishTreeInfo, CmdWishTreeRspMsg, CmdWishTreeTimes } from '../../gen/proto/wishTree_pb';

export class WishTreeVO {
  readonly refId: number;
  readonly box: CmdWishTreeBox | undefined;
  readonly totalCount: number;
  /** From then on the next wish is free. */
  freeTime: number;
  /** Wishes that count against the pool's cap. */
  diamondNum: number;
  private times: readonly CmdWishTreeTimes[];

  constructor({ refId, freeTime, times, box, totalCount, diamondNum }: CmdWishTreeInfo) {
    this.refId = refId;
    this.freeTime = longToNumber(freeTime);
    this.times = times;
    this.box = box;
    this.totalCount = totalCount;
    this.diamondNum = diamondNum;
  }

  /** How often she has wished without something of the class. */
  getTime(classRefId: number) {
    return this.times.find(({ refId }) => refId === classRefId);
  }

  take({ freeTime, diamondNum, times }: CmdWishTreeRspMsg) {
    this.freeTime = longToNumber(freeTime);
    this.diamondNum = diamondNum;
    this.times = times;
  }
}
