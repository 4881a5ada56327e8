/** A limited-time reward activity: one value that is measured, and rewards for its targets. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdDyLimitRewardVO } from '../../gen/proto/limitReward_pb';
import { ActivityState } from '../activity/ActivityState';
import { DyLimitTimeRewardVO } from './DyLimitTimeRewardVO';

export interface LimitRewardTypeRef {
  /** What is measured; the tabs stand in this order. */
  refId: number;
  name: string;
  /** Its board, one of `CmdRankType`. */
  rankType: number;
}

export interface LimitRewardRef {
  refId: number;
  target: number;
  desc: string;
  reward: string;
}

declare global {
  interface ActivityTables {
    limitRewardTypeRef: LimitRewardTypeRef;
    limitRewardRef: LimitRewardRef;
  }
}

export class DyLimitTimeActivityVO extends ActivityState {
  private data: CmdDyLimitRewardVO | null = null;

  setData(data: CmdDyLimitRewardVO) {
    this.data = data;
  }

  get typeRef(): LimitRewardTypeRef | undefined {
    return this.rows('limitRewardTypeRef')[0];
  }

  get rankType() {
    return this.typeRef?.rankType ?? 0;
  }

  get extInfo() {
    return this.data?.extInfo ?? '';
  }

  get progress() {
    return longToNumber(this.data?.progress);
  }

  isClaimed(refId: number) {
    return this.data?.rewardIds.includes(refId) ?? false;
  }

  /** What can be claimed first, what was claimed last. */
  getRewards() {
    const rewards = this.rows('limitRewardRef').map((row) => new DyLimitTimeRewardVO(this, row));
    return rewards.sort((a, b) => a.getState() - b.getState());
  }
}
