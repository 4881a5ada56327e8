/** How long a clothing activity is still played, as its screens say it; empty once it is over. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';

export function timeLeft(state: NormalClothingActivityVO | null) {
  const left = (state?.info?.endTime ?? 0) - TimerUtils.serverTime;
  return left > 0 ? TimerUtils.leftTimer(left, `d${Lang.p71}hh${Lang.p149}mm${Lang.p150}`) : '';
}
