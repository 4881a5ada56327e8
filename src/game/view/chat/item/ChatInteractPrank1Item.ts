/** List entry for a signboard that the player can hang on another player's door. */
import type { InteractionOptionRef } from '../../../../core/config/InteractionOptionRefMgr';
import { ChatInteractPrank1ItemUI } from '../../../../gen/ui/ui/chat/item/ChatInteractPrank1ItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class ChatInteractPrank1Item extends ChatInteractPrank1ItemUI {
  override $varName = 'ChatInteractPrank1Item';

  setData({ icon }: InteractionOptionRef, isSelected: boolean) {
    this.imgSign.skin = PathUtil.getInteractionIcon(icon);
    this.imgTick.visible = isSelected;
  }
}
