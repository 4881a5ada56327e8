/** Base class of the chat's list entries. Each entry shows one message. */
import { Box } from '../../../../engine';
import type { ChatLine } from '../../../../model/chat/ChatLine';

export abstract class ChatItemBase extends Box {
  chat!: ChatLine;
  /** True if the channel's name is shown before the message. */
  showPrefix = true;

  abstract onUpdate(): void;

  setData(chat: ChatLine) {
    this.chat = chat;
    this.onUpdate();
  }
}
