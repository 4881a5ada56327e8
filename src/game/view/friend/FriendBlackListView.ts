/** Screen with the player's block list, from which the player can remove other players. */
import { eFnId } from '../../../core/defs/eFnId';
import { FriendListType } from '../../../core/defs/FriendListType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny } from '../../../framework/Mediator';
import { FriendBlackListViewUI } from '../../../gen/ui/ui/friend/FriendBlackListViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendBlackItem } from './item/FriendBlackItem';

/**
 * Requests the block list on opening and draws nothing itself at that point. The list appears when
 * one of the two notifications below arrives, and `showPlayers` then reads it from `FriendProxy`.
 * Later changes to the list take the same path.
 */
export class FriendBlackListView extends BaseMediator<FriendBlackListViewUI> {
  static override readonly NAME = 'FriendBlackListView';
  static override readonly fnId = eFnId.friend;
  override readonly layout = FriendBlackListViewUI;

  override onInitUI() {
    FriendProxy.re.requestFriendList(FriendListType.Black);
  }

  override finalClose() {
    // Passes the screen's name along, so that listeners can tell which one was closed.
    EventCenter.event(NotifyName.DIALOG_CLOSE, FriendBlackListView.NAME);
  }

  protected override readonly reactions = onAny([NotifyName.FRIEND_OPERATE, NotifyName.FRIEND_BLACK], () =>
    this.showPlayers(),
  );

  private showPlayers() {
    const players = FriendProxy.re.getList(FriendListType.Black);
    GameUtil.setList(this.view.listPlayer, players, FriendBlackItem);
    // Called on every draw, also when there are players, so the tip follows the list as it empties
    // or fills.
    EmptyTip.checkTip(!players.length, '街坊和睦，名单上没有人', this.view.listPlayer);
  }
}
