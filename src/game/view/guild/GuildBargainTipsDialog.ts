/**
 * Dialog where the player confirms that they want to buy a pack at its current price. Guild members lower this price
 * one by one (众人砍价).
 */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildBargainTipsDialogUI } from '../../../gen/ui/ui/guild/GuildBargainTipsDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildBargainProxy } from '../../../model/guild/GuildBargainProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Shows the price from the arguments and buys the pack when the player confirms. The price serves
 * only for the label and the check of the player's diamonds; the request itself carries just the
 * start time, which identifies the bargain. Going back or leaving the guild closes the dialog
 * without buying.
 */
declare global {
  interface ScreenArgs {
    /**
     * The unused second slot keeps `startTime` in third place, so callers must fill it to pass a
     * start time.
     */
    GuildBargainTipsDialog: readonly [price: string | number, unused?: unknown, startTime?: number];
  }
}

export class GuildBargainTipsDialog extends BaseMediator<GuildBargainTipsDialogUI> {
  static override readonly NAME = 'GuildBargainTipsDialog';
  override readonly layout = GuildBargainTipsDialogUI;

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };

  private get opened(): ScreenArgs['GuildBargainTipsDialog'] {
    return this._args;
  }

  override onInitUI() {
    const { lbPrice, btnBack, btnConfirm } = this.view;
    lbPrice.text = this.opened[0] + Lang.y211;
    btnBack.on(NodeEvent.Tap, this, () => this.destroy());
    btnConfirm.on(NodeEvent.Tap, this, this.buy);
  }

  private buy(click: PointerEvent) {
    const [price, , startTime] = this.opened;
    // Builds a price string for the check: a price of 300 ends it with `_300` after the diamond
    // ID. With too few diamonds the dialog stays open.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(`1_${eItem.DIAMONDS}_${price}`, click)) return;
    if (startTime) GuildBargainProxy.re.sendGuildBargainActivityBuyReqMsg(startTime);
    // Closes without waiting for the server's reply.
    this.destroy();
  }
}
