/** Returns the text and colour that show whether a player is online, or how long ago the player was online. */
import { Lang } from '../text/Lang';
import { TimerUtils } from './TimerUtils';

const [HERE, AWAY] = ['#22a74a', '#ff8383'];

export function presence(isOnline: boolean, offlineTime: number): { text: string; color: string } {
  if (isOnline) return { text: `(${Lang.p115})`, color: HERE };
  if (!offlineTime) return { text: '', color: AWAY };
  const { day, hour, minute, second } = TimerUtils.timeParse(TimerUtils.serverTime - offlineTime);
  const parts = [
    [day, Lang.p418],
    [hour, Lang.p419],
    [minute, Lang.p420],
  ] as const;
  const [count, unit] = parts.find(([amount]) => amount > 0) ?? [second, Lang.p421];
  return { text: `(${count}${unit})`, color: AWAY };
}
