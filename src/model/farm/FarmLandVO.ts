/** Plot of the farm (农场), with the tree that grows there. */
import { type Long, longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';

export class FarmLandVO {
  readonly harvestTime: number;

  constructor(
    readonly index: number,
    /** Planted sapling, or 0 if the plot is empty. */
    readonly seedRefId: number,
    harvestTime: Long,
  ) {
    this.harvestTime = longToNumber(harvestTime);
  }

  get isEmpty() {
    return !this.seedRefId;
  }

  get isGrowing() {
    return this.seedRefId > 0 && this.harvestTime > TimerUtils.serverTime;
  }

  get isRipe() {
    return this.seedRefId > 0 && this.harvestTime <= TimerUtils.serverTime;
  }
}
