/** Dialog with a link to the players' community (同好社区), which is in a separate app. */
import { eFnId } from '../../../core/defs/eFnId';
import { NodeEvent } from '../../../engine';
import { KwDialogUI } from '../../../gen/ui/ui/partner/KwDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/**
 * Reads the community link from the channel's JSON config when the dialog is set up, and passes it
 * to the platform's SDK when the player taps btnEnt. Without the config or its kwUrl, the SDK gets
 * an empty url.
 */
export class KwDialog extends BaseMediator<KwDialogUI> {
  static override readonly NAME = 'KwDialog';
  static override readonly fnId = eFnId.TeShanKw;
  override readonly layout = KwDialogUI;

  override onInitUI() {
    const { kwUrl = '' } = GameConfig.gameConfig().channelJsonConfigs ?? {};
    this.view.btnEnt.on(NodeEvent.Tap, this, () => SdkPlatform.instance.openTeShanApp({ url: kwUrl }));
  }
}
