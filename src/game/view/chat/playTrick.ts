import { ChatProxy } from '../../../model/chat/ChatProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import type { Interaction } from './item/ChatInteractItem';

/** Nothing happens once today's are used up. */
export function playTrick({ player, operationId }: Interaction, optionId: number) {
  if (GlobalData.player.getPrankCount(operationId) <= 0) return;
  ChatProxy.re.sendPrankOther(player.playerId, optionId, player.serverId);
}
