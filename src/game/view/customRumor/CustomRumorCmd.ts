/** Shows a dialog when another player with a payment title (名动江湖) logs in. Players get these titles for payments. */
import { Command } from '../../../framework/Command';
import type { Notification } from '../../../framework/Notification';
import type { CmdCustomRumorLoginBC } from '../../../gen/proto/customRumor_pb';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';

export class CustomRumorCmd extends Command {
  override execute(notification: Notification) {
    // The dialog waits until the player is in the city and has seen no other pop-up there.
    DialogViewManager.ins().pushOffer('CustomRumorDialog', notification.getBody<CmdCustomRumorLoginBC>());
  }
}
