/** What the chat keeps of a line. */
import type { eGameServerMsgRefId } from '../../core/defs/eGameServerMsgRefId';
import { escapeMarkup } from '../../engine';
import type { CmdChatVO, CmdPrivateChatTab } from '../../gen/proto/chat_pb';

interface Marked {
  /** The text is finished markup, made from the server's template; all others are shown as they were typed. */
  isMarkup?: boolean;
}

export type ChatLine = CmdChatVO & Marked;

/** Somebody with whom the player talks in private. */
export type ChatTab = CmdPrivateChatTab & Marked;

/** What a line's `data` holds: where its link leads, with the fields that this kind needs. */
export interface ChatLink {
  type: eGameServerMsgRefId;
  /** A background's path. */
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

/** A line's text as markup: what was typed shows as typed, but on one line. */
export function markupOf({ msg, isMarkup }: Pick<ChatLine, 'msg' | 'isMarkup'>) {
  return isMarkup ? msg : escapeMarkup(msg).replace(LINE_ENDS, ' ');
}

/** Null for a line that leads nowhere. */
export function linkOf({ data }: CmdChatVO): ChatLink | null {
  if (!data) return null;
  try {
    const link = JSON.parse(data);
    return link && typeof link === 'object' ? link : null;
  } catch {
    return null;
  }
}
