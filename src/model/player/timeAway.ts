/** How long the player was away before this login, in milliseconds; 0 for none. */
import { Second } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import { GlobalData } from './GlobalData';

/** Some game servers tell the seconds away, others the moment at which she left; no absence lasts 30 years. */
const EARLIEST_MOMENT = 1_000_000_000;

export function timeAway(): number {
  const { lastOfflineTime } = GlobalData.player;
  if (lastOfflineTime > EARLIEST_MOMENT) return Math.max(0, TimerUtils.serverTime - lastOfflineTime);
  return lastOfflineTime * Second;
}
