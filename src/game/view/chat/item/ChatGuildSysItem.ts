/** List entry for a message in the guild news. */
import { HtmlTextUtil } from '../../../../core/util/HtmlTextUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { escapeMarkup, NodeEvent } from '../../../../engine';
import { ChatGuildSysItemUI } from '../../../../gen/ui/ui/chat/item/ChatGuildSysItemUI';
import type { ChatLine } from '../../../../model/chat/ChatLine';
import { ChatUtils } from '../../../../model/chat/ChatUtils';

/**
 * Keeps the current message, because the link listener from the constructor needs it when a link
 * is tapped.
 */
export class ChatGuildSysItem extends ChatGuildSysItemUI {
  private chat!: ChatLine;

  constructor() {
    super();
    this.lbMsg.on(NodeEvent.Link, this, (name: string) => ChatUtils.onLink(name, this.chat));
  }

  setData(chat: ChatLine) {
    this.chat = chat;
    // The name becomes part of markup, so its special characters are escaped. Only the name and
    // colon get the colour; the parsed message follows outside of it.
    const name = escapeMarkup(chat.sender?.playerName);
    ToolHtmlText.setHtml(this.lbMsg, HtmlTextUtil.color(`[${name}]:&nbsp;`, '#f47762') + ChatUtils.parseMsg(chat));
  }
}
