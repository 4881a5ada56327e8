import type { Node } from '../../../engine';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { Interaction } from './item/ChatInteractItem';

/** Nothing happens once today's are used up. */
export function playTrick({ player, operationId }: Interaction, optionId: number, from: Node) {
  if (GlobalData.player.getPrankCount(operationId) <= 0) return;
  BeMgr.it.bindCode(from, CmdCode.PrankOther);
  ChatProxy.re.sendPrankOther(player.playerId, optionId, player.serverId);
}
