/** Dialog where the player chooses a signboard to hang on another player's door, as a prank. */
import { InteractionOptionRefMgr } from '../../../core/config/InteractionOptionRefMgr';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import { NodeEvent } from '../../../engine';
import { ChatInteractPrank1DialogUI } from '../../../gen/ui/ui/chat/ChatInteractPrank1DialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../model/player/GlobalData';
import type { Interaction } from './item/ChatInteractItem';
import { ChatInteractPrank1Item } from './item/ChatInteractPrank1Item';
import { playTrick } from './playTrick';

declare global {
  interface ScreenArgs {
    ChatInteractPrank1Dialog: Interaction;
  }
}

/**
 * The choice lives in `selected`, outside the list. A tap on a cell stores the index and refreshes
 * the list, so the render handler can mark the new cell. The OK button then turns the index into
 * an option and hands it to `playTrick`.
 */
export class ChatInteractPrank1Dialog extends BaseMediator<ChatInteractPrank1DialogUI> {
  static override readonly NAME = 'ChatInteractPrank1Dialog';
  override readonly layout = ChatInteractPrank1DialogUI;

  /**
   * -1 means that nothing is chosen yet. `options[-1]` is undefined, so the OK button sends no
   * prank in that state.
   */
  private selected = -1;

  override onInitUI() {
    const { list, btnOk } = this.view;
    const trick = this.getArgs<'ChatInteractPrank1Dialog'>();
    const options = InteractionOptionRefMgr.it.getInteractionOptionRefs(trick.operationId);
    list.itemRender = ChatInteractPrank1Item;
    list.renderHandler = (cell: ChatInteractPrank1Item, index: number) =>
      cell.setData(options[index], index === this.selected);
    hearChoices(list, (index) => {
      this.selected = index;
      list.refresh();
    });
    // Gives the list a copy, so a change to the list's array can't reach the array that came from
    // the manager.
    list.array = [...options];
    btnOk.on(NodeEvent.Tap, this, () => {
      const option = options[this.selected];
      // Without a choice, the tip appears only if the prank count is above 0. With a count of 0
      // the dialog closes without a word, and it closes in the other cases too.
      if (option) playTrick(trick, option.optionId);
      else if (GlobalData.player.getPrankCount(trick.operationId) > 0) UIHelper.showTips(Lang.p932);
      this.destroy();
    });
  }
}
