/**
 * Dialog shown when another player with a title for payments (名动江湖) logs in. A check box mutes that player for today.
 */
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdCustomRumorLoginBC } from '../../../gen/proto/customRumor_pb';
import { CustomRumorDialogUI } from '../../../gen/ui/ui/customRumor/CustomRumorDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CustomRumorProxy } from '../../../model/customRumor/CustomRumorProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Fills the dialog from the login message that comes as the screen argument, then sends a request
 * with that player's id. The look of the figure arrives separately, through the reaction to
 * `GetPlayerClothing`, so the dialog can be visible before the figure is dressed. Ticking the box
 * changes nothing but the view; the mute is applied when the dialog closes.
 */
declare global {
  interface ScreenArgs {
    CustomRumorDialog: CmdCustomRumorLoginBC;
  }
}

export class CustomRumorDialog extends BaseMediator<CustomRumorDialogUI> {
  static override readonly NAME = 'CustomRumorDialog';
  override readonly layout = CustomRumorDialogUI;

  override onInitUI() {
    const { view } = this;
    const { playerId, playerName, title } = this.getArgs<'CustomRumorDialog'>();
    view.lbName.text = playerName;
    view.imgName.skin = PathUtil.getTitleUrl(title);
    view.btnSelect.on(NodeEvent.Tap, this, () => {
      view.checkMute.selected = !view.checkMute.selected;
    });
    void DressProxy.re.send1916(playerId);
  }

  protected override readonly reactions: Reactions = {
    // An answer without clothing or without a look becomes an empty list, so `setLook` gets a list
    // in either case.
    [CmdCode.GetPlayerClothing]: ({ clothingInfo }) => this.view.stand.setLook(clothingInfo?.look?.clothingRefId ?? []),
  };

  override onClose() {
    // The tick counts as it stands at closing, so a player who ticks the box and clears it again
    // mutes nobody.
    if (this.view.checkMute.selected) CustomRumorProxy.re.mute(this.getArgs<'CustomRumorDialog'>().playerId);
    super.onClose();
  }
}
