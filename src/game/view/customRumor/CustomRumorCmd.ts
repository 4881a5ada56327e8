/** Shows a dialog when another player with a payment title (名动江湖) logs in. Players get these titles for payments. */
import { Command } from '../../../framework/Command';
import type { Notification } from '../../../framework/Notification';
import type { CmdCustomRumorLoginBC } from '../../../gen/proto/customRumor_pb';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';

export class CustomRumorCmd extends Command {
  override execute(notification: Notification) {
    // The dialog opens only in the city, and only if no other pop-up has appeared since the player came there.
    DialogViewManager.ins().pushOffer('CustomRumorDialog', notification.getBody<CmdCustomRumorLoginBC>());
  }
}
