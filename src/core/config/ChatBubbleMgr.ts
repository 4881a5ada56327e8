/** Data table of the speech bubbles for players' chat messages. Each bubble is also an item with the same id. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ChatBubbleRef {
  chatFaceRefId: number;
  name: string;
  desc: string;
  /** Days until the player loses the bubble; 0 if they keep it. */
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

  /** Returns a new array, which the caller may sort. */
  getAllBubbleRef() {
    return this.rows.values();
  }
}
