/** Tab page with the friend requests that the player has received. */
import { FriendListType } from '../../../../core/defs/FriendListType';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { FriendApplyBoxUI } from '../../../../gen/ui/ui/friend/FriendApplyBoxUI';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FriendApplyDeed } from '../../../../model/friend/deeds';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { FriendApplyItem } from '../item/FriendApplyItem';

/**
 * Asks the server for the requests when the page is created, and draws whatever FriendProxy holds
 * when refresh is called. Nothing here calls refresh, so the owner of the page has to do so after
 * the list changes. The two buttons answer the whole list at once, through the same method with a
 * different deed and message.
 */
export class FriendApplyBox extends FriendApplyBoxUI {
  override $varName = 'FriendApplyBox';

  constructor() {
    super();
    const { AcceptAll, RefuseAll } = FriendApplyDeed;
    this.btnAcceptAll.on(NodeEvent.Tap, this, () => this.answer(AcceptAll, Lang.y208));
    this.btnRefuseAll.on(NodeEvent.Tap, this, () => this.answer(RefuseAll, Lang.y207));
    FriendProxy.re.requestFriendApplyList();
  }

  refresh() {
    const players = FriendProxy.re.getList(FriendListType.Invite);
    GameUtil.setList(this.listPlayer, players, FriendApplyItem);
    EmptyTip.checkTip(!players.length, Lang.languageFriend.friendNoInvite, this.listPlayer);
    // Gray is a hint for the eye; answer checks for itself whether there are requests.
    this.btnAcceptAll.gray = this.btnRefuseAll.gray = !players.length;
  }

  /** Accepts or refuses all friend requests. Shows the message `done` only after the server has confirmed it. */
  private async answer(deed: FriendApplyDeed, done: string) {
    if (!FriendProxy.re.hasApplyFriend()) return UIHelper.showTips(Lang.y209);
    try {
      // No player id is passed, unlike in FriendApplyItem, as the deed covers the whole list.
      await FriendProxy.re.requestFriendApplyOpera(deed);
    } catch {
      // Leaves before the success message, because a failed request has changed nothing that could
      // be reported as done.
      return;
    }
    UIHelper.showTips(done);
  }
}
