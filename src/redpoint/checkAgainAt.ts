/**
 * Checks a badge again at a certain time. Some badges change without any notification, for example when a waiting time
 * ends.
 */
import { NotifyName } from '../core/defs/NotifyName';
import { TimerUtils } from '../core/util/TimerUtils';
import { ExpireTimerProxy } from '../framework/ExpireTimerProxy';

/**
 * Calls a method of a badge controller, such as "guildCtrlFn.showBuild", right after the given server time. Does
 * nothing if that time has passed.
 */
export function checkAgainAt(time: number, operation: `${string}.${string}`) {
  if (time >= TimerUtils.serverTime) ExpireTimerProxy.re.add(time + 1, { name: NotifyName.BadgeTime, body: operation });
}
