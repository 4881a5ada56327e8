/** Opens what activities offer by themselves. */
import { NotifyName } from '../../core/defs/NotifyName';
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import { ViewMgr } from '../../mg/view/common/ViewMgr';

export class ActivityCmd extends Command {
  override execute(notification: Notification) {
    // She may be in the middle of something.
    if (notification.getName() === NotifyName.Open_LimitCaravanView)
      ViewMgr.it.updateBackMainCityOpen({ view: 'LimitCaravanView' });
  }
}
