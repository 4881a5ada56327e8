/** Dialog for a prank that changes how another player looks in the chat. Shows a preview of each look. */
import { InteractionOptionRefMgr } from '../../../core/config/InteractionOptionRefMgr';
import { hearChoices } from '../../../core/util/listBinding';
import { NodeEvent } from '../../../engine';
import { ChatInteractPrank2DialogUI } from '../../../gen/ui/ui/chat/ChatInteractPrank2DialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { Interaction } from './item/ChatInteractItem';
import { ChatInteractPrank2Item } from './item/ChatInteractPrank2Item';
import { playTrick } from './playTrick';

declare global {
  interface ScreenArgs {
    ChatInteractPrank2Dialog: Interaction;
  }
}

/**
 * `select` is the one place that changes the choice. It keeps three things in step: the stored
 * index, the large preview in `viewHead` and the mark in the list.
 */
export class ChatInteractPrank2Dialog extends BaseMediator<ChatInteractPrank2DialogUI> {
  static override readonly NAME = 'ChatInteractPrank2Dialog';
  override readonly layout = ChatInteractPrank2DialogUI;

  /**
   * Starts at the first option, so there is a choice from the beginning and the OK button needs no
   * check for an empty one.
   */
  private selected = 0;

  override onInitUI() {
    const { list, viewHead, btnOk, lbName } = this.view;
    const trick = this.getArgs<'ChatInteractPrank2Dialog'>();
    const options = InteractionOptionRefMgr.it.getInteractionOptionRefs(trick.operationId);
    const select = (index: number) => {
      this.selected = index;
      viewHead.setData(options[index]);
      list.refresh();
    };
    lbName.text = trick.player.name;
    list.itemRender = ChatInteractPrank2Item;
    list.renderHandler = (cell: ChatInteractPrank2Item, index: number) =>
      cell.setData(options[index], index === this.selected);
    hearChoices(list, select);
    list.array = [...options];
    // Runs after the list has its renderer and data. It fills the preview for the first option,
    // which would otherwise wait for a tap.
    select(0);
    btnOk.on(NodeEvent.Tap, this, () => {
      // Relies on the prank having at least one option, because `optionId` is read without a
      // check.
      playTrick(trick, options[this.selected].optionId);
      this.destroy();
    });
  }
}
