/** What the arena's hourly reward has come to. The server pays by the same sum. */
import { Hour } from '../../core/defs/Constants';

export interface HourlyReward {
  lastRewardTime: number;
  /** Up to here it is reckoned, and this is what came of it. */
  autoRewardTime: number;
  autoRewardsCount: number;
}

/** It grows for a window after the last claim: then all of it is paid at the present rank. */
export function pendingReward(reward: HourlyReward, perHour: number, window: number, now: number) {
  const { lastRewardTime, autoRewardTime, autoRewardsCount } = reward;
  const left = Math.max(0, lastRewardTime + window - now);
  if (!left) return { left, amount: (window / Hour) * perHour };
  const elapsed = Math.min(now - autoRewardTime, window);
  return { left, amount: Math.floor(elapsed / Hour) * perHour + autoRewardsCount };
}
