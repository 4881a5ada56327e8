/** State of the player's private conversations with other players, and their messages. */
import { GameUtil } from '../../core/util/GameUtil';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdChatRevokeBC } from '../../gen/proto/chat_pb';
import { GlobalData } from '../player/GlobalData';
import type { ChatLine, ChatTab } from './ChatLine';

const NOBODY = -1;

export class ChatPrivateProxy extends BaseProxy {
  static override readonly NAME = 'ChatPrivateProxy';

  static get re() {
    return registered(this);
  }

  /** ID of the player whose conversation is open on the screen, or -1 if none is open. */
  currentPlayer = NOBODY;
  private readonly partners = new Map<number, ChatTab>();
  /**
   * Messages of each conversation, by the other player's ID and by the time when they were sent. The oldest comes
   * first.
   */
  private readonly messages = new Map<number, Map<bigint, ChatLine>>();

  override clear() {
    this.currentPlayer = NOBODY;
    this.partners.clear();
    this.messages.clear();
  }

  // ---- conversations

  addPlayes(partners: readonly ChatTab[]) {
    for (const partner of partners) this.partners.set(partner.playerId, partner);
  }

  getPlayes() {
    return [...this.partners.values()];
  }

  getPlayer(playerId: number) {
    return this.partners.get(playerId) ?? null;
  }

  removePlayer(playerId: number) {
    this.partners.delete(playerId);
  }

  /** Returns the number of unread messages in all conversations except the open one. */
  getPrivateNotReadCount() {
    const others = this.getPlayes().filter(({ playerId }) => playerId !== this.currentPlayer);
    return others.reduce((sum, { notReadCount }) => sum + notReadCount, 0);
  }

  getPrivateNotReadCountById(playerId: number) {
    return this.getPlayer(playerId)?.notReadCount ?? 0;
  }

  removePrivateNotReadCount(playerId: number) {
    const partner = this.getPlayer(playerId);
    if (partner) partner.notReadCount = 0;
  }

  // ---- messages

  getMessages(playerId: number) {
    const messages = this.messages.get(playerId) ?? new Map<bigint, ChatLine>();
    this.messages.set(playerId, messages);
    return messages;
  }

  getChatInfos(playerId: number) {
    return [...this.getMessages(playerId).values()];
  }

  /** Adds a message to a conversation, and removes the oldest one if there are too many. */
  addMessage(playerId: number, chat: ChatLine) {
    const messages = this.getMessages(playerId);
    messages.set(chat.sendTime, chat);
    const [oldest] = messages.keys();
    if (messages.size > GameUtil.getConstantRefNumber('chatMaxNum')) messages.delete(oldest);
  }

  removeMessage(playerId: number, chat: ChatLine) {
    this.messages.get(playerId)?.delete(chat.sendTime);
  }

  removeMessages() {
    this.messages.clear();
  }

  /** Marks a message as withdrawn by its sender. */
  serMsgRevoke({ senderId, targetId, sendTime, msg }: CmdChatRevokeBC) {
    const partnerId = senderId === GlobalData.player.playerId ? targetId : senderId;
    const chat = this.getChatInfos(partnerId).find((one) => one.sendTime === sendTime || one.msg === msg);
    if (chat) chat.isRevoke = true;
  }
}
