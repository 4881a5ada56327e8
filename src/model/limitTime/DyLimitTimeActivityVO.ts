/** State of one activity with limited-time goals (限时活动). All its goals count the same thing, such as spent coins. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdDyLimitRewardVO } from '../../gen/proto/limitReward_pb';
import { ActivityState } from '../activity/ActivityState';
import { DyLimitTimeRewardVO } from './DyLimitTimeRewardVO';

export interface LimitRewardTypeRef {
  /** Id of a type of goal, such as spending coins. The tabs of the activities are sorted by this id. */
  refId: number;
  name: string;
  /** Id of the leaderboard for this type of goal, from `CmdRankType`. */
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

  /**
   * Returns the rewards: first those that the player can claim, then those of goals not reached yet, then the claimed
   * ones.
   */
  getRewards() {
    const rewards = this.rows('limitRewardRef').map((row) => new DyLimitTimeRewardVO(this, row));
    return rewards.sort((a, b) => a.getState() - b.getState());
  }
}
