/** Panel where the player chooses emoticons for a chat message. */
import { type ChatFaceRef, ChatFaceRefMgr } from '../../../../core/config/ChatFaceRefMgr';
import { GameUtil } from '../../../../core/util/GameUtil';
import { ChatFaceSubUI } from '../../../../gen/ui/ui/chat/ChatFaceSubUI';
import { ChatFaceItem } from '../item/ChatFaceItem';

type OnFace = (face: ChatFaceRef) => void;

export class ChatFaceSub extends ChatFaceSubUI {
  override $varName = 'ChatFaceSub';
  /** Called with the chosen emoticon. */
  onFace: OnFace | null = null;

  setData() {
    const faces = ChatFaceRefMgr.it.getAllRefs();
    // `onFace` is looked up at each tap, so it can be set or replaced after the list has been
    // filled. Without a callback, a tap does nothing.
    GameUtil.setMouseHandlerList(this.listFace, faces, ChatFaceItem, (index: number) => this.onFace?.(faces[index]));
  }

  setVisible(isVisible: boolean) {
    // Fills the list only while it is empty, so showing the panel again doesn't rebuild it.
    if (isVisible && !this.listFace.length) this.setData();
    this.visible = isVisible;
  }

  onClose() {
    this.onFace = null;
  }
}
