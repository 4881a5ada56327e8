/** Shows a dialog when another player logs in who has a payment title (名动江湖), which players get for payments. */
import { Command } from '../../../framework/Command';
import type { Notification } from '../../../framework/Notification';
import type { CmdCustomRumorLoginBC } from '../../../gen/proto/customRumor_pb';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';

export class CustomRumorCmd extends Command {
  override execute(notification: Notification) {
    // The dialog opens when the player is back in the city, and not directly after another pop-up.
    DialogViewManager.ins().pushOffer('CustomRumorDialog', notification.getBody<CmdCustomRumorLoginBC>());
  }
}
