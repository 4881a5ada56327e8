/** Announces whoever comes to town with a title. */
import { Command } from '../../../framework/Command';
import type { Notification } from '../../../framework/Notification';
import type { CmdCustomRumorLoginBC } from '../../../gen/proto/customRumor_pb';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';

export class CustomRumorCmd extends Command {
  override execute(notification: Notification) {
    // She may be in the middle of something, and one guest is enough each time that she is back.
    DialogViewManager.ins().pushOffer('CustomRumorDialog', notification.getBody<CmdCustomRumorLoginBC>());
  }
}
