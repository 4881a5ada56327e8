/** Makes rows for the messages that the server writes into the chat. */
import type { GameServerMsgRef } from '../../../src/core/config/GameServerMsgRefMgr';
import { eChatFilterMsgShowType } from '../../../src/core/defs/eChatFilterMsgShowType';

/** Returns a link for a chat message. It opens the screen that the message is about. */
export const link = (words: string) => `<a href="dataType"><font color="#3a6ea5">${words}</font></a>`;

export const say = (refId: number, msg: string, showType = eChatFilterMsgShowType.Story): GameServerMsgRef => ({
  refId,
  msg,
  showMsg: msg,
  showType,
});
