/** The faces that can be put into a line. */
import { type ChatFaceRef, ChatFaceRefMgr } from '../../../../core/config/ChatFaceRefMgr';
import { GameUtil } from '../../../../core/util/GameUtil';
import { ChatFaceSubUI } from '../../../../gen/ui/ui/chat/ChatFaceSubUI';
import { ChatFaceItem } from '../item/ChatFaceItem';

type OnFace = (face: ChatFaceRef) => void;

export class ChatFaceSub extends ChatFaceSubUI {
  override $varName = 'ChatFaceSub';
  /** Takes the chosen face. */
  onFace: OnFace | null = null;

  setData() {
    const faces = ChatFaceRefMgr.it.getAllRefs();
    GameUtil.setMouseHandlerList(this.listFace, faces, ChatFaceItem, (index: number) => this.onFace?.(faces[index]));
  }

  setVisible(isVisible: boolean) {
    this.visible = isVisible;
  }

  onClose() {
    this.onFace = null;
  }
}
