/** Rows of what the chat says by itself. */
import type { GameServerMsgRef } from '../../../src/core/config/GameServerMsgRefMgr';
import { eChatFilterMsgShowType } from '../../../src/core/defs/eChatFilterMsgShowType';

/** What leads to where the line speaks of. */
export const link = (words: string) => `<a href="dataType"><font color="#3a6ea5">${words}</font></a>`;

export const say = (refId: number, msg: string, showType = eChatFilterMsgShowType.Story): GameServerMsgRef => ({
  refId,
  msg,
  showMsg: msg,
  showType,
});
