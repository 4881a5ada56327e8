/**
 * Opens a screen of the guild feast (花朝宴), a weekly party: `GuildFeastMain` for its preparations, or
 * `ManorGuildFeastView` once the player has entered the feast.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import { ViewMgr } from '../../mg/view/common/ViewMgr';

export class GuildCmd extends Command {
  override execute(notification: Notification) {
    const isInvited = notification.getName() === NotifyName.Open_GuildFeastMain;
    ViewMgr.it.pushByName(isInvited ? 'GuildFeastMain' : 'ManorGuildFeastView');
  }
}
