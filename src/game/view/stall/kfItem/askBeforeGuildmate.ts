/**
 * Calls `goOn`, which attacks a player's slot at a stall in the cross-server market. If this player is in the same
 * guild, asks for confirmation first.
 */
import { Lang } from '../../../../core/text/Lang';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../../model/player/GlobalData';

export function askBeforeGuildmate({ guildId }: { guildId: number }, goOn: () => void) {
  if (guildId > 0 && guildId === Number(GlobalData.player.guildId)) UIHelper.showConfirmView(Lang.y212, goOn);
  else goOn();
}
