/** A pack in a rank activity's shop, and how many of it the player had. */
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
