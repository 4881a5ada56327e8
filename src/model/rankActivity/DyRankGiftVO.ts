/** Pack in the shop of a ranking contest (有奖冲榜), and how many of it the player has bought. */
import type { DyRankActivityVO } from './DyRankActivityVO';
import type { RankGiftRef } from './rankActivityTables';

export class DyRankGiftVO {
  constructor(
    private readonly state: DyRankActivityVO,
    readonly ref: RankGiftRef,
  ) {}

  get activityId() {
    return this.state.activityId;
  }

  get buyCount() {
    return this.state.getBuyCount(this.ref.refId);
  }

  /** How many more of this pack the player can buy. */
  get left() {
    return Math.max(0, this.ref.count - this.buyCount);
  }

  isFree() {
    return !this.ref.cost && !this.ref.productId;
  }

  isExchange() {
    return !!this.ref.cost;
  }

  isRecharge() {
    return !this.ref.cost && this.ref.productId > 0;
  }
}
