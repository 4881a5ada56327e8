/** Asks first whether she means somebody of her own guild. */
import { Lang } from '../../../../core/text/Lang';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../../model/player/GlobalData';

export function askBeforeGuildmate({ guildId }: { guildId: number }, goOn: () => void) {
  if (guildId > 0 && guildId === Number(GlobalData.player.guildId)) UIHelper.showConfirmView(Lang.y212, goOn);
  else goOn();
}
