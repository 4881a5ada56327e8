/** List entry for an emoticon that the player can choose. */
import type { ChatFaceRef } from '../../../../core/config/ChatFaceRefMgr';
import { ChatFaceItemUI } from '../../../../gen/ui/ui/chat/item/ChatFaceItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class ChatFaceItem extends ChatFaceItemUI {
  setData({ faceHead }: ChatFaceRef) {
    this.imgFace.skin = PathUtil.getFaceHeadPath(faceHead);
  }
}
