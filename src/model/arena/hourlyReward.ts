/** Calculates the hourly reward of the arena, for the client and for the game server. */
import { Hour } from '../../core/defs/Constants';

export interface HourlyReward {
  /** When the player last claimed the reward. */
  lastRewardTime: number;
  /** `autoRewardsCount` contains the reward up to this time. */
  autoRewardTime: number;
  autoRewardsCount: number;
}

/**
 * Returns the reward so far, and the milliseconds in which it can still grow. `window` is the longest time that counts.
 * When that time is over, all of it counts with the reward per hour of the player's current rank.
 */
export function pendingReward(reward: HourlyReward, perHour: number, window: number, now: number) {
  const { lastRewardTime, autoRewardTime, autoRewardsCount } = reward;
  const left = Math.max(0, lastRewardTime + window - now);
  if (!left) return { left, amount: (window / Hour) * perHour };
  const elapsed = Math.min(now - autoRewardTime, window);
  return { left, amount: Math.floor(elapsed / Hour) * perHour + autoRewardsCount };
}
