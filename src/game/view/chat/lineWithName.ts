/** A line of the chat in one row, its speaker's name before it. */
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import { escapeMarkup } from '../../../engine';
import { type ChatLine, markupOf } from '../../../model/chat/ChatLine';
import { MsgUtil } from '../../../model/chat/MsgUtil';

export function lineWithName(chat: ChatLine) {
  const name = chat.sender?.playerName;
  const text = MsgUtil.parse(markupOf(chat));
  return name ? HtmlTextUtil.color(`[${escapeMarkup(name)}]:&nbsp;`, '#fff8a7') + text : text;
}
