/**
 * Opens the screen of the travelling merchant (远方商队), who sells packs of items, as soon as the player is back on the
 * city screen.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import { ViewMgr } from '../../mg/view/common/ViewMgr';

export class ActivityCmd extends Command {
  override execute(notification: Notification) {
    // Waits until the player is back on the city screen, so that the pop-up doesn't interrupt anything.
    if (notification.getName() === NotifyName.Open_LimitCaravanView)
      ViewMgr.it.updateBackMainCityOpen({ view: 'LimitCaravanView' });
  }
}
