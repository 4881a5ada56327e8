/** Pop-up that invites the player to follow the game's social media page (关注我们). */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { host } from '../../../framework/host';
import { WelfareWeiBoPushDialogUI } from '../../../gen/ui/ui/welfare/WelfareWeiBoPushDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { leaveFor, webAddress } from '../common/webLinks';

/**
 * Takes the address of the page from the channel's configuration and opens it after a tap on the
 * button. In the native app the runtime opens it, and elsewhere `leaveFor` does. The pop-up stays
 * open afterwards, and announces its name when it closes.
 */
export class WelfareWeiBoPushDialog extends BaseMediator<WelfareWeiBoPushDialogUI> {
  static override readonly NAME = 'WelfareWeiBoPushDialog';
  override readonly layout = WelfareWeiBoPushDialogUI;

  override onInitUI() {
    // This pop-up gives no reward, so the list in its layout stays hidden.
    this.view.listReward.visible = false;
    this.view.btnGo.on(NodeEvent.Tap, this, this.follow);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, this.mediatorName);
  }

  private follow() {
    const link = String(GameConfig.gameConfig().channelJsonConfigs?.weiBoUrl ?? '');
    const address = link && webAddress(link);
    // A missing setting and a link that `webAddress` doesn't accept both end here, with a tip and
    // without leaving the game.
    if (!address) return UIHelper.showTips(Lang.y92);
    // Read at the time of the tap, so the size fits the window even if it has changed since the
    // pop-up opened.
    const { innerWidth, innerHeight } = globalThis;
    if (host.nativeRuntime) host.nativeRuntime.setExternalLinkEx(address, 0, 0, innerWidth, innerHeight, true);
    else leaveFor(address);
  }
}
