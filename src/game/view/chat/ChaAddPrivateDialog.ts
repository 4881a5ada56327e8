/** Dialog where the player chooses a friend for a private chat. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { ChaAddPrivateDialogUI } from '../../../gen/ui/ui/chat/ChaAddPrivateDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ChatPrivateProxy } from '../../../model/chat/ChatPrivateProxy';
import { createPlayer } from '../../../model/chat/chatRecords';
import type { FriendInfo } from '../../../model/friend/FriendInfo';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { HeadBox } from '../common/HeadBox';

/**
 * Lists the player's friends, narrows the list by nickname, and hands the tapped friend over to
 * the chat. `show` keeps the field `friends` and the rows of the list in step, since both the
 * drawing and the tapping of a row look up the friend by its index. A tap leads to `talkTo`, which
 * makes sure that a chat record exists for the friend, closes the dialog and then announces the
 * choice by an event.
 */
export class ChaAddPrivateDialog extends BaseMediator<ChaAddPrivateDialogUI> {
  static override readonly NAME = 'ChaAddPrivateDialog';
  static override readonly fnId = eFnId.chat;
  override readonly layout = ChaAddPrivateDialogUI;

  private friends: FriendInfo[] = [];

  override onInitUI() {
    const { lbCount, btnSearch, listFriend } = this.view;
    const all = FriendProxy.re.getSortFriendList();
    lbCount.text = `${Lang.p115} ${FriendProxy.re.getOnlineFriendNum()}/${all.length}`;
    btnSearch.on(NodeEvent.Tap, this, this.search);
    listFriend.itemRender = HeadBox;
    listFriend.renderHandler = (head: HeadBox, index: number) =>
      head.showName(this.friends[index].personality, this.friends[index].nickname);
    // Reacts to taps alone among the mouse events of a row, and ignores an index that has no
    // friend behind it.
    listFriend.mouseHandler = ({ type }: { type: string }, index: number) =>
      type === NodeEvent.Tap && this.friends[index] && this.talkTo(this.friends[index]);
    this.show(all);
    EmptyTip.checkTip(!all.length, Lang.languageFriend.friendNoFriend, listFriend);
  }

  private show(friends: FriendInfo[]) {
    // Has to come before the list gets its array, because the render handler reads the friend from
    // this field.
    this.friends = friends;
    this.view.listFriend.array = friends;
  }

  private search() {
    // Starts from the complete list again, so a second search isn't limited to the results of the
    // first.
    const all = FriendProxy.re.getSortFriendList();
    if (!all.length) return UIHelper.showTips(Lang.p291);
    const { inputName } = this.view;
    // An empty text is part of every nickname. As the field is cleared after a search, tapping the
    // button again brings back all friends.
    this.show(all.filter(({ nickname }) => nickname.includes(inputName.text)));
    inputName.text = '';
  }

  private talkTo({ playerId, serverId, nickname, vipLevel, personality, level }: FriendInfo) {
    const conversations = ChatPrivateProxy.re;
    // A partner who is already known keeps the existing record. For a new one, a record is added
    // before the event below names that player.
    if (!conversations.getPlayer(playerId)) {
      const now = TimerUtils.serverTime;
      const partner = createPlayer(playerId, nickname, vipLevel, true, '', now, personality, level, 0, serverId);
      conversations.addPlayes([partner]);
    }
    this.destroy();
    EventCenter.eventAll(NotifyName.CHAT_ADD_PEOPLE, [playerId, serverId]);
  }
}
