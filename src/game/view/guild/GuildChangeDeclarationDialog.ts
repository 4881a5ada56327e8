/** Dialog where guild leaders change the declaration that players outside the guild read. */
import { eGuildInfo } from '../../../core/defs/eGuildInfo';
import { Lang } from '../../../core/text/Lang';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildTextDialog } from './GuildTextDialog';

/**
 * Differs from the announcement dialog only in the values of words. The behaviour is inherited
 * from GuildTextDialog.
 */
export class GuildChangeDeclarationDialog extends GuildTextDialog {
  static override readonly NAME = 'GuildChangeDeclarationDialog';

  /**
   * The declaration is part of baseInfo, unlike the bulletin, so two levels can be missing. In
   * either case the text is empty.
   */
  protected get words() {
    return {
      title: Lang.p454,
      label: Lang.p455,
      text: GuildProxy.re.guildInfoData?.baseInfo?.declaration ?? '',
      min: GuildConst.GUILD_DECLARATION_MIN_LEN,
      max: GuildConst.GUILD_DECLARATION_MAX_LEN,
      type: eGuildInfo.Declaration,
    };
  }
}
