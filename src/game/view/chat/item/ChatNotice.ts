/**
 * Notice in the middle of the chat about a red packet, a gift for several players: who has taken a share, or that no
 * shares are left.
 */
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { NodeEvent } from '../../../../engine';
import { ChatNoticeUI } from '../../../../gen/ui/ui/chat/item/ChatNoticeUI';
import type { ChatLine } from '../../../../model/chat/ChatLine';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { MsgUtil } from '../../../../model/chat/MsgUtil';
import { bubbleText } from './lineKinds';

const MARGIN = 20;

export class ChatNotice extends ChatNoticeUI {
  private chat!: ChatLine;

  constructor() {
    super();
    this.lbMsg.leading = MsgUtil.getLeading();
    this.lbMsg.on(NodeEvent.Link, this, (name: string) => ChatUtils.onLink(name, this.chat));
  }

  draw(chat: ChatLine) {
    this.chat = chat;
    const { lbMsg, imgBg } = this;
    ToolHtmlText.setHtml(lbMsg, bubbleText(chat));
    imgBg.size(lbMsg.textWidth + MARGIN, lbMsg.textHeight + MARGIN - MsgUtil.getLeading());
    this.height = lbMsg.textHeight + MARGIN;
  }
}
