/** List of emoticons that the player's character can show in the manor. */
import { type ChatFaceRef, ChatFaceRefMgr } from '../../../../core/config/ChatFaceRefMgr';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { AppFacade } from '../../../../framework/AppFacade';
import { ManorChatFaceUI } from '../../../../gen/ui/ui/manor/ManorChatFaceUI';
import { ChatFaceItem } from '../../chat/item/ChatFaceItem';

/**
 * Fills the list with every emoticon from the config and broadcasts the chosen one as a
 * notification, leaving its display to whoever listens.
 */
declare global {
  interface NewsBodies {
    [NotifyName.ManorChatFace]: ChatFaceRef;
  }
}

export class ManorChatFace extends ManorChatFaceUI {
  update() {
    // The same array fills the list and resolves the tapped index, so both have to keep the same
    // order.
    const faces: ChatFaceRef[] = ChatFaceRefMgr.it.getAllRefs();
    GameUtil.setMouseHandlerList(this.list, faces, ChatFaceItem, (index: number) => {
      AppFacade.it.sendNotification(NotifyName.ManorChatFace, faces[index]);
    });
  }
}
