/** A step of a grow fund as the player has it: what it brings, and what its button does. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdGrowFundInfo } from '../../gen/proto/growFund_pb';
import { ItemUtils } from '../item/ItemUtils';
import { FREE_TRACK, type GrowFundTaskRef, type GrowFundTypeRef } from './growFundTables';

export enum GrowFundState {
  /** The fund must be bought first. */
  Locked = 0,
  UnderWay = 1,
  Claimable = 2,
  Taken = 3,
  /** The free part is taken, and the fund isn't bought. */
  FreeTaken = 4,
  /** The free part was taken before the fund was bought: the rest waits. */
  RestClaimable = 5,
}

const { Locked, UnderWay, Claimable, Taken, FreeTaken, RestClaimable } = GrowFundState;

export function growFundState(info: CmdGrowFundInfo, { rewardType }: GrowFundTypeRef, task: GrowFundTaskRef) {
  const isReached = longToNumber(info.progress) >= task.count;
  const isFreeTaken = info.freeReceivedId.includes(task.refId);
  if (info.buy) {
    if (info.receivedId.includes(task.refId)) return Taken;
    if (!isReached) return UnderWay;
    return isFreeTaken ? RestClaimable : Claimable;
  }
  if (rewardType !== FREE_TRACK) return Locked;
  if (isFreeTaken) return FreeTaken;
  return isReached ? Claimable : UnderWay;
}

export class GrowFundItemVO {
  private activityId = '';
  private task!: GrowFundTaskRef;
  private progress = 0;
  state = Locked;

  setRefIdAndLv(activityId: string, task: GrowFundTaskRef, progress: number, state: GrowFundState) {
    this.activityId = activityId;
    this.task = task;
    this.progress = progress;
    this.state = state;
    return this;
  }

  getActivityId() {
    return this.activityId;
  }

  getRefId() {
    return this.task.refId;
  }

  getTaskRef() {
    return this.task;
  }

  get canClaim() {
    return this.state === Claimable || this.state === RestClaimable;
  }

  // ---- how its row looks

  getTitle() {
    return this.task.desc;
  }

  getLvDesc() {
    return `${Math.min(this.progress, this.task.count)}/${this.task.count}`;
  }

  getReward() {
    return ItemUtils.design2itemList(this.task.reward);
  }

  getFreeReward() {
    return ItemUtils.design2itemList(this.task.freeReward);
  }

  get imgVisible() {
    return this.state === Taken;
  }

  get btnVisible() {
    return !this.imgVisible;
  }

  get btnDisable() {
    return this.state === UnderWay;
  }

  get isFreeRewardGot() {
    return [Taken, FreeTaken, RestClaimable].includes(this.state);
  }

  /** She is there, and only the fund is missing. */
  get notBuyAndFinish() {
    return this.state === Locked && this.progress >= this.task.count;
  }
}
