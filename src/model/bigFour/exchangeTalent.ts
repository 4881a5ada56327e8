/** Has a talent come for the currency of her list; whoever calls it has looked whether the player can pay. */
import { AppFacade } from '../../framework/AppFacade';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemUtils } from '../item/ItemUtils';

export async function exchangeTalent(refId: number) {
  const { reward } = await SocketClient.it.send(CmdCode.BigFourTalentExchange, { refId });
  UIHelper.showRewardView(ItemUtils.server2itemList(reward));
  AppFacade.it.sendNotification(CmdCode.BigFourTalentExchange);
}
