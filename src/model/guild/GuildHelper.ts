/** Opens the guild's screens from other features. */
import type { PointerEvent } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GlobalData } from '../player/GlobalData';
import type { GuildMember } from './GuildMember';

export class GuildHelper {
  /**
   * Opens the player's guild, or a list of guilds if they have none. `reminder` is the type of a chat message: the
   * guild's screen then opens what the message is about.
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
