/** The faces that chat lines may hold. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ChatFaceRef {
  refId: number;
  /** The picture's name. */
  faceHead: string;
  /** The text that stands for the face in a message. */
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
