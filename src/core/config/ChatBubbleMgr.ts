/** The bubbles around players' chat lines; their ids are item ids. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ChatBubbleRef {
  chatFaceRefId: number;
  name: string;
  desc: string;
  /** How long it lasts, 0 for ever. */
  validDays: number;
  sort: number;
  icon: string;
}

export class ChatBubbleMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ChatBubbleRef>('ChatBubbleRef', '${chatFaceRefId}');

  getChatBubbleById(id: number) {
    return this.rows.get(id);
  }

  /** A list that the caller may sort. */
  getAllBubbleRef() {
    return this.rows.values();
  }
}
