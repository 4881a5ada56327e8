/**
 * Opens the guild feast (花朝宴), a weekly party of the guild: its preparations, or the feast itself once the player has
 * entered it.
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
