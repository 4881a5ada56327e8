/** A player's head in the chat, with her frame, her VIP badge and, where asked for, her name. */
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

  /** The player's own unless given. */
  setVip(level?: number, playerId?: number) {
    this.head.setVip(level, playerId);
  }

  setName(text: string) {
    this.lbName.text = text;
    this.lbName.visible = !!text;
  }
}
