/** Dialog with the seller's reply after the player has bargained down the price of a pack for the guild (众人砍价). */
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildBargainDialogUI } from '../../../gen/ui/ui/guild/GuildBargainDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CmdCode } from '../../../runtime/net/CmdCode';

declare global {
  interface ScreenArgs {
    GuildBargainDialog: readonly [words: string];
  }
}

export class GuildBargainDialog extends BaseMediator<GuildBargainDialogUI> {
  static override readonly NAME = 'GuildBargainDialog';
  override readonly layout = GuildBargainDialogUI;

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };

  override onInitUI() {
    const { lbWords, btnConfirm } = this.view;
    lbWords.text = (this._args as ScreenArgs['GuildBargainDialog'])[0];
    btnConfirm.on(NodeEvent.Tap, this, () => this.destroy());
  }
}
