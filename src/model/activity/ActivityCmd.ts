/** Opens the screen of the travelling merchant (远方商队) when the client offers its packs by itself. */
import { NotifyName } from '../../core/defs/NotifyName';
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import { ViewMgr } from '../../mg/view/common/ViewMgr';

export class ActivityCmd extends Command {
  override execute(notification: Notification) {
    // Waits until the player is on the city screen, so that the offer doesn't interrupt them.
    if (notification.getName() === NotifyName.Open_LimitCaravanView)
      ViewMgr.it.updateBackMainCityOpen({ view: 'LimitCaravanView' });
  }
}
