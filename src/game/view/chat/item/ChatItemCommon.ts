/** Chat message without portrait and speech bubble, over the whole width. Used for system messages. */
import { CHAT_ITEM_COMMON } from '../../../../core/defs/ChatSizes';
import { Lang } from '../../../../core/text/Lang';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { escapeMarkup, NodeEvent, type PointerEvent } from '../../../../engine';
import { ChatCommonUI } from '../../../../gen/ui/ui/chat/item/ChatCommonUI';
import { type ChatLine, markupOf } from '../../../../model/chat/ChatLine';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { MsgUtil } from '../../../../model/chat/MsgUtil';
import { ChatChannel } from '../../../../runtime/net/protocol/enums';
import { ChatItemBase } from './ChatItemBase';

const LEFT = 10;
/**
 * Least height of the row. `MARGIN` is the space above and below the text together, and `TOP` is
 * the position of the channel's label in rows that are higher than `LEAST`.
 */
const LEAST = 80;
const MARGIN = 40;
const TOP = 18;

export class ChatItemCommon extends ChatItemBase {
  /**
   * Width of the row without the `LEFT` indent. `onUpdate` reads it, so a new value takes effect
   * with the next update.
   */
  htmlWidth = CHAT_ITEM_COMMON;
  private readonly line = this.addChild(new ChatCommonUI());

  constructor() {
    super();
    const { lbMsg } = this.line;
    lbMsg.leading = MsgUtil.getLeading();
    this.line.x = LEFT;
    this.on(NodeEvent.Tap, this, (event: PointerEvent) => event.stopPropagation());
    lbMsg.on(NodeEvent.Link, this, (name: string) => ChatUtils.onLink(name, this.chat));
  }

  /**
   * The text must be set before anything is placed, because all positions depend on its measured
   * height.
   */
  override onUpdate() {
    const { line, chat } = this;
    const { lbMsg, lbChannel, imgChannel } = line;
    // Turns the channel's number into its enum name, which is the key for the prefix. Channels
    // without a prefix get an empty label.
    const name = ChatChannel[chat.channel] as keyof typeof Lang.ChatPrefix;
    lbChannel.text = Lang.ChatPrefix[name] ?? '';
    lbMsg.color = MsgUtil.getColorByChannel(chat.channel);
    ToolHtmlText.setHtml(lbMsg, commonText(chat));
    // Text 30 high gives a row of 80 with the text centred at y = 25. Text 60 high gives a row of
    // 100 with the text at 20 and the label at 18.
    const isTall = lbMsg.textHeight + MARGIN > LEAST;
    line.size(this.htmlWidth, commonHeight(lbMsg.textHeight));
    lbMsg.y = isTall ? TOP + 2 : (LEAST - lbMsg.textHeight) / 2;
    imgChannel.y = lbChannel.y = isTall ? TOP : (LEAST - imgChannel.height) / 2;
    this.size(LEFT + this.htmlWidth, line.height);
  }
}

/**
 * Also used by `LineRuler`, so that the height measured in advance matches the row that is drawn.
 */
export const commonHeight = (textHeight: number) => Math.max(LEAST, textHeight + MARGIN);

/** Returns the message as markup, after the sender's name if there is a sender. */
export function commonText(chat: ChatLine) {
  // Ampersands are removed from the name before the rest is escaped. Without a sender the name is
  // empty, and the message appears without the colon.
  const name = chat.sender?.playerName.replaceAll('&', '') ?? '';
  const text = ChatUtils.parseMsgCommon(chat, MsgUtil.parse(markupOf(chat)));
  return name ? `${escapeMarkup(name)}:${text}` : text;
}
