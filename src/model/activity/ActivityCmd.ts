/** Opens what activities offer by themselves. */
import { NotifyName } from '../../core/defs/NotifyName';
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';

export class ActivityCmd extends Command {
  override execute(notification: Notification) {
    if (notification.getName() === NotifyName.Open_LimitCaravanView) DialogViewManager.ins().push('LimitCaravanView');
  }
}
