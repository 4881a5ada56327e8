/** Tab page for private chats. Shows the list of conversations, or one conversation that the player has opened. */
import { eCHAT_TAB } from '../../../../core/defs/eCHAT_TAB';
import { eCHAT_WIN } from '../../../../core/defs/eCHAT_WIN';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { timer } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ChaPrivateSubUI } from '../../../../gen/ui/ui/chat/ChaPrivateSubUI';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import type { ChatLine, ChatTab } from '../../../../model/chat/ChatLine';
import { ChatPrivateProxy } from '../../../../model/chat/ChatPrivateProxy';
import { ChatProxy } from '../../../../model/chat/ChatProxy';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ChatChannel } from '../../../../runtime/net/protocol/enums';
import { ChatContainerBase } from '../ChatContainerBase';
import { ChaPrivateItem } from '../item/ChaPrivateItem';
import { ChatItemPrivate } from '../item/ChatItemPrivate';

const NOBODY = -1;
/** Milliseconds before the list is reloaded after a new message, so that several messages cause only one request. */
const LATER = 500;

export class ChaPrivateSub extends ChaPrivateSubUI {
  override $varName = 'ChaPrivateSub';
  /** ID of the other player in the open conversation, or -1 if none is open. */
  playerId = NOBODY;
  serverId = 0;
  /**
   * Called with the other player's name when a conversation opens, and with null when the list of conversations opens.
   */
  onTurn: ((partner: string | null) => void) | null = null;
  readonly container = new ChatContainerBase();
  private partners: ChatTab[] = [];
  /** ID of the player whose conversation opens when the list has loaded, or -1. */
  private wanted = NOBODY;

  constructor() {
    super();
    const { container } = this;
    container.chatTab = eCHAT_TAB.PRIVATE;
    container.start(ChatItemPrivate);
    container.methScrollBottom = (isAtEnd) => isAtEnd && EventCenter.eventAll(NotifyName.ChatPrivateScroll);
    Object.assign(this.boxLines.addChild(container), { left: 0, right: 0, top: 0, bottom: 0 });
    const hear = (name: string, listener: (...values: any[]) => void) => EventCenter.ED.on(name, this, listener);
    hear(NotifyName.CHAT_GET_PRIVATE_TAB, () => this.updateData());
    hear(CmdCode.ReadPrivateChat, () => this.updateData());
    hear(NotifyName.CHAT_ADD_PEOPLE, (playerId: number, serverId: number) => this.open(playerId, serverId));
    hear(NotifyName.CHAT_ADD_PRIVATE_LIST, () => this.drawLines());
    hear(CmdCode.ChatRevokeBc, () => this.drawLines());
    hear(NotifyName.CHAT_INFO_PRIVATE_UPDATE, (chat: ChatLine) => this.onLine(chat));
    this.turn(false);
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }

  /** Shows the list of conversations. Once it has loaded, opens the one with `partnerId`, unless that is -1. */
  setData(partnerId: number) {
    this.wanted = partnerId > 0 ? partnerId : NOBODY;
    this.leaveConversation();
    this.fetchList();
  }

  private fetchList() {
    ChatProxy.re.sendGetPrivateChatTab();
  }

  updateData() {
    this.partners = ChatPrivateProxy.re.getPlayes().sort((a, b) => Number(b.lastSendTime - a.lastSendTime));
    const { listPartner } = this;
    GameUtil.setMouseHandlerList(listPartner, this.partners, ChaPrivateItem, (index: number) => {
      const { playerId, serverId } = this.partners[index];
      this.open(playerId, serverId);
    });
    const isOpen = this.playerId !== NOBODY;
    listPartner.visible = !isOpen && this.partners.length > 0;
    EmptyTip.checkTip(!isOpen && !this.partners.length, '找位好友，说说今天的生意', listPartner);
    // If the player has opened another conversation while the list was loading, that one stays open.
    const wanted = this.partners.find(({ playerId }) => playerId === this.wanted);
    if (!wanted) return;
    this.wanted = NOBODY;
    if (!isOpen) this.open(wanted.playerId, wanted.serverId);
  }

  // ---- opening and reading a conversation

  private open(playerId: number, serverId: number) {
    const conversations = ChatPrivateProxy.re;
    this.wanted = NOBODY;
    this.playerId = conversations.currentPlayer = playerId;
    this.serverId = serverId;
    this.turn(true);
    this.container.curNotReadCount = conversations.getPrivateNotReadCountById(playerId);
    this.drawLines();
    ChatProxy.re.sendGetPrivateChatInfo(playerId, serverId);
    EventCenter.eventAll(NotifyName.ChatPrivateScroll);
    conversations.removePrivateNotReadCount(playerId);
    ChatProxy.re.sendReadPrivateChat([playerId]);
  }

  private drawLines() {
    if (this.playerId === NOBODY) return;
    const lines = ChatPrivateProxy.re.getChatInfos(this.playerId);
    this.container.setMessage(lines, eCHAT_WIN.WIN, [ChatChannel.Private, ChatChannel.System]);
    this.container.goToLast();
  }

  private onLine(chat: ChatLine) {
    if (this.playerId === NOBODY) return timer.once(LATER, this, this.fetchList);
    if (chat.sender?.playerId === this.playerId) this.markRead();
    else if (!ChatUtils.isSelf(chat)) return;
    this.drawLines();
  }

  /** Marks the conversation as read, and returns to the list. */
  back() {
    this.markRead();
    this.leaveConversation();
    this.fetchList();
  }

  private markRead() {
    if (this.playerId > 0) ChatProxy.re.sendReadPrivateChat([this.playerId]);
  }

  private leaveConversation() {
    this.playerId = ChatPrivateProxy.re.currentPlayer = NOBODY;
    this.container.clearItems();
    this.turn(false);
  }

  private turn(isOpen: boolean) {
    this.container.visible = isOpen;
    this.listPartner.visible = !isOpen;
    if (isOpen) EmptyTip.checkTip(false, '', this.listPartner);
    this.onTurn?.(isOpen ? (ChatPrivateProxy.re.getPlayer(this.playerId)?.playerName ?? '') : null);
  }

  /** Called when the player chooses another tab. */
  onClose() {
    timer.clearAll(this);
    this.markRead();
    this.leaveConversation();
  }
}
