/** Calculates for how many milliseconds the player was away before this login. */
import { Second } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import { GlobalData } from './GlobalData';

/**
 * Some servers send the seconds since the logout, others the time of the logout. Values above this limit are
 * times, because nobody is away for 30 years.
 */
const EARLIEST_MOMENT = 1_000_000_000;

export function timeAway(): number {
  const { lastOfflineTime } = GlobalData.player;
  if (lastOfflineTime > EARLIEST_MOMENT) return Math.max(0, TimerUtils.serverTime - lastOfflineTime);
  return lastOfflineTime * Second;
}
