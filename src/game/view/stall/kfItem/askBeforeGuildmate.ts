/**
 * Calls `goOn` to attack a slot in the cross-server market. If a member of the player's guild holds the slot, the
 * player has to confirm first.
 */
import { Lang } from '../../../../core/text/Lang';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../../model/player/GlobalData';

export function askBeforeGuildmate({ guildId }: { guildId: number }, goOn: () => void) {
  if (guildId > 0 && guildId === Number(GlobalData.player.guildId)) UIHelper.showConfirmView(Lang.y212, goOn);
  else goOn();
}
