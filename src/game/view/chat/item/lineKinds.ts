/** Kinds of chat messages, and the height of each message, which the list needs before it creates any entries. */
import { BUBBLE_ONE_HEIGHT, OFFSET_ONE_HEIGHT } from '../../../../core/defs/ChatSizes';
import { eGameServerMsgRefId as Kind } from '../../../../core/defs/eGameServerMsgRefId';
import { Lang } from '../../../../core/text/Lang';
import { RichText } from '../../../../engine';
import { type ChatLine, linkOf } from '../../../../model/chat/ChatLine';
import { ChatUtils } from '../../../../model/chat/ChatUtils';
import { withLink } from '../../../../model/chat/chatLinks';
import { MsgUtil } from '../../../../model/chat/MsgUtil';
import { GameConfig } from '../../../../runtime/boot/GameConfig';
import { ChatChannel } from '../../../../runtime/net/protocol/enums';
import { commonHeight, commonText } from './ChatItemCommon';

export enum LineKind {
  Bubble,
  Common,
  Packet,
  Notice,
}

const packets = new Set([
  Kind.redpacketWorld,
  Kind.redpacketGuild,
  Kind.redpacketWorldSpokesman,
  Kind.redpacketGuildSpokesman,
]);
const notices = new Set([
  Kind.redpacketMyReceive,
  Kind.redpacketReceive,
  Kind.redpacketLootAll,
  Kind.redpacketMyLootAll,
]);

/** Text styles of the layouts ChatBubble, ChatCommon and ChatNotice, to measure the height of messages. */
const bubbleStyle = { fontSize: 30, width: 280 };
const commonStyle = { fontSize: 22, width: 486 };
const noticeStyle = { fontSize: 22, width: 600 };
const PACKET = 225;
const NOTICE_MARGIN = 20;
export const WARNING = 42;
export const GAP = 5;

/** Returns how to display a message. Messages without a sender are shown without a speech bubble. */
export function kindOf(chat: ChatLine): LineKind {
  if (chat.channel === ChatChannel.System || !chat.sender) return LineKind.Common;
  const type = linkOf(chat)?.type;
  if (!type) return LineKind.Bubble;
  return packets.has(type) ? LineKind.Packet : notices.has(type) ? LineKind.Notice : LineKind.Bubble;
}

export const bubbleText = (chat: ChatLine) => (chat.isRevoke ? Lang.m121 : withLink(chat, ChatUtils.parseMsg(chat)));

/** Returns true if another player's private message contains words that are typical of fraud. */
export function needsWarning(chat: ChatLine) {
  if (chat.channel !== ChatChannel.Private || ChatUtils.isSelf(chat)) return false;
  return GameConfig.fraudKey.split(',').some((word) => word && chat.msg.includes(word));
}

/** Measures the height of each message once, and again if the message is withdrawn, because its text changes. */
export class LineRuler {
  private readonly ruler = new RichText();
  private readonly known = new WeakMap<ChatLine, { isRevoke: boolean; height: number }>();

  constructor() {
    this.ruler.leading = MsgUtil.getLeading();
  }

  heightOf(chat: ChatLine): number {
    const known = this.known.get(chat);
    if (known?.isRevoke === chat.isRevoke) return known.height;
    const height = this.measure(chat);
    this.known.set(chat, { isRevoke: chat.isRevoke, height });
    return height;
  }

  private measure(chat: ChatLine) {
    switch (kindOf(chat)) {
      case LineKind.Common:
        return commonHeight(this.textHeight(commonText(chat), commonStyle));
      case LineKind.Packet:
        return PACKET;
      case LineKind.Notice:
        return this.textHeight(bubbleText(chat), noticeStyle) + NOTICE_MARGIN;
      default: {
        const text = Math.max(BUBBLE_ONE_HEIGHT, this.textHeight(bubbleText(chat), bubbleStyle));
        return text + OFFSET_ONE_HEIGHT + (needsWarning(chat) ? WARNING + GAP : 0);
      }
    }
  }

  private textHeight(html: string, style: { fontSize: number; width: number }) {
    Object.assign(this.ruler, style);
    try {
      this.ruler.html = html;
    } catch {
      this.ruler.text = Lang.w273;
    }
    return this.ruler.textHeight;
  }

  destroy() {
    this.ruler.destroy();
  }
}
