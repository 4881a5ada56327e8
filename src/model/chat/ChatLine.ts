/** Types of the chat messages that the client shows, and of the links that open when a player taps a message. */
import type { eGameServerMsgRefId } from '../../core/defs/eGameServerMsgRefId';
import { escapeMarkup } from '../../engine';
import type { CmdChatVO, CmdPrivateChatTab } from '../../gen/proto/chat_pb';

interface Marked {
  /**
   * True if the text is markup, made from a template of the server. All other texts are shown exactly as they were
   * typed.
   */
  isMarkup?: boolean;
}

export type ChatLine = CmdChatVO & Marked;

/** Entry in the player's list of private conversations. */
export type ChatTab = CmdPrivateChatTab & Marked;

/** Content of a message's `data`: what the message is about. `type` decides which of the other fields are set. */
export interface ChatLink {
  type: eGameServerMsgRefId;
  /** Path of a background picture. */
  bg: string;
  clothingRefId: number;
  clothingRefIds: number[];
  soulmateRefId: number;
  suitRefId: number;
  guildId: number;
  stallRefId: number;
  refId: number;
  uniqueId: number;
  startTime: number;
  activityId: string;
  playerId: number;
}

const LINE_ENDS = /[\n\v\f\r\u0085\u2028\u2029]+/g;

/** Returns the text of a message as markup. Typed text is escaped, and its line breaks are removed. */
export function markupOf({ msg, isMarkup }: Pick<ChatLine, 'msg' | 'isMarkup'>) {
  return isMarkup ? msg : escapeMarkup(msg).replace(LINE_ENDS, ' ');
}

/** Returns the link of a message, or null if it has none. */
export function linkOf({ data }: CmdChatVO): ChatLink | null {
  if (!data) return null;
  try {
    const link = JSON.parse(data);
    return link && typeof link === 'object' ? link : null;
  } catch {
    return null;
  }
}
