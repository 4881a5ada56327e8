/** Opens the screen for one of the basic functions in `EMGFnId`, such as the login. */
import { EMGFnId } from '../core/defs/EMGFnId';
import { EMGWinType } from '../core/defs/EMGWinType';
import { getOpenName } from '../core/defs/MGNotifyName';
import { Command } from '../framework/Command';
import type { Notification } from '../framework/Notification';

interface Jump {
  fnId: EMGFnId;
  args?: unknown;
}

export class JumpCmd extends Command {
  override execute(notification: Notification) {
    const { fnId, args } = notification.getBody<Jump>();
    const window = EMGWinType[EMGFnId[fnId] as keyof typeof EMGWinType];
    if (window) this.sendNotification(getOpenName(window), args);
  }
}
