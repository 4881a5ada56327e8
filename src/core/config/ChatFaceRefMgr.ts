/** Data table of the emoticons for chat messages. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ChatFaceRef {
  refId: number;
  /** File name of the picture. */
  faceHead: string;
  /** Code for the emoticon in the text of a message, such as "[微笑]". */
  faceinstead: string;
}

export class ChatFaceRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<ChatFaceRef>('ChatFaceRef') ?? [];

  getAllRefs() {
    return this.rows;
  }
}
