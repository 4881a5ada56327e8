/** Dialog where guild leaders change the announcement that members read. */
import { eGuildInfo } from '../../../core/defs/eGuildInfo';
import { Lang } from '../../../core/text/Lang';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildTextDialog } from './GuildTextDialog';

/**
 * Supplies only the texts, limits and target field. Everything else is inherited from
 * GuildTextDialog.
 */
export class GuildChangeAnnouncementDialog extends GuildTextDialog {
  static override readonly NAME = 'GuildChangeAnnouncementDialog';

  /**
   * A getter, so each access reads the current bulletin from the proxy. The text is empty while no
   * guild info is loaded.
   */
  protected get words() {
    return {
      title: Lang.p452,
      label: Lang.p453,
      text: GuildProxy.re.guildInfoData?.bulletin ?? '',
      min: GuildConst.GUILD_BULLETIN_MIN_LEN,
      max: GuildConst.GUILD_BULLETIN_MAX_LEN,
      type: eGuildInfo.Announcement,
    };
  }
}
