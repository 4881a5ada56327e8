/** Pop-up that reminds new players of the seven-day sign-in (七日签到). A tap on the picture opens the sign-in. */
import { eFnId } from '../../../core/defs/eFnId';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { WelfareSevenDayPushDialogUI } from '../../../gen/ui/ui/welfare/WelfareSevenDayPushDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { bindMute, showMute } from '../activity/muteBox';

/**
 * Offers two actions: a tap on the picture leads to the sign-in page of the rewards screen, and a
 * checkbox mutes the pop-up. The checkbox is drawn again when the server answers that the player's
 * settings are saved.
 */
export class WelfareSevenDayPushDialog extends BaseMediator<WelfareSevenDayPushDialogUI> {
  static override readonly NAME = 'WelfareSevenDayPushDialog';
  override readonly layout = WelfareSevenDayPushDialogUI;

  override onInitUI() {
    bindMute(this.view);
    this.view.imgPicture.on(NodeEvent.Tap, this, this.follow);
  }

  protected override readonly reactions: Reactions = { [CmdCode.PlayerSaveTempData]: () => showMute(this.view) };

  private follow({ target }: PointerEvent) {
    // The new screen opens before this one is destroyed, because `target` is a node of this
    // pop-up. The id in the arguments selects the tab page.
    ViewMgr.it.pushFrom(target, 'WelfareDialog', [eFnId.sevenDaySign]);
    this.destroy();
  }
}
