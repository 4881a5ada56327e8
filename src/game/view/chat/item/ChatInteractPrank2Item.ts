/** List entry for a prank that changes how another player looks in the chat. */
import type { InteractionOptionRef } from '../../../../core/config/InteractionOptionRefMgr';
import { ChatInteractPrank2ItemUI } from '../../../../gen/ui/ui/chat/item/ChatInteractPrank2ItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class ChatInteractPrank2Item extends ChatInteractPrank2ItemUI {
  override $varName = 'ChatInteractPrank2Item';

  setData({ icon }: InteractionOptionRef, isSelected: boolean) {
    this.imgSign.skin = PathUtil.getInteractionIcon(icon);
    this.imgSelect.visible = isSelected;
  }
}
