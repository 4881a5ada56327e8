/** Calculates the hourly reward for the player's rank in the arena. Used by client and server. */
import { Hour } from '../../core/defs/Constants';

export interface HourlyReward {
  /** When the player last claimed the reward. */
  lastRewardTime: number;
  /** When the server last added the hourly reward to `autoRewardsCount`. */
  autoRewardTime: number;
  autoRewardsCount: number;
}

/**
 * Returns the reward that the player can claim now (`amount`), and the milliseconds until it is full (`left`). A full
 * reward is calculated with the current `perHour`, even if `perHour` was different for some of the time.
 */
export function pendingReward(reward: HourlyReward, perHour: number, window: number, now: number) {
  const { lastRewardTime, autoRewardTime, autoRewardsCount } = reward;
  const left = Math.max(0, lastRewardTime + window - now);
  if (!left) return { left, amount: (window / Hour) * perHour };
  const elapsed = Math.min(now - autoRewardTime, window);
  return { left, amount: Math.floor(elapsed / Hour) * perHour + autoRewardsCount };
}
