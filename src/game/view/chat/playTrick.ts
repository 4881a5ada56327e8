import { ChatProxy } from '../../../model/chat/ChatProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import type { Interaction } from './item/ChatInteractItem';

/** Plays a prank on another player. Does nothing if the player has no attempts left today. */
export function playTrick({ player, operationId }: Interaction, optionId: number) {
  if (GlobalData.player.getPrankCount(operationId) <= 0) return;
  ChatProxy.re.sendPrankOther(player.playerId, optionId, player.serverId);
}
