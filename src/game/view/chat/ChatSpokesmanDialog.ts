/**
 * Dialog where the spokesman (代言人, the wealthiest player) bans another player from the world chat or from sending
 * flowers. The spokesman can also lift a ban here.
 */
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ChatSpokesmanDialogUI } from '../../../gen/ui/ui/chat/ChatSpokesmanDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { Interaction } from './item/ChatInteractItem';
import { SpokesmanBans } from './SpokesmanBans';

declare global {
  interface ScreenArgs {
    ChatSpokesmanDialog: Interaction['player'];
  }
}

export class ChatSpokesmanDialog extends BaseMediator<ChatSpokesmanDialogUI> {
  static override readonly NAME = 'ChatSpokesmanDialog';
  override readonly layout = ChatSpokesmanDialogUI;

  private bans!: SpokesmanBans;

  override onInitUI() {
    this.bans = new SpokesmanBans(this.view, () => this.getArgs<'ChatSpokesmanDialog'>());
    this.draw();
  }

  override onReopen() {
    this.draw();
  }

  protected override readonly reactions: Reactions = onAny(SpokesmanBans.news, () => this.bans.show());

  private draw() {
    this.view.lbName.text = this.getArgs<'ChatSpokesmanDialog'>().name;
    this.bans.show();
  }
}
