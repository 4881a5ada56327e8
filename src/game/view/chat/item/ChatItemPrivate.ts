/** List entry for a chat message: a speech bubble, a red packet, a notice, or a system message. */
import { CHAT_CONTAINER_WIDTH } from '../../../../core/defs/ChatSizes';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import type { ChatLine } from '../../../../model/chat/ChatLine';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { ChatBubble } from './ChatBubble';
import { ChatItemBase } from './ChatItemBase';
import { ChatItemCommon } from './ChatItemCommon';
import { ChatNotice } from './ChatNotice';
import { ChatPacket } from './ChatPacket';
import { kindOf, LineKind } from './lineKinds';

const views = {
  [LineKind.Bubble]: ChatBubble,
  [LineKind.Common]: ChatItemCommon,
  [LineKind.Packet]: ChatPacket,
  [LineKind.Notice]: ChatNotice,
};

export class ChatItemPrivate extends ChatItemBase {
  private view: InstanceType<(typeof views)[LineKind]> | null = null;
  private canClick = true;

  override onUpdate() {
    this.changeUI(this.chat);
    const { view } = this;
    if (view instanceof ChatItemCommon) view.setData(this.chat);
    else view?.draw(this.chat);
    this.size(CHAT_CONTAINER_WIDTH, view?.height ?? 0);
  }

  /** Replaces the content if the list reuses this entry for another kind of message. */
  changeUI(chat: ChatLine) {
    const View = views[kindOf(chat)];
    if (this.view instanceof View) return;
    this.view?.destroy();
    this.view = this.addChild(new View() as Node) as typeof this.view;
    const { view } = this;
    if (view instanceof ChatBubble || view instanceof ChatPacket)
      view.speaker.head.on(NodeEvent.Tap, this, this.openCard);
  }

  /** Sets whether a tap on the portrait opens the player card. */
  setCanClick(canClick: boolean) {
    this.canClick = canClick;
  }

  showBtnOperation(isShown: boolean) {
    if (this.view instanceof ChatBubble) this.view.showBtnOperation(isShown);
  }

  private openCard({ target }: PointerEvent) {
    const { sender } = this.chat;
    if (!sender || !this.canClick) return;
    FriendUtil.showPlayerDetail(sender.playerId, sender.serverId, target);
  }
}
