/** Some badges light by the clock alone: whoever checks them says when to look again. */
import { NotifyName } from '../core/defs/NotifyName';
import { TimerUtils } from '../core/util/TimerUtils';
import { ExpireTimerProxy } from '../framework/ExpireTimerProxy';

/** Runs a controller's operation right after that server time; one that has passed is nobody's concern any more. */
export function checkAgainAt(time: number, operation: `${string}.${string}`) {
  if (time >= TimerUtils.serverTime) ExpireTimerProxy.re.add(time + 1, { name: NotifyName.BadgeTime, body: operation });
}
