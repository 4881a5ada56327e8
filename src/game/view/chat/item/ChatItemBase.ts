/** The base of a row of the chat: it holds one line, and draws it when told. */
import { Box } from '../../../../engine';
import type { ChatLine } from '../../../../model/chat/ChatLine';

export abstract class ChatItemBase extends Box {
  chat!: ChatLine;
  /** The channel's name stands before the line. */
  showPrefix = true;

  abstract onUpdate(): void;

  setData(chat: ChatLine) {
    this.chat = chat;
    this.onUpdate();
  }
}
