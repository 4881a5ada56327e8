/** The templates of what the server says in chat. */
import { single } from '../../framework/single';
import type { eChatFilterMsgShowType } from '../defs/eChatFilterMsgShowType';
import { RefLoader } from './RefLoader';

export interface GameServerMsgRef {
  refId: number;
  /** Markup with places "%s" for the values; a link called "dataType" leads to what the line is about. */
  msg: string;
  /** The same for system lines and those that run over the screen. */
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
