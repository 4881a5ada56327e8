/** The ways into the guild's screens from elsewhere. */
import type { PointerEvent } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GlobalData } from '../player/GlobalData';
import type { GuildMember } from './GuildMember';

export class GuildHelper {
  /** Her own guild, or those that she could join. A reminder's id leads on to what it is about. */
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
