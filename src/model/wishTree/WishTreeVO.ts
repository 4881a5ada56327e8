/** The player's state in one prize pool of the wish tree (许愿树), for example when the next wish is free. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdWishTreeBox, CmdWishTreeInfo, CmdWishTreeRspMsg, CmdWishTreeTimes } from '../../gen/proto/wishTree_pb';

export class WishTreeVO {
  readonly refId: number;
  readonly box: CmdWishTreeBox | undefined;
  readonly totalCount: number;
  /** Time from which the next wish is free. */
  freeTime: number;
  /** How many of today's wishes count for the daily limit. Free wishes and wishes that tickets pay for don't count. */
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

  /**
   * Returns the counter for a group of prizes. The counter's `times` is the number of wishes since the player last won
   * one of these prizes.
   */
  getTime(classRefId: number) {
    return this.times.find(({ refId }) => refId === classRefId);
  }

  take({ freeTime, diamondNum, times }: CmdWishTreeRspMsg) {
    this.freeTime = longToNumber(freeTime);
    this.diamondNum = diamondNum;
    this.times = times;
  }
}
