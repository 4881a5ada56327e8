/** Portrait of a player in the chat, with frame and VIP level, and with the name if one is set. */
import { ChatHeadItemUI } from '../../../../gen/ui/ui/chat/item/ChatHeadItemUI';
import type { Personality } from '../../../../model/player/PlayerData';

export class ChatHeadItem extends ChatHeadItemUI {
  override $varName = 'ChatHeadItem';

  setData(personality: readonly Personality[]) {
    this.head.setData(personality);
  }

  setDataById(avatarId: number, frameId: number) {
    this.head.setDataById(avatarId, frameId);
  }

  /** Shows a VIP level. Without arguments, shows the level of the logged-in player. */
  setVip(level?: number, playerId?: number) {
    this.head.setVip(level, playerId);
  }

  setName(text: string) {
    this.lbName.text = text;
    this.lbName.visible = !!text;
  }
}
