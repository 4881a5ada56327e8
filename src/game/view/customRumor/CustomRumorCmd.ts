/** Announces whoever comes to town with a title. */
import { Command } from '../../../framework/Command';
import type { Notification } from '../../../framework/Notification';
import type { CmdCustomRumorLoginBC } from '../../../gen/proto/customRumor_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';

export class CustomRumorCmd extends Command {
  override execute(notification: Notification) {
    // She may be in the middle of something.
    ViewMgr.it.updateBackMainCityOpen({
      view: 'CustomRumorDialog',
      args: notification.getBody<CmdCustomRumorLoginBC>(),
    });
  }
}
