/** Opens the guild's screens from other features. */
import type { PointerEvent } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GlobalData } from '../player/GlobalData';
import type { GuildMember } from './GuildMember';

export class GuildHelper {
  /**
   * Opens the guild screen, or the list of guilds if the player isn't in a guild.
   *
   * `reminder` is the type of the chat message that the player has tapped. It decides which guild dialog opens next.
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
