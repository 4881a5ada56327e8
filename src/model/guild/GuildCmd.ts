/** Opens the guild's feast: its preparations from wherever they are asked for, and its tables once she is let in. */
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
