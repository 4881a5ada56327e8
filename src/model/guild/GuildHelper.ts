/** Opens the guild's screens from other features. */
import type { PointerEvent } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GlobalData } from '../player/GlobalData';
import type { GuildMember } from './GuildMember';

export class GuildHelper {
  /**
   * Opens the guild screen, or a list of guilds if the player has no guild. If the player tapped a reminder in the
   * chat, `reminder` is its type, and the guild screen opens what the reminder is about.
   */
  static joinGuildModel(_source: unknown, reminder?: number | null, click?: PointerEvent | null) {
    const screen = GlobalData.player.guildId > 0 ? 'GuildMainView' : 'GuildListDialog';
    ViewMgr.it.pushFrom(click?.target, screen, reminder ? [null, reminder] : undefined);
  }

  static openGuildAppointDialog(member: GuildMember) {
    ViewMgr.it.pushByName('GuildAppointDialog', [member]);
  }

  static openGuildChairmanTransferListDialog() {
    ViewMgr.it.pushByName('GuildChairmanTransferListDialog');
  }
}
