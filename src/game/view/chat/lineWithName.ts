/**
 * Preview of the last chat message, with the sender's name, in a single line. Other screens show it on a dark
 * background.
 */
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import { escapeMarkup } from '../../../engine';
import { type ChatLine, markupOf } from '../../../model/chat/ChatLine';
import { MsgUtil } from '../../../model/chat/MsgUtil';

/**
 * Share of white that is mixed into the colours of a message. They are made for light backgrounds, but this text is
 * shown on a dark one.
 */
const LIGHT = 0.55;
const INVITATION = HtmlTextUtil.color('说点什么…', '#d9c09a');

/** Returns the markup for a message, or an invitation to write something if there is no message. */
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
