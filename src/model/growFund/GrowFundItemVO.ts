/**
 * Milestone of a growth fund (成长基金): its rewards, and whether the player can claim them. Players buy a fund once, and
 * get rewards as they progress in the game.
 */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdGrowFundInfo } from '../../gen/proto/growFund_pb';
import { ItemUtils } from '../item/ItemUtils';
import { FREE_TRACK, type GrowFundTaskRef, type GrowFundTypeRef } from './growFundTables';

export enum GrowFundState {
  /** The player has to buy the fund first. */
  Locked = 0,
  /** The player hasn't reached the milestone. */
  UnderWay = 1,
  Claimable = 2,
  /** The player has claimed all rewards of the milestone. */
  Taken = 3,
  /** The player has claimed the free reward. They get the other rewards only if they buy the fund. */
  FreeTaken = 4,
  /** The player claimed the free reward before they bought the fund, and can claim the other rewards now. */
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

  // ---- texts and buttons in the list of milestones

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

  /** True if the player has reached the milestone, but gets no reward because they haven't bought the fund. */
  get notBuyAndFinish() {
    return this.state === Locked && this.progress >= this.task.count;
  }
}
