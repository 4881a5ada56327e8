/** Data table of templates for chat messages from the server, such as announcements. */
import { single } from '../../framework/single';
import type { eChatFilterMsgShowType } from '../defs/eChatFilterMsgShowType';
import { RefLoader } from './RefLoader';

export interface GameServerMsgRef {
  refId: number;
  /**
   * Text of the message, as markup with "%s" for each value. A tap on a link with the address "dataType" opens what the
   * message is about, such as a red packet.
   */
  msg: string;
  /** Text that replaces `msg` in the system channel, and in messages that scroll across the screen. */
  showMsg: string;
  showType: eChatFilterMsgShowType;
}

export class GameServerMsgRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GameServerMsgRef>('GameServerMsgRef');

  getGameServerMsgRefById(refId: number) {
    return this.rows.get(refId);
  }
}
