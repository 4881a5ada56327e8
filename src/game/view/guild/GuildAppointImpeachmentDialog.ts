/** Dialog where a guild member pays to replace a president who has been offline for too long. */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildAppointImpeachmentDialogUI } from '../../../gen/ui/ui/guild/GuildAppointImpeachmentDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildConfigRefMgr } from '../../../model/guild/config/GuildConfigRefMgr';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Shows the price of an impeachment and sends the request when the player can pay it. Both the
 * displayed item and the check on tap read the same `price` getter, so they can't disagree.
 * Leaving the guild closes the dialog.
 */
export class GuildAppointImpeachmentDialog extends BaseMediator<GuildAppointImpeachmentDialogUI> {
  static override readonly NAME = 'GuildAppointImpeachmentDialog';
  override readonly layout = GuildAppointImpeachmentDialogUI;

  private get price() {
    return GuildConfigRefMgr.it.getGuildConfigRefById(1)?.dhLeaderItem ?? '';
  }

  override onInitUI() {
    const { cell, btnImpeach } = this.view;
    // Only the first item of the price is displayed, while the check in `impeach` covers the whole
    // price string.
    cell.setData(ItemUtils.design2itemList(this.price)[0]);
    btnImpeach.on(NodeEvent.Tap, this, this.impeach);
  }

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };

  private async impeach(click: PointerEvent) {
    // The check tells the player what is lacking, so this method just stops.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(this.price, click)) return;
    // Waits for the request, so the success tip doesn't appear if it fails.
    await GuildProxy.re.sendGuildImpeachment();
    UIHelper.showTips(Lang.w284);
  }
}
