/** A line of the chat in one row on the dark strip of other screens, its speaker's name before it. */
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import { escapeMarkup } from '../../../engine';
import { type ChatLine, markupOf } from '../../../model/chat/ChatLine';
import { MsgUtil } from '../../../model/chat/MsgUtil';

/** How much white is mixed into colours that were chosen for paper. */
const LIGHT = 0.55;
const INVITATION = HtmlTextUtil.color('说点什么…', '#d9c09a');

/** Where there is nothing to show, she is invited to speak. */
export function lineWithName(chat: ChatLine | undefined) {
  if (!chat) return INVITATION;
  const name = chat.sender?.playerName;
  const text = onDark(MsgUtil.parse(markupOf(chat)));
  return name ? HtmlTextUtil.color(`[${escapeMarkup(name)}]:&nbsp;`, '#fff8a7') + text : text;
}

function onDark(markup: string) {
  return markup.replace(/(color=["']?)#([0-9a-f]{6})/gi, (_, before, color) => {
    const mixed = (color as string).match(/../g)?.map((part) => {
      const value = Number.parseInt(part, 16);
      return Math.round(value + (255 - value) * LIGHT)
        .toString(16)
        .padStart(2, '0');
    });
    return `${before}#${mixed?.join('')}`;
  });
}
